using System.Numerics;
using Raylib_cs;

namespace Oravine.Game;

public enum GlobeDetail { Low, Middle, High }

/// <summary>Draws planets into the current target. Needs the window's thread.</summary>
public sealed class GlobePainter(SharedMaps shared, string shaderFolder) : IDisposable
{
    // The glow ends here, in radii.
    private const float GlowReach = 1.22f;
    private const int Corners = 96;

    private readonly Dictionary<(GlobeDetail, bool IsCoarse), PlanetShader> surfaces = [];
    private PlanetShader? glow;

    /// <summary>Centre and radius in units of the current projection, usually pixels.</summary>
    public void Draw(GlobeLook look, WorldTextures world, Vector2 centre, float radius, GlobeDetail detail)
    {
        glow ??= new PlanetShader(shaderFolder, ["air.glsl", "glow.frag"]);
        glow.Begin();
        SetView(glow, look, radius);
        Ring(centre, radius, 1 - 1.5f / radius, GlowReach);
        glow.End();

        var surface = Surface(detail, world.Ground.Width < 1024);
        surface.Begin();
        SetView(surface, look, radius);
        SetSurface(surface, look, world);
        Ring(centre, radius, 0, 1 + 1 / radius);
        surface.End();
    }

    public void Dispose()
    {
        glow?.Dispose();
        foreach (var surface in surfaces.Values) surface.Dispose();
    }

    private PlanetShader Surface(GlobeDetail detail, bool isCoarse)
    {
        if (surfaces.TryGetValue((detail, isCoarse), out var surface)) return surface;
        string[] switches = [$"DETAIL {(int)detail}", .. isCoarse ? ["COARSE"] : Array.Empty<string>()];
        return surfaces[(detail, isCoarse)] = new PlanetShader(shaderFolder, ["air.glsl", "surface.frag"], switches);
    }

    private static void SetView(PlanetShader shader, GlobeLook look, float radius)
    {
        var toGround = Quaternion.Conjugate(look.Turn);
        shader.Set("viewRight", Vector3.Transform(Vector3.UnitX, toGround));
        shader.Set("viewUp", Vector3.Transform(Vector3.UnitY, toGround));
        shader.Set("viewBack", Vector3.Transform(Vector3.UnitZ, toGround));
        shader.Set("sunDirection", Vector3.Transform(look.Sun, toGround));
        shader.Set("radius", radius);
        shader.Set("CloudLevel", look.CloudLevel);
        shader.Set("OxygenLevel", look.OxygenLevel);
    }

    private void SetSurface(PlanetShader shader, GlobeLook look, WorldTextures world)
    {
        shader.Set("groundMap", world.Ground);
        shader.Set("reliefMap", world.Relief);
        shader.Set("_CityStaticMap", world.CityLights);
        shader.Set("_VillageStaticMap", world.VillageLights);
        shader.Set("_Highways", world.Highways);
        shader.Set("groundTile", shared.Ground);
        shader.Set("rippleTile", shared.Ripples);
        shader.Set("cloudMap", shared.Clouds);
        shader.Set("climateMap", shared.Climate);

        shader.Set("WaterLevel", look.WaterLevel);
        shader.Set("BioOpacity", look.BioOpacity);
        shader.Set("BioSpread", look.BioSpread);
        shader.Set("IceLevel", look.IceLevel);
        shader.Set("LavaLevel", look.LavaLevel);
        shader.Set("_CitiesColor", look.CitiesColour);
        shader.Set("cloudDrift", look.CloudDrift);
        shader.Set("seconds", look.Seconds);
    }

    /// <summary>Keeps to what is seen: the dear surface shader never runs for pixels beside the disc.</summary>
    private static void Ring(Vector2 centre, float radius, float inner, float outer)
    {
        // The sides lie nearer than the corners.
        outer /= MathF.Cos(MathF.PI / Corners);
        Rlgl.Begin(DrawMode.Quads);
        for (var i = 0; i < Corners; i++)
        {
            var (from, to) = (Direction(i), Direction(i + 1));
            Corner(from * inner);
            Corner(from * outer);
            Corner(to * outer);
            Corner(to * inner);
        }
        Rlgl.End();

        static Vector2 Direction(int i) => new(MathF.Cos(i * MathF.Tau / Corners), MathF.Sin(i * MathF.Tau / Corners));

        void Corner(Vector2 place)
        {
            Rlgl.TexCoord2f(place.X, place.Y);
            Rlgl.Vertex2f(centre.X + radius * place.X, centre.Y - radius * place.Y);
        }
    }
}
