using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

public enum GlobeDetail { Low, Middle, High }

/// <summary>Draws planets into the current target. Needs the window's thread.</summary>
public sealed class GlobePainter(SharedMaps shared, Assets assets) : IDisposable
{
    // The glow ends here, in radii.
    private const float GlowReach = 1.22f;
    private const int Corners = 96;

    // Of a flat planet, in radii.
    private const float PlateThickness = 0.07f;

    private readonly Dictionary<Features, CardShader> shaders = [];
    private readonly Material glow = new("glow");
    private readonly Material surface = new("surface");

    /// <summary>Centre and radius in units of the current projection, usually pixels.</summary>
    public void Draw(
        in GlobeLook look, WorldTextures world, Vector2 centre, float radius, GlobeDetail detail, float opacity = 1)
    {
        var (sine, cosine) = MathF.SinCos((look.PlateTurn ?? 0) / Sphere.Degrees);
        var disc = new Disc(centre, new Vector2(cosine, 1) * radius);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        glow.Show(look, radius);
        Ring(Shader(default), glow, disc, 1 - 1.5f / radius, GlowReach, new Vector4(opacity));

        surface.Show(look, radius);
        surface.Show(world, shared);

        // First of all: sending one to the card would take another from its place.
        foreach (var texture in surface.Textures.Values) CardTexture.Of(texture);
        var shader = Shader(Features.Of(look, world, detail));
        if (look.PlateTurn is not null)
        {
            // What is seen of its side.
            var shade = 0.3f * opacity;
            var behind = disc with { Centre = centre - new Vector2(PlateThickness * sine * radius, 0) };
            Ring(shader, surface, behind, 0, 1 + 1 / radius, new Vector4(shade, shade, shade, opacity));
        }

        Ring(shader, surface, disc, 0, 1 + 1 / radius, new Vector4(opacity));
        Raylib.EndBlendMode();
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values) shader.Dispose();
    }

    private CardShader Shader(in Features features)
    {
        if (shaders.TryGetValue(features, out var shader)) return shader;
        var switches = features.Switches;
        shader = new CardShader(switches + Source("planet.vert"), switches + Source("planet.frag"));
        if (!shader.IsValid) throw new InvalidOperationException($"The planet's shader doesn't compile with\n{switches}");
        return shaders[features] = shader;

        string Source(string file) => File.ReadAllText(Path.Combine(assets.Folder, "shaders", file));
    }

    /// <summary>Keeps to what is seen: the dear surface never runs for pixels beside the disc.</summary>
    private static void Ring(
        CardShader shader, Material material, Disc disc, float inner, float outer, Vector4 tint)
    {
        // The sides lie nearer than the corners.
        outer /= MathF.Cos(MathF.PI / Corners);
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(tint.X, tint.Y, tint.Z, tint.W);
        for (var i = 0; i < Corners; i++)
        {
            var (from, to) = (Direction(i), Direction(i + 1));
            Corner(from * inner);
            Corner(from * outer);
            Corner(to * outer);
            Corner(to * inner);
        }

        Rlgl.End();
        shader.End();

        static Vector2 Direction(int i) => new(MathF.Cos(i * MathF.Tau / Corners), MathF.Sin(i * MathF.Tau / Corners));

        void Corner(Vector2 place)
        {
            Rlgl.TexCoord2f(place.X, place.Y);
            Rlgl.Vertex2f(disc.Centre.X + disc.Radii.X * place.X, disc.Centre.Y - disc.Radii.Y * place.Y);
        }
    }

    /// <summary>Leaves out what a planet lacks: software renderers pay for every line. Without detail only its air is drawn.</summary>
    private readonly record struct Features(GlobeDetail? Detail, bool IsCoarse, bool HasLava, bool IsDead, bool IsFlat)
    {
        public static Features Of(in GlobeLook look, WorldTextures world, GlobeDetail detail) => new(
            detail, world.Ground.Width < 1024, look.Levels.LavaLevel > 0, ShowsNoLife(look.Levels), look.PlateTurn is not null);

        public string Switches => Detail is not { } detail
            ? "#define GLOW\n"
            : $"#define GLOBE\n#define DETAIL {(int)detail}\n"
                + (IsCoarse ? "#define COARSE\n" : "")
                + (HasLava ? "#define LAVA\n" : "")
                + (IsDead ? "#define DEAD\n" : "")
                + (IsFlat ? "#define FLAT\n" : "");

        /// <summary>Of what little there may be, nobody would see anything.</summary>
        private static bool ShowsNoLife(in PlanetLevels levels) =>
            levels is { WaterLevel: < 0.01, BioLevel: < 0.004, CloudLevel: < 0.02 };
    }

    /// <summary>The outline. A plate that is turned aside is narrower.</summary>
    private readonly record struct Disc(Vector2 Centre, Vector2 Radii);
}
