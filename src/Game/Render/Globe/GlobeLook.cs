using System.Numerics;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>How a planet looks at one moment, in plain numbers.</summary>
public readonly record struct GlobeLook(PlanetLevels Levels)
{
    private const double SecondsForCloudsToGoRound = 1800, GoldenRatio = 0.618034;

    /// <summary>Turns the ground into view: x to the right, y up, z to the viewer.</summary>
    public Quaternion Turn { get; init; } = Quaternion.Identity;

    /// <summary>Towards the sun, in the directions of the view.</summary>
    public Vector3 Sun { get; init; } = SunFrom(44, 26);

    /// <summary>How far the clouds have gone round to the west, in turns.</summary>
    public float CloudDrift { get; init; }

    /// <summary>Moves the ripples of the sea.</summary>
    public float Seconds { get; init; }

    /// <summary>A plate instead of a globe, turned aside by so many degrees.</summary>
    public float? PlateTurn { get; init; }

    /// <summary>How far round a plate's ground goes from its middle to its edge, in quarters.</summary>
    public float PlateReach { get; init; } = 1;

    /// <summary>Of the air beyond the edge.</summary>
    public float GlowIntensity { get; init; } = 1;

    /// <summary>How far the fastest thing on it moves until it looks like the other one, in radii. Air that glows up counts like a move.</summary>
    public float WayTo(in GlobeLook other)
    {
        var turned = 2 * MathF.Min((Turn - other.Turn).Length(), (Turn + other.Turn).Length());
        var drifted = MathF.Tau * MathF.Abs(MathF.IEEERemainder(CloudDrift - other.CloudDrift, 1));
        var glowed = MathF.Abs(GlowIntensity - other.GlowIntensity);
        return MathF.Max(MathF.Max(turned, drifted), MathF.Max(Vector3.Distance(Sun, other.Sun), glowed));
    }

    /// <summary>The turn that brings a place to the middle, north up. Degrees.</summary>
    public static Quaternion Facing(float longitude, float latitude) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitX, latitude / Sphere.Degrees)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitY, -longitude / Sphere.Degrees);

    /// <summary>A sun to the right of the viewer and above him. Degrees.</summary>
    public static Vector3 SunFrom(float right, float up) => Sphere.Direction(right, up);

    /// <summary>Clouds overtake the ground, whichever way it turns. No two worlds wear the same weather at the same moment.</summary>
    public static float DriftOver(string world, double seconds, bool isRetrograde)
    {
        var drift = (isRetrograde ? 1 : -1) * seconds / SecondsForCloudsToGoRound;
        foreach (var letter in world) drift += letter * GoldenRatio;
        return (float)(drift % 1);
    }
}
