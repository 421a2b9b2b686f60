using System.Numerics;

namespace Oravine.Game;

/// <summary>Where the globe rests. The field is 1.6 high, its middle is 0 and y points upwards.</summary>
/// <param name="Scale">Twice the radius.</param>
/// <param name="Latitude">Of the place in the globe's middle, in degrees.</param>
/// <param name="SunHeight">In degrees.</param>
/// <param name="Dusk">How much darker everything is, from 0 to 1.</param>
/// <param name="LeftDusk">And the left half alone.</param>
public readonly record struct GlobePlace(
    Vector2 Position, float Scale, float Latitude, float SunHeight, float Dusk = 0, float LeftDusk = 0)
{
    /// <summary>Fills the right half, its bright edge runs down the middle.</summary>
    public static readonly GlobePlace RightHalf = new(new(1.5f, 0), 3, 8, SunHeight: 28);

    /// <summary>Whole on the right, beside a list.</summary>
    public static readonly GlobePlace Whole = new(new(0.67f, 0), 1, 8, SunHeight: 28, LeftDusk: 0.6f);

    /// <summary>The ground seen from a low orbit, behind screens without a globe. A high sun smooths it.</summary>
    public static readonly GlobePlace Horizon = new(new(-0.11f, -3.43f), 7.27f, -62, SunHeight: 55, Dusk: 0.6f);

    /// <summary>On the way from this place to another one.</summary>
    public GlobePlace Towards(GlobePlace other, float part) => new(
        Vector2.Lerp(Position, other.Position, part),
        float.Lerp(Scale, other.Scale, part),
        float.Lerp(Latitude, other.Latitude, part),
        float.Lerp(SunHeight, other.SunHeight, part),
        float.Lerp(Dusk, other.Dusk, part),
        float.Lerp(LeftDusk, other.LeftDusk, part));
}
