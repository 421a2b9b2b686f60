using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>One half of the rings round the planet above it, so that the planet stands between them.</summary>
public sealed class SaturnRings : Scenery
{
    private const int Steps = 96, Grooves = 512;
    private const float Tilt = 0.24f, Lean = -0.16f;

    // Radius in planets, how much light it gives, and how much it covers.
    private static readonly (float Radius, float Light, float Cover)[] Edges =
    [
        (1.24f, 0, 0), (1.3f, 0.16f, 0.2f), (1.5f, 0.24f, 0.3f), (1.53f, 0.55f, 0.7f), (1.75f, 0.72f, 0.9f), (1.94f, 0.6f, 0.85f),
        (1.96f, 0.05f, 0.1f), (2.02f, 0.05f, 0.1f), (2.04f, 0.46f, 0.6f), (2.25f, 0.38f, 0.5f), (2.29f, 0, 0),
    ];

    /// <summary>From the innermost to the outermost.</summary>
    private static readonly Texture Ice = Paint();

    private Matrix4x4 shown;

    /// <summary>Before the planet or behind it.</summary>
    public bool IsNear { get; set; }

    /// <summary>1 as they are; less where something stands before them.</summary>
    public float Strength { get; set; } = 1;

    protected override bool LooksNew(View view) => shown != Node.Pose.ToWorld;

    protected override void Draw(View view)
    {
        shown = Node.Pose.ToWorld;
        var middle = view.ToPixel(Node.Pose.InWorld);
        var radius = view.PixelsPerLength(Node.Pose.InWorld) * Vector3.TransformNormal(Vector3.UnitY, Node.Pose.ToWorld).Length() / 2;
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.SetTexture(CardTexture.Of(Ice).Id);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(Strength, Strength, Strength, Strength);
        for (var i = 0; i < Steps; i++)
        {
            Corner(i, 0);
            Corner(i, 1);
            Corner(i + 1, 1);
            Corner(i + 1, 0);
        }

        Rlgl.End();
        Raylib.EndBlendMode();

        void Corner(int step, int outwards)
        {
            var ring = outwards == 0 ? Edges[0].Radius : Edges[^1].Radius;
            var (sine, cosine) = MathF.SinCos(step * MathF.PI / Steps);
            var place = new Vector2(cosine, -sine * Tilt) * (IsNear ? -ring : ring) * radius;
            Rlgl.TexCoord2f(outwards, 0.5f);
            Rlgl.Vertex2f(middle.X + place.X - Lean * place.Y, middle.Y + place.Y + Lean * place.X);
        }
    }

    /// <summary>Each ring is made of many narrow ones.</summary>
    private static Texture Paint()
    {
        var ice = new Texture(Grooves, 1, new byte[Grooves * 4], repeats: false);
        for (int x = 0, edge = 0; x < Grooves; x++)
        {
            var radius = float.Lerp(Edges[0].Radius, Edges[^1].Radius, (x + 0.5f) / Grooves);
            while (radius > Edges[edge + 1].Radius) edge++;
            var (from, to) = (Edges[edge], Edges[edge + 1]);
            var part = (radius - from.Radius) / (to.Radius - from.Radius);
            var groove = Math.Clamp(0.95f + 0.5f * Grain.Sum(new Vector3(radius, 0, 0), 14, 5, 0.8f, 3), 0.4f, 1.25f);
            var (light, cover) = (groove * float.Lerp(from.Light, to.Light, part), MathF.Sqrt(groove) * float.Lerp(from.Cover, to.Cover, part));
            ice.Set(x, 0, light * 0.93f, light * 0.85f, light * 0.7f, cover);
        }

        return ice;
    }
}
