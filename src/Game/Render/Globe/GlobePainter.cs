using System.Numerics;
using Oravine.Engine;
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

    private readonly Dictionary<string, CardShader> shaders = [];
    private readonly Material glow = new("glow");
    private readonly Material surface = new("surface");

    /// <summary>Centre and radius in units of the current projection, usually pixels.</summary>
    public void Draw(
        GlobeLook look, WorldTextures world, Vector2 centre, float radius, GlobeDetail detail, float opacity = 1)
    {
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        glow.Show(look, radius);
        Ring(Shader("#define GLOW\n"), glow, centre, radius, 1 - 1.5f / radius, GlowReach, opacity);

        surface.Show(look, radius);
        surface.Show(world, shared);

        // First of all: sending one to the card would take another from its place.
        foreach (var texture in surface.Textures.Values) CardTexture.Of(texture);
        Ring(Shader(Switches(look, world, detail)), surface, centre, radius, 0, 1 + 1 / radius, opacity);
        Raylib.EndBlendMode();
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values) shader.Dispose();
    }

    /// <summary>Leaves out what this planet lacks: software renderers pay for every line.</summary>
    private static string Switches(GlobeLook look, WorldTextures world, GlobeDetail detail) =>
        $"#define GLOBE\n#define DETAIL {(int)detail}\n"
        + (world.Ground.Width < 1024 ? "#define COARSE\n" : "")
        + (look.Levels.LavaLevel > 0 ? "#define LAVA\n" : "");

    private CardShader Shader(string switches)
    {
        if (shaders.TryGetValue(switches, out var shader)) return shader;
        shader = new CardShader(switches + Source("planet.vert"), switches + Source("planet.frag"));
        if (!shader.IsValid) throw new InvalidOperationException($"The planet's shader doesn't compile with\n{switches}");
        return shaders[switches] = shader;

        string Source(string file) => File.ReadAllText(Path.Combine(assets.Folder, "shaders", file));
    }

    /// <summary>Keeps to what is seen: the dear surface never runs for pixels beside the disc.</summary>
    private static void Ring(
        CardShader shader, Material material, Vector2 centre, float radius, float inner, float outer, float opacity)
    {
        // The sides lie nearer than the corners.
        outer /= MathF.Cos(MathF.PI / Corners);
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(opacity, opacity, opacity, opacity);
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
            Rlgl.Vertex2f(centre.X + radius * place.X, centre.Y - radius * place.Y);
        }
    }
}
