/*
 * Lists the named worlds with their size, their sea level when terraformed and the state they
 * start in. The static methods look a world up by name through Of and fall back to a scale of 1 or
 * the Barren state when it isn't listed. AtPercentOfIdeal works on a preset already found and
 * ignores Start: it derives the levels from IdealWater and the degree alone. Half way, Earth gets
 * water 0.27925, life 0.5, ice 0.935 and cloud color 0.1. The degree isn't clamped, so values
 * beyond 1 carry on along the same lines.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>How a named world is shown where no game stands behind it.</summary>
/// <param name="IdealWater">The sea level of the terraformed world, as a share of its height range.</param>
/// <param name="Scale">Its size beside the others.</param>
public sealed record WorldPreset(string World, float IdealWater, float Scale, PlanetLevels Start, bool RetrogradeRotation = false)
{
    /// <summary>
    /// Must stay above All: static fields are initialized in the order of the text, and All copies
    /// this value into its entries. Further down it would still be all zeros then, and an IceLevel
    /// of 0 means full ice, not none. Levels not named here are 0.
    /// </summary>
    private static readonly PlanetLevels Barren = new() { BioSpread = 1, IceLevel = 1 };

    /// <summary>
    /// Names must be unique, as Of returns the first match and a second entry would never be found.
    /// A full state gives its levels by position: Earth has water 0.625, life 0.77, spread 1, ice
    /// 0.82, clouds 1 and cloud color 0.2, with lava and science left at 0. An entry using "with"
    /// changes only the levels it names.
    /// </summary>
    public static readonly ImmutableArray<WorldPreset> All =
    [
        new("Mercury", 0.43f, 0.67f, Barren),
        new("Venus", 0.214f, 1, Barren with { CloudLevel = 9, CloudColorLevel = 1 }, RetrogradeRotation: true),
        new("Earth", 0.5585f, 1, new(0.625, 0.77, 1, 0.82, 1, 0.2)),
        new("Moon", 0.4f, 0.33f, Barren),
        new("Mars", 0.2f, 0.67f, Barren with { CloudLevel = 0.006 }),
        new("Io", 0.337f, 1, Barren),
        new("Europa", 0.275f, 0.67f, Barren),
        new("Ganymede", 0.445f, 1.67f, Barren),
        new("Callisto", 0.18f, 1.33f, Barren),
        new("Tethys", 0.302f, 0.67f, Barren),
        new("Dione", 0.424f, 0.67f, Barren),
        new("Rhea", 0.345f, 1, Barren),
        new("Titan", 0.639f, 1.85f, Barren with { CloudLevel = 2.3 }),
        new("Iapetus", 0.212f, 1, Barren),
        new("Miranda", 0.353f, 0.33f, Barren),
        new("Ariel", 0.533f, 1, Barren),
        new("Umbriel", 0.357f, 1, Barren),
        new("Titania", 0.373f, 1.33f, Barren),
        new("Oberon", 0.153f, 1.33f, Barren),
        new("Triton", 0.439f, 1, Barren with { BioSpread = 0 }, RetrogradeRotation: true),
        new("Ceres", 0.514f, 0.33f, Barren),
        new("Pluto", 0.478f, 1, Barren),
        new("Charon", 0.439f, 0.33f, Barren),
        new("Makemake", 0.353f, 0.67f, Barren),
        new("Eris", 0.478f, 1, Barren),
        new("Sedna", 0.478f, 0.33f, Barren),
        new("Damu", 0.33f, 1.15f, Barren),
        new("Aja", 0.278f, 1.15f, Barren with { WaterLevel = 0.3, CloudLevel = 2.2, CloudColorLevel = 0.3 }),
        new("Huanca", 0.42f, 0.85f, Barren with { WaterLevel = 0.42, CloudLevel = 0.2, CloudColorLevel = 0.5 }, RetrogradeRotation: true),
        new("Ruaumoko", 0.59f, 1, Barren with { WaterLevel = 1, CloudLevel = 1.2, CloudColorLevel = 0.2 }),
        new("Asintmah", 0.49f, 1.15f, new(0.294, 0, 1, 0.58, 0.7, 0.2)),
        new("Ostara", 0.486f, 1.15f, Barren with { CloudLevel = 5.4, CloudColorLevel = 0.29 }),
        new("Aranyani", 0.35f, 0.85f, Barren),
        new("Vaalbara", 0.33f, 1, Barren with { WaterLevel = 0.64, CloudLevel = 1 }),
        new("Rodinia", 0.278f, 1, new(0.42, 0, 1, 0.13, 1, 0)),
        new("Cambria", 0.42f, 1, new(0.46, 0, 1, 0.82, 1, 0.1)),
        new("Cretacea", 0.59f, 1, new(0.38, 1, 1, 1, 1, 0.3)),
        new("Dania", 0.49f, 1, new(0.38, 0, 1, 0.5, 1.95, 0.2)),
        new("Chibania", 0.486f, 1, new(0.597, 1, 1, 0.722, 1, 0.2)),
        new("Ultima", 0.35f, 1, new(0.51, 0.62, 1, 1, 1, 0.4)),
        new("Bacchus", 0.4f, 1, Barren),
        new("Pontus", 0.391f, 1.33f, Barren with { WaterLevel = 0.89, CloudLevel = 0.5 }),
        new("Lethe", 0.42f, 0.67f, new(0.42, 0.65, 1, 0.77, 1, 0.2)),
        new("Ragnarok", 0.53f, 1.67f, Barren with { CloudLevel = 2.35 }),
        new("Boreas", 0.433f, 1, Barren with { IceLevel = 0.2 }),
    ];

    /// <summary>The preset of a named world, or none for a world that chance has made.</summary>
    public static WorldPreset? Of(string world) => All.FirstOrDefault(preset => preset.World == world);

    /// <summary>
    /// The comparison is exact, so "Titan" gives 1.85 but "titan" gives 1, like a world not listed.
    /// </summary>
    public static float ScaleForPlanet(string planetName) => Of(planetName)?.Scale ?? 1;

    /// <summary>A world as it looks when a game on it begins.</summary>
    public static PlanetLevels StartOf(string world) => Of(world)?.Start ?? Barren;

    /// <summary>A world terraformed to some degree: 0 is bare, 1 is finished.</summary>
    public PlanetLevels AtPercentOfIdeal(float percentIdeal) => new(
        WaterLevel: IdealWater * percentIdeal,
        BioLevel: percentIdeal,
        BioSpread: 1,
        IceLevel: 1 - 0.13f * percentIdeal,
        CloudLevel: percentIdeal,
        CloudColorLevel: 0.2f * percentIdeal);
}
