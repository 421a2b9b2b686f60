using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A world on the line, as its newest game shows it or else as it is found.</summary>
/// <param name="GameID">None where nobody has played yet.</param>
public sealed record LineWorld(string Name, PlanetLevels Levels, bool IsRetrograde, string? GameID);

/// <summary>Where worlds stand on their line, in the field of <see cref="GlobePlace"/>.</summary>
/// <param name="Count">Of its worlds.</param>
/// <param name="LargestRadius">Of the field's height.</param>
/// <param name="Shrunk">Large neighbours give each other room.</param>
public readonly record struct LinePlan(int Count, float LargestRadius, float Shrunk)
{
    // As places count it, where the field's middle is 0.
    private const float FieldHeight = 1.6f, FieldWidth = FieldHeight * Screen.Aspect;

    // Of the field's height.
    private const float Height = 0.454f, Radius = 0.1185f, RadiusInCrowd = 0.089f, Touching = 0.92f;

    private const int Crowd = 7;

    public static LinePlan For(IReadOnlyList<string> worlds)
    {
        var plan = new LinePlan(worlds.Count, 0, 1);
        var shrunk = 1f;
        for (var i = 1; i < worlds.Count; i++)
        {
            var room = (plan.MiddleOf(i).X - plan.MiddleOf(i - 1).X) * Screen.Aspect;
            shrunk = Math.Min(shrunk, Touching * room / (plan.RadiusOf(worlds[i]) + plan.RadiusOf(worlds[i - 1])));
        }

        plan = plan with { Shrunk = shrunk };
        return plan with { LargestRadius = worlds.Max(plan.RadiusOf) };
    }

    /// <summary>Its middle: of the field's width from the left, and of its height from above.</summary>
    public Vector2 MiddleOf(int index) => new(
        Count == 1 ? 0.5f : Count < Crowd ? (index + 1.5f) / (Count + 1) : 0.114f + 0.134f * index, Height);

    /// <summary>Of the field's height.</summary>
    public float RadiusOf(string world) =>
        Shrunk * (Count < Crowd ? Radius : RadiusInCrowd) * MathF.Pow(WorldPreset.ScaleForPlanet(world), 0.8f);

    public GlobePlace PlaceOf(int index, string world) =>
        new(InField(MiddleOf(index)), 2 * FieldHeight * RadiusOf(world), Latitude: 8, SunHeight: 12);

    /// <summary>The right edge of what they circle is seen on the left.</summary>
    public (Vector2 Middle, float Radius) Centre => Count < Crowd
        ? (InField(new(-0.4375f, 0.5f)), FieldHeight * 0.9236f)
        : (InField(new(-0.2914f, 0.5f)), FieldHeight * 0.5694f);

    private static Vector2 InField(Vector2 part) => new((part.X - 0.5f) * FieldWidth, (0.5f - part.Y) * FieldHeight);
}
