using System.Collections.Immutable;
using static Oravine.Model.LMWorldBundle;

namespace Oravine.Model;

/// <summary>A star or a giant with its worlds, as the player finds it in the list of galaxies.</summary>
/// <param name="Centre">The giant in its middle; none where that is a star.</param>
/// <param name="Price">In points, once.</param>
/// <param name="Bonus">In percent of what its worlds send home, once all of them are won.</param>
public sealed record GalaxyRule(
    LMWorldBundle Id, string Title, string Subtitle, string Picture, string? Centre, int Price, int Bonus)
{
    public ImmutableArray<string> Worlds => WorldBundles.All[(int)Id].Worlds;
}

public static class GalaxyRules
{
    public static readonly ImmutableArray<GalaxyRule> All =
    [
        new(Terrestrial, "TERRESTRIAL PLANETS", "the first four planets of our solar system, plus the moon", "Bundle_Terrestrial", null, 0, 30),
        new(Jupiter, "MOONS OF JUPITER", "four great moons of fire and ice", "Bundle_Jupiter", "Jupiter", 100, 40),
        new(Saturn, "MOONS OF SATURN", "five moons named for the titans of greek mythology", "Bundle_Saturn", "Saturn", 200, 50),
        new(Uranus, "MOONS OF URANUS", "five moons named for characters of classical english literature", "Bundle_Uranus", "Uranus", 250, 60),
        new(Neptune, "MOON OF NEPTUNE", "the main moon of neptune named for one of the gods of the sea", "Bundle_Neptune", "Neptune", 300, 70),
        new(Dwarf, "DWARF PLANETS", "six dwarf planets from throughout the solar system", "Bundle_Dwarf", null, 500, 80),
        new(Trappist, "TRAPPIST-1", "a seven-world story campaign based on the real TRAPPIST-1 system", "Bundle_Trappist", null, 800, 90),
        new(HistoricalEarths, "VOZUDIVARE RUZUZA", "explore the cradle of humanity at seven different eras in its history",
            "Bundle_HistoricalEarths", null, 1000, 100),
        new(Fictional, "FICTIONAL PLANETS", "five worlds designed to show off various aspects of gameplay", "Bundle_Fictional", null, 5000, 150),
    ];

    /// <summary>None for worlds that chance has made.</summary>
    public static GalaxyRule? OfWorld(string planetName) => WorldBundles.BundleForPlanet(planetName).Rule();

    public static GalaxyRule? Rule(this LMWorldBundle galaxy) => galaxy is >= 0 and < Count ? All[(int)galaxy] : null;
}
