using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Name">In English, to be looked up.</param>
public sealed record MoonRule(string World, string Name, LMPlanetSize Size);

/// <summary>Moons that can be settled, next to the world that the game is about.</summary>
public static class MoonRules
{
    private static readonly ImmutableArray<MoonRule> All =
    [
        new("Mars", "Phobos", LMPlanetSize.Small),
        new("Mars", "Deimos", LMPlanetSize.Tiny),
        new("Earth", "Moon", LMPlanetSize.Normal),
        new("Pluto", "Charon", LMPlanetSize.Small),
        new("Pluto", "Nix", LMPlanetSize.Tiny),
        new("Pluto", "Hydra", LMPlanetSize.Tiny),
        new("Eris", "Dysnomia", LMPlanetSize.Tiny),
        new("Bacchus", "Maenad", LMPlanetSize.Normal),
        new("Ragnarok", "Huginn", LMPlanetSize.Huge),
        new("Ragnarok", "Muninn", LMPlanetSize.Large),
        new("Boreas", "Zephyrus", LMPlanetSize.Small),
        new("Boreas", "Notos", LMPlanetSize.Tiny),
        new("Boreas", "Eurus", LMPlanetSize.Tiny),
        new("Lethe", "Moneta", LMPlanetSize.Normal),
    ];

    /// <summary>Earth has had its moon in every age.</summary>
    public static IEnumerable<MoonRule> Of(string planetName)
    {
        var world = WorldBundles.IsPlanetInBundle(planetName, LMWorldBundle.HistoricalEarths) ? "Earth" : planetName;
        return All.Where(moon => moon.World == world);
    }
}
