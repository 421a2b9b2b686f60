using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Where a view stands on its parent, from the upper left corner, y downwards. It follows the field as its lengths do.</summary>
public readonly record struct Area(Length X, Length Y, Length Width, Length Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static implicit operator Area(Rect place) => new(place.X, place.Y, place.Width, place.Height);
}
