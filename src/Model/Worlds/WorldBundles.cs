using System.Collections.Frozen;
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary><see cref="Count"/> stands for worlds in no bundle, such as generated ones.</summary>
public enum LMWorldBundle { Terrestrial, Jupiter, Saturn, Uranus, Neptune, Dwarf, Trappist, HistoricalEarths, Fictional, Count }

/// <param name="Key">As product ids write it.</param>
/// <param name="DisplayName">In English, to be looked up.</param>
public sealed record WorldBundle(LMWorldBundle Id, string Key, string DisplayName, params ImmutableArray<string> Worlds);

/// <summary>The 45 built-in worlds.</summary>
public static class WorldBundles
{
    /// <summary>Under this name the generator of new worlds is unlocked, like a world.</summary>
    public const string RandomPlanet = "Random";

    public static readonly ImmutableArray<WorldBundle> All =
    [
        new(LMWorldBundle.Terrestrial, "VenusEarth", "Terrestrial Planets", "Mercury", "Venus", "Earth", "Moon", "Mars"),
        new(LMWorldBundle.Jupiter, "Jupiter", "Moons of Jupiter", "Io", "Europa", "Ganymede", "Callisto"),
        new(LMWorldBundle.Saturn, "Saturn", "Moons of Saturn", "Tethys", "Dione", "Rhea", "Titan", "Iapetus"),
        new(LMWorldBundle.Uranus, "Uranus", "Moons of Uranus", "Miranda", "Ariel", "Umbriel", "Titania", "Oberon"),
        new(LMWorldBundle.Neptune, "Neptune", "Moon of Neptune", "Triton"),
        new(LMWorldBundle.Dwarf, "Dwarf", "Dwarf Planets", "Ceres", "Pluto", "Charon", "Makemake", "Eris", "Sedna"),
        new(LMWorldBundle.Trappist, "Trappist", "TRAPPIST-1",
            "Damu", "Aja", "Huanca", "Ruaumoko", "Asintmah", "Ostara", "Aranyani"),
        new(LMWorldBundle.HistoricalEarths, "historicalearths", "Vozudivare Ruzuza",
            "Vaalbara", "Rodinia", "Cambria", "Cretacea", "Dania", "Chibania", "Ultima"),
        new(LMWorldBundle.Fictional, "Fictional", "Fictional Planets", "Bacchus", "Pontus", "Lethe", "Ragnarok", "Boreas"),
    ];

    public static readonly ImmutableArray<string> BuiltInPlanets = [.. All.SelectMany(bundle => bundle.Worlds)];

    /// <summary>Everything that can be unlocked: the built-in worlds and the generator.</summary>
    public static readonly ImmutableArray<string> AllPlanets = [.. BuiltInPlanets, RandomPlanet];

    private static readonly FrozenDictionary<string, LMWorldBundle> ByPlanet = All
        .SelectMany(bundle => bundle.Worlds, (bundle, world) => (world, bundle.Id))
        .ToFrozenDictionary(pair => pair.world, pair => pair.Id);

    public static LMWorldBundle BundleForPlanet(string planetName) =>
        ByPlanet.GetValueOrDefault(planetName, LMWorldBundle.Count);

    public static bool IsPlanetInBundle(string planetName, LMWorldBundle bundleID) =>
        ByPlanet.TryGetValue(planetName, out var bundle) && bundle == bundleID;

    /// <summary>None outside 0 to 8.</summary>
    public static IReadOnlyList<string>? PlanetsInBundleAtIndex(int index) =>
        index >= 0 && index < All.Length ? All[index].Worlds : null;
}
