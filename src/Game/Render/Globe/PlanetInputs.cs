using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Fills the inputs of the planet's shader, by the names that it knows them under.</summary>
public static class PlanetInputs
{
    // Without it the night side of a dead world would be a black hole in the sky.
    private const float Starlight = 0.065f;

    private static readonly Vector3 FromStars = Vector3.Normalize(new Vector3(-0.75f, 0.5f, 0.35f));

    public static void Show(this Material material, in PlanetLevels levels)
    {
        material.Numbers["WaterLevel"] = (float)levels.WaterLevel;
        material.Numbers["BioOpacity"] = (float)levels.BioLevel;
        material.Numbers["BioSpread"] = (float)levels.BioSpread;
        material.Numbers["IceLevel"] = (float)levels.IceLevel;
        material.Numbers["LavaLevel"] = (float)levels.LavaLevel;
        material.Numbers["CloudLevel"] = (float)Math.Clamp(levels.CloudLevel, 0, 2);
        material.Numbers["OxygenLevel"] = (float)levels.CloudColorLevel;
        material.Vectors["_CitiesColor"] = new Vector4(CityColours.At(levels.ScienceLevel), 1);
    }

    public static void Show(this Material material, WorldTextures world, SharedMaps shared)
    {
        material.Textures["groundMap"] = world.Ground;
        material.Textures["reliefMap"] = world.Relief;
        material.Textures["_CityStaticMap"] = world.Lights;
        material.Textures["_Highways"] = world.Highways;
        material.Textures["groundTile"] = shared.TileOf(world);
        material.Textures["rippleTile"] = shared.Ripples;
        material.Textures["cloudMap"] = shared.Clouds;
        material.Textures["climateMap"] = shared.Climate;
    }

    public static void Show(this Material material, in GlobeLook look, float radius)
    {
        var toGround = Quaternion.Conjugate(look.Turn);
        material.Vectors["viewRight"] = ToGround(Vector3.UnitX);
        material.Vectors["viewUp"] = ToGround(Vector3.UnitY);
        material.Vectors["viewBack"] = ToGround(Vector3.UnitZ);
        material.Vectors["sunDirection"] = ToGround(look.PlateTurn is null ? look.Sun : OverPlate(look.Sun));
        material.Vectors["starlight"] = ToGround(FromStars) with { W = Starlight };
        material.Numbers["cloudDrift"] = look.CloudDrift;
        material.Numbers["seconds"] = look.Seconds;
        material.Numbers["GlowIntensity"] = look.GlowIntensity;
        material.Numbers["radius"] = radius;
        material.Show(look.Levels);

        Vector4 ToGround(Vector3 direction) => new(Vector3.Transform(direction, toGround), 0);
    }

    /// <summary>It circles above a plate and never sets.</summary>
    private static Vector3 OverPlate(Vector3 sun) => Vector3.Normalize(sun with { Z = 0.6f + 0.3f * MathF.Abs(sun.Z) });
}
