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
    public const float GlowReach = 1.22f;

    private readonly Dictionary<Features, CardShader> shaders = [];
    private readonly Material glow = new("glow");
    private readonly Material surface = new("surface");
    private KeptPainter? kept;

    /// <summary>For planets that were drawn a little earlier.</summary>
    public KeptPainter Kept => kept ??= new KeptPainter(Source);

    /// <summary>Centre and radius in units of the current projection, usually pixels.</summary>
    public void Draw(
        in GlobeLook look, WorldTextures world, Vector2 centre, float radius, GlobeDetail detail, float opacity = 1)
    {
        var disc = new GlobeDisc(centre, radius, look.PlateTurn);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        glow.Show(look, radius);
        disc.Draw(Shader(default), glow, new Vector4(opacity), 1 - 1.5f / radius, GlowReach * GlobeDisc.Around);

        surface.Show(look, radius);
        surface.Show(world, shared);

        // First of all: sending one to the card would take another from its place.
        foreach (var texture in surface.Textures.Values) CardTexture.Of(texture);
        var shader = Shader(Features.Of(look, world, detail));
        var edge = (1 + 1 / radius) * GlobeDisc.Around;
        disc.DrawSide(shader, surface, opacity, 0, edge);
        disc.Draw(shader, surface, new Vector4(opacity), 0, edge);
        Raylib.EndBlendMode();
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values) shader.Dispose();
        kept?.Dispose();
    }

    private CardShader Shader(in Features features)
    {
        if (shaders.TryGetValue(features, out var shader)) return shader;
        var switches = features.Switches;
        shader = new CardShader(switches + Source("planet.vert"), switches + Source("planet.frag"));
        if (!shader.IsValid) throw new InvalidOperationException($"The planet's shader doesn't compile with\n{switches}");
        return shaders[features] = shader;
    }

    private string Source(string file) => File.ReadAllText(Path.Combine(assets.Folder, "shaders", file));

    /// <summary>Leaves out what a planet lacks: software renderers pay for every line. Without detail only its air is drawn.</summary>
    private readonly record struct Features(GlobeDetail? Detail, bool IsCoarse, bool HasLava, bool IsDead, bool IsFlat, bool Glows, bool HasClouds)
    {
        public static Features Of(in GlobeLook look, WorldTextures world, GlobeDetail detail) => new(
            detail, world.Ground.Width < 1024 && !world.IsPreview, look.Levels.LavaLevel > 0, ShowsNoLife(look.Levels), look.PlateTurn is not null,
            world.Glow is not null, world.Clouds is not null);

        public string Switches => Detail is not { } detail
            ? "#define GLOW\n"
            : $"#define GLOBE\n#define DETAIL {(int)detail}\n"
                + (IsCoarse ? "#define COARSE\n" : "")
                + (HasLava ? "#define LAVA\n" : "")
                + (IsDead ? "#define DEAD\n" : "")
                + (IsFlat ? "#define FLAT\n" : "")
                + (Glows ? "#define EMBERS\n" : "")
                + (HasClouds ? "#define HAZE\n" : "");

        /// <summary>Of what little there may be, nobody would see anything.</summary>
        private static bool ShowsNoLife(in PlanetLevels levels) =>
            levels is { WaterLevel: < 0.01, BioLevel: < 0.004, CloudLevel: < 0.02 };
    }
}
