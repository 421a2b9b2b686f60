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

    /// <summary>How far what is seen in the window moves until the planet stands like the other one, in pixels.</summary>
    public float WayTo(in GlobeSpot other, Vector2 window)
    {
        var (from, to) = (Vector2.Max(Centre - new Vector2(Radius), Vector2.Zero), Vector2.Min(Centre + new Vector2(Radius), window));

        // Nothing moves farther than the corners.
        var (grown, moved) = (other.Radius / Radius - 1, other.Centre - Centre);
        var (a, b) = (Vector2.Abs(moved + grown * (from - Centre)), Vector2.Abs(moved + grown * (to - Centre)));
        return Vector2.Max(a, b).Length();
    }

    /// <summary>Where it will be if it goes on as it came from the other one, after so many times that way.</summary>
    public GlobeSpot Beyond(in GlobeSpot other, float times) => this with
    {
        Centre = Centre + times * (Centre - other.Centre), Radius = MathF.Max(Radius / 2, Radius + times * (Radius - other.Radius)),
    };

    /// <summary>Between two rows of the window: from where to where nothing but the planet is seen, in whole pixels.</summary>
    public (float Left, float Right) Between(float top, float end)
    {
        var (away, inside) = (Math.Max(MathF.Abs(top - Centre.Y), MathF.Abs(end - Centre.Y)), Radius - 2);
        if (away >= inside) return default;
        var half = MathF.Sqrt(inside * inside - away * away);
        return (MathF.Ceiling(Centre.X - half), MathF.Floor(Centre.X + half));
    }

    /// <summary>Nothing else is seen in the window.</summary>
    public bool Fills(Vector2 window) => Vector2.Max(Vector2.Abs(Centre), Vector2.Abs(window - Centre)).Length() < Radius - 2;
}
