using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Covers the whole window but for a hole, through which one sees and touches what lies behind.</summary>
public sealed class ShadeAround : Graphic
{
    public Frame? Hole { get; set; }

    protected override void Paint(Painter painter, float opacity)
    {
        var window = Stage.Screen.WindowInUnits;
        var hole = Hole?.OnCanvas ?? default;
        Span<(Vector2 Outer, Vector2 Inner)> ring =
        [
            (new(window.X, window.Y), new(hole.X, hole.Y)), (new(window.Right, window.Y), new(hole.Right, hole.Y)),
            (new(window.Right, window.Top), new(hole.Right, hole.Top)), (new(window.X, window.Top), new(hole.X, hole.Top)),
        ];
        Span<(Vector2, Vector2)> corners = stackalloc (Vector2, Vector2)[24];
        for (var i = 0; i < 4; i++)
        {
            var (from, to) = (ring[i], ring[(i + 1) % 4]);
            ReadOnlySpan<Vector2> side = [from.Outer, to.Outer, to.Inner, from.Outer, to.Inner, from.Inner];
            for (var j = 0; j < 6; j++) corners[6 * i + j] = (side[j], Vector2.Zero);
        }

        painter.DrawTriangles(null, corners, Shade(opacity));
    }

    protected override bool IsHit(Vector2 point) => Hole is null || !Hole.Contains(point);
}
