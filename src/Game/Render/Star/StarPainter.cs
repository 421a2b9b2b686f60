using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>Draws a star near enough to see it burn. Needs the window's thread.</summary>
public sealed class StarPainter(Texture fire, Assets assets) : IDisposable
{
    /// <summary>Ours is white to the tone that is painted, small old stars are redder.</summary>
    public static readonly Vector3 Sun = Vector3.One, RedDwarf = new(1, 0.55f, 0.45f);

    // In radii: where flames end, and all light.
    private const float Flames = 1.25f, Reach = 2.4f;

    /// <summary>Each is drawn by a shader of its own.</summary>
    internal const int Parts = 4;

    private const int Arches = 9, Strips = 8;

    private readonly Dictionary<string, CardShader> shaders = [];
    private readonly Material material = new("star");

    public void Draw(Vector2 centre, float radius, Vector3 tone, float seconds)
    {
        for (var part = 0; part < Parts; part++) DrawPart(part, centre, radius, tone, seconds);
    }

    /// <summary>From the light farthest out to the burning ground.</summary>
    internal void DrawPart(int part, Vector2 centre, float radius, Vector3 tone, float seconds)
    {
        material.Numbers["seconds"] = seconds;
        material.Numbers["radius"] = radius;
        material.Vectors["tone"] = new Vector4(tone, 1);
        material.Textures["fire"] = fire;
        CardTexture.Of(fire);

        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        switch (part)
        {
            case 0: Ring("CORONA", Flames, Reach); break;
            case 1: Ring("CORONA\n#define NEAR", 1 - 1.5f / radius, Flames); break;
            case 2: DrawArches(Shader("ARCHES"), centre, radius, seconds); break;
            default: Ring("DISC", 0, (1 + 1 / radius) * GlobeDisc.Around); break;
        }

        Raylib.EndBlendMode();

        void Ring(string name, float inner, float outer) =>
            new GlobeDisc(centre, radius, PlateTurn: null).Draw(Shader(name), material, Vector4.One, inner, outer);
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values) shader.Dispose();
    }

    /// <summary>Each rises and falls for itself, in a strip that is bent round the star.</summary>
    private void DrawArches(CardShader shader, Vector2 centre, float radius, float seconds)
    {
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        for (var k = 0; k < Arches; k++)
        {
            var life = MathF.Max(0.05f, MathF.Sin(MathF.PI * Rest(0.012f * seconds + 0.37f * k)));
            var angle = MathF.Tau * ((float)k / Arches + 0.06f * MathF.Sin(5.1f * k));
            var halfWidth = 0.045f + 0.065f * Rest(0.618f * k + 0.2f);
            var height = halfWidth * (0.8f + 0.7f * Rest(0.37f * k)) * (0.5f + 0.5f * life);
            var lean = 0.35f * MathF.Sin(9 * k) * height;
            Rlgl.Color4ub((byte)k, 0, 0, 255);
            for (var strip = 0; strip < Strips; strip++)
            {
                var (left, right) = (Across(strip), Across(strip + 1));
                Corner(left, 0);
                Corner(left, 1.7f);
                Corner(right, 1.7f);
                Corner(right, 0);
            }

            void Corner(float x, float y)
            {
                var (sine, cosine) = MathF.SinCos(angle + halfWidth * x + lean * y);
                var away = radius * (1 + height * y);
                Rlgl.TexCoord2f(x, y);
                Rlgl.Vertex2f(centre.X + away * cosine, centre.Y - away * sine);
            }
        }

        Rlgl.End();
        shader.End();

        static float Rest(float x) => x - MathF.Floor(x);
        static float Across(int strip) => 3.4f * strip / Strips - 1.7f;
    }

    private CardShader Shader(string part)
    {
        if (shaders.TryGetValue(part, out var shader)) return shader;
        shader = new CardShader(corners: null, $"#define {part}\n{File.ReadAllText(Path.Combine(assets.Folder, "shaders", "star.frag"))}");
        if (!shader.IsValid) throw new InvalidOperationException($"The star's shader doesn't compile as {part}.");
        return shaders[part] = shader;
    }
}
