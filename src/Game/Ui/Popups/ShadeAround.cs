using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Covers the whole window but for a hole, through which one sees and touches what lies behind.</summary>
public sealed class ShadeAround : Graphic
{
    private const int Triangles = 12;

    // Of a hexagon, in parts of its frame.
    private static readonly Vector2 CutCorner = new(0.5f, 0.25f);

    private static readonly Vector2[] Corners = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];

    private readonly (Vector2 At, Vector2)[] triangles = new (Vector2, Vector2)[3 * Triangles];

    public Frame? Hole { get; set; }

    /// <summary>Inside the hole's frame, dark like all round it.</summary>
    public float Air { get; set; }

    /// <summary>The hole fits the hexagon that stands in its frame. 0 if there is none; under the header they are drawn smaller.</summary>
    public float HexagonScale { get; set; }

    private bool IsHexagon => HexagonScale > 0;

    private Rect HoleArea => (Hole?.OnCanvas ?? default).Inset(Air + Shapes.HexagonGap / 2 * HexagonScale);

    protected override void Paint(Painter painter, float opacity)
    {
        var (window, hole, count) = (Stage.Screen.WindowInUnits, HoleArea, 0);
        for (var i = 0; i < Corners.Length; i++)
        {
            var (corner, next) = (Corners[i], Corners[(i + 1) % Corners.Length]);
            var (outer, inner) = (At(window, corner), At(hole, corner));
            Add(outer, At(window, next), At(hole, next));
            Add(outer, At(hole, next), inner);
            if (!IsHexagon) continue;

            // Only what turns to the left is drawn.
            var cut = (Vector2.One - 2 * corner) * CutCorner * hole.Size;
            var (aside, above) = (inner + cut with { Y = 0 }, inner + cut with { X = 0 });
            if (i % 2 == 0) Add(inner, aside, above);
            else Add(inner, above, aside);
        }

        painter.DrawTriangles(null, triangles.AsSpan(0, count), Shade(opacity));

        void Add(Vector2 a, Vector2 b, Vector2 c) =>
            (triangles[count++].At, triangles[count++].At, triangles[count++].At) = (a, b, c);
    }

    protected override bool IsHit(Vector2 point)
    {
        var hole = HoleArea;
        if (!hole.Contains(point)) return true;
        var fromCorner = (new Vector2(0.5f) - Vector2.Abs((point - hole.Centre) / hole.Size)) / CutCorner;
        return IsHexagon && fromCorner.X + fromCorner.Y < 1;
    }

    private static Vector2 At(Rect area, Vector2 part) => new Vector2(area.X, area.Y) + part * area.Size;
}
