using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="X">Of the map's width from its left edge; <paramref name="Y"/> of its height from the top.</param>
/// <param name="Elevation">Of the world's height range.</param>
public sealed record StartingCity(
    string Name, double X, double Y, double Population = 0, double Elevation = 0, StartingEffect? Effect = null);

/// <summary>Cities that stand before the player arrives.</summary>
public static class StartingCities
{
    /// <summary>Named in the player's language.</summary>
    public static readonly ImmutableArray<StartingCity> Earth =
    [
        new("Northern Africa", 0.539785, 0.382796, 541_257_000, 0.6468921569),
        new("Southern Africa", 0.570968, 0.597849, 569_377_000, 0.6821862745, new("Plague Outbreak", ("population", -1000))),
        new("Central America", 0.222581, 0.374194, 209_904_000, 0.7135588235),
        new("North America", 0.236559, 0.294624, 355_361_000, 0.6429705882, new("North American Forest", ("biomass", 500))),
        new("South America", 0.341935, 0.569892, 406_740_000, 0.6508137255, new("Amazon Rainforest", ("biomass", 750))),
        new("Central Asia", 0.716129, 0.219355, 64_370_000, 0.6351274510, new("Siberian Forest", ("biomass", 1000))),
        new("Eastern Asia", 0.818280, 0.329032, 1_620_807_000, 0.6342058824),
        new("Southern Asia", 0.720430, 0.387097, 2_367_839_000, 0.6468921569),
        new("Middle East", 0.619355, 0.313978, 245_707_000, 0.6508137255),
        new("Eastern Europe", 0.607527, 0.206452, 449_989_000, 0.6351274510),
        new("Western Europe", 0.507527, 0.243011, 292_464_000, 0.6429705882),
        new("Oceania", 0.910753, 0.668817, 38_304_000, 0.6547352941),
    ];

    /// <summary>Their people died of the plague. The names are the same in every language.</summary>
    public static readonly ImmutableArray<StartingCity> Lethe =
    [
        new("Corwick", 0.427957, 0.339785),
        new("New Mumbai", 0.436559, 0.610753),
        new("Delmaine", 0.560215, 0.847312),
        new("Tessal", 0.188172, 0.548387),
        new("Apollo", 0.878495, 0.886022),
        new("Quenby", 0.772043, 0.210753),
        new("Neo Tokyo", 0.627957, 0.350538),
        new("Metropolis", 0.094624, 0.096774),
        new("Halvane", 0.270968, 0.886022),
    ];
}
