using System.Collections.Immutable;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The places round a hexagon.</summary>
public enum LMHexPosition
{
    LMHexPositionLeftTop, LMHexPositionLeftMiddle, LMHexPositionLeftBottom,
    LMHexPositionRightTop, LMHexPositionRightMiddle, LMHexPositionRightBottom,
}

/// <summary>Six large hexagons round a seventh.</summary>
public static class HexRing
{
    private const float Width = 104, Height = 120, RowHeight = 90;

    private static readonly ImmutableArray<(int Q, int R)> Coordinates = [(0, -1), (-1, 0), (-1, 1), (1, -1), (1, 0), (0, 1)];

    /// <summary>Columns to the right and rows down; each row begins half a hexagon further right.</summary>
    public static (int Q, int R) CoordinatesForButtonAtPosition(LMHexPosition position) => Coordinates[(int)position];

    /// <summary>From the upper left corner of the parent that both share, y counting down.</summary>
    public static Area FrameForButtonAtPositionFromButton(LMHexPosition position, Node source)
    {
        var (q, r) = CoordinatesForButtonAtPosition(position);
        return new(source.Left() + Width * (q + r / 2f), -source.Top() + RowHeight * r, Width, Height);
    }
}
