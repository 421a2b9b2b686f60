using System.Numerics;

namespace Oravine.Game;

/// <summary>Where the globe rests. <see cref="Engine.Screen.WidePart"/> is 1.6 high, its middle is 0 and y points upwards.</summary>
/// <param name="Scale">Twice the radius.</param>
/// <param name="Latitude">Of the place in the globe's middle, in degrees.</param>
/// <param name="SunHeight">In degrees.</param>
/// <param name="Dusk">How much darker everything is, from 0 to 1.</param>
/// <param name="LeftDusk">And the left half alone.</param>
/// <param name="LowerDusk">And the lower half.</param>
/// <param name="Spin">How fast the ground goes round, in degrees a second.</param>
/// <param name="InWindow">1: the window's middle counts in place of that part's, which hangs at the top of tall windows.</param>
/// <param name="InField">1: the field's middle does, for what stands between parts of the interface.</param>
/// <param name="LeftDuskEnd">In parts of the window's width. Over the globe's bright edge it would look like fog.</param>
public readonly record struct GlobePlace(
    Vector2 Position, float Scale, float Latitude, float SunHeight, float Dusk = 0, float LeftDusk = 0, float LowerDusk = 0, float Spin = 1,
    float InWindow = 0, float InField = 0, float LeftDuskEnd = 0.56f)
{
    /// <summary>Fills the right half, its bright edge runs down the middle.</summary>
    public static readonly GlobePlace RightHalf = new(new(1.5f, 0), 3, 8, SunHeight: 28, InWindow: 1);

    /// <summary>The same for a list on the left, where another planet may shine through.</summary>
    public static readonly GlobePlace BesideList = RightHalf with { LeftDusk = 0.6f };

    /// <summary>Whole on the right, beside a list.</summary>
    public static readonly GlobePlace Whole = new(new(0.67f, 0), 1, 8, SunHeight: 28, LeftDusk: 0.6f, Spin: 0, InField: 1);

    /// <summary>In the middle, by itself: what one has made, seen from a step back.</summary>
    public static readonly GlobePlace PlanetView = new(default, 1.5f, 8, SunHeight: 28, Spin: 10, InWindow: 1);

    /// <summary>
    /// The ground seen from a low orbit, behind screens without a globe. A high sun smooths it, and so near it would run away under the
    /// texts if it turned faster.
    /// </summary>
    public static readonly GlobePlace Horizon = new(new(-0.11f, -3.43f), 7.27f, -62, SunHeight: 55, Dusk: 0.6f, Spin: 0.15f);

    /// <summary>The same with a bright edge, for panels of the game screen whose texts lie on the ground below it.</summary>
    public static readonly GlobePlace LowOrbit = Horizon with { Dusk = 0.3f, LowerDusk = 0.65f };

    /// <summary>The same in full daylight, with room for a ship above it.</summary>
    public static readonly GlobePlace Fleet = new(new(-0.237f, -3.19f), 5.69f, -62, SunHeight: 60, Spin: 0.15f);

    /// <summary>Large behind somebody who stands before it.</summary>
    public static readonly GlobePlace BehindGuide = new(new(0.145f, -0.44f), 2.27f, 8, SunHeight: 40, Spin: 0.15f);

    /// <summary>On the way from this place to another one. Where words wait for the dusk, it comes before the globe does.</summary>
    public GlobePlace Towards(GlobePlace other, float part) => new(
        Vector2.Lerp(Position, other.Position, part),
        float.Lerp(Scale, other.Scale, part),
        float.Lerp(Latitude, other.Latitude, part),
        float.Lerp(SunHeight, other.SunHeight, part),
        float.Lerp(Dusk, other.Dusk, other.Dusk > Dusk ? Math.Min(1, 3 * part) : part),
        float.Lerp(LeftDusk, other.LeftDusk, part),
        float.Lerp(LowerDusk, other.LowerDusk, part),
        other.Spin,
        float.Lerp(InWindow, other.InWindow, part),
        float.Lerp(InField, other.InField, part),
        float.Lerp(LeftDuskEnd, other.LeftDuskEnd, part));
}
