using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What the shader calls the parts of an earlier picture.</summary>
public sealed record KeptInputs(string Picture, string Frame, string Right, string Up, string Back)
{
    public static readonly KeptInputs
        Before = new("before", "beforeFrame", "beforeRight", "beforeUp", "beforeBack"),
        Now = new("now", "nowFrame", "nowRight", "nowUp", "nowBack");
}

/// <summary>Fills the inputs of the planet's shader, by the names that it knows them under.</summary>
public static class PlanetInputs
{
    // Without it the night side of a dead world would be a black hole in the sky.
    private const float Starlight = 0.095f;

    // Along the ground rather than onto it, wherever one looks.
    private static readonly Vector3 FromStars = Vector3.Normalize(new Vector3(-0.6f, 0.75f, 0.2f));

    /// <param name="isNight">Of the flat map; a globe has its own.</param>
    public static void Show(this Material material, in PlanetLevels levels, bool isNight = false)
    {
        material.Numbers["_Nighttime"] = isNight ? 1 : 0;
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
        material.Numbers["mountainFoot"] = world.MountainFoot;
        material.Textures["cloudMap"] = world.Clouds ?? shared.Weather;
        material.Textures["climateMap"] = shared.Weather;
        if (world.Glow is { } glow) material.Textures["glowMap"] = glow;
        else material.Textures.Remove("glowMap");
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
        material.Numbers["plateReach"] = look.PlateReach;

        // The map of clouds goes round westwards, and they with it.
        var drift = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -look.CloudDrift * MathF.Tau);
        material.Vectors["northHurricane"] = new(Vector3.Transform(Hurricane.North.Centre, drift), 0);
        material.Vectors["southHurricane"] = new(Vector3.Transform(Hurricane.South.Centre, drift), 0);
        material.Show(look.Levels);

        Vector4 ToGround(Vector3 direction) => new(Vector3.Transform(direction, toGround), 0);
    }

    /// <summary>A picture that was drawn earlier, and where the directions of today's view lay in it.</summary>
    public static void Show(this Material material, KeptInputs inputs, in GlobeLook look, in KeptGlobe kept)
    {
        var size = new Vector2(kept.Texture.Width, kept.Texture.Height);
        material.Targets[inputs.Picture] = kept.Texture.Id;
        material.Vectors[inputs.Frame] =
            new(kept.Centre.X / size.X, 1 - kept.Centre.Y / size.Y, kept.Radius / size.X, kept.Radius / size.Y);

        var turn = kept.Turn * Quaternion.Conjugate(look.Turn);
        material.Vectors[inputs.Right] = new(Vector3.Transform(Vector3.UnitX, turn), 0);
        material.Vectors[inputs.Up] = new(Vector3.Transform(Vector3.UnitY, turn), 0);
        material.Vectors[inputs.Back] = new(Vector3.Transform(Vector3.UnitZ, turn), 0);
    }

    /// <summary>It circles above a plate and never sets.</summary>
    private static Vector3 OverPlate(Vector3 sun) => Vector3.Normalize(sun with { Z = 0.6f + 0.3f * MathF.Abs(sun.Z) });
}
