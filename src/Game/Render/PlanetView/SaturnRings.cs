using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>One half of the rings round the planet above it, so that the planet stands between them.</summary>
public sealed class SaturnRings : Scenery
{
    private const int Steps = 96;
    private const float Tilt = 0.24f, Lean = -0.16f;

    // Radius in planets, how much light it gives, and how much it covers.
    private static readonly (float Radius, float Light, float Cover)[] Edges =
    [
        (1.24f, 0, 0), (1.3f, 0.16f, 0.2f), (1.5f, 0.24f, 0.3f), (1.53f, 0.55f, 0.7f), (1.75f, 0.72f, 0.9f), (1.94f, 0.6f, 0.85f),
        (1.96f, 0.05f, 0.1f), (2.02f, 0.05f, 0.1f), (2.04f, 0.46f, 0.6f), (2.25f, 0.38f, 0.5f), (2.27f, 0, 0),
    ];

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
        Rlgl.Begin(DrawMode.Quads);
        for (var i = 0; i < Steps; i++)
        for (var edge = 0; edge + 1 < Edges.Length; edge++)
        {
            Corner(i, edge);
            Corner(i, edge + 1);
            Corner(i + 1, edge + 1);
            Corner(i + 1, edge);
        }

        Rlgl.End();
        Raylib.EndBlendMode();

        void Corner(int step, int edge)
        {
            var (ring, light, cover) = Edges[edge];
            var (sine, cosine) = MathF.SinCos(step * MathF.PI / Steps);
            var place = new Vector2(cosine, -sine * Tilt) * (IsNear ? -ring : ring) * radius;
            Rlgl.Color4f(Strength * light * 0.93f, Strength * light * 0.85f, Strength * light * 0.7f, Strength * cover);
            Rlgl.Vertex2f(middle.X + place.X - Lean * place.Y, middle.Y + place.Y + Lean * place.X);
        }
    }
}
