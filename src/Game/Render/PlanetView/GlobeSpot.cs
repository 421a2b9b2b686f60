using System.Numerics;

namespace Oravine.Game;

/// <summary>Where a planet stands in the window, in pixels from the upper left.</summary>
public readonly record struct GlobeSpot(Vector2 Centre, float Radius, GlobeDetail Detail)
{
    /// <summary>About how many pixels of the window it takes.</summary>
    public float PixelsIn(Vector2 window)
    {
        var size = Vector2.Min(Centre + new Vector2(Radius), window) - Vector2.Max(Centre - new Vector2(Radius), Vector2.Zero);
        return MathF.Max(1, size.X) * MathF.Max(1, size.Y);
    }

    /// <summary>Nothing else is seen in the window.</summary>
    public bool Fills(Vector2 window) => Vector2.Max(Vector2.Abs(Centre), Vector2.Abs(window - Centre)).Length() < Radius - 2;
}
