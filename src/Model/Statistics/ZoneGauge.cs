using static Oravine.Core.LMConstants;

namespace Oravine.Model;

/// <summary>Where a figure of the planet stands between two limits, and where it is going.</summary>
/// <param name="Change">Per game month.</param>
public sealed record ZoneGauge(LMFacilityZone Zone, double Value, double Change, double Lowest, double Highest)
{
    /// <summary>More is never too much.</summary>
    public bool HasOneSide { get; init; }

    /// <summary>Whether the figure is as good as it can be.</summary>
    public bool IsParadise { get; init; }

    /// <summary>Its limits tell how many plants there have to be for others to feed on, and are drawn as such.</summary>
    public bool IsPlantSupport { get; init; }

    public Reading Reading => new(Value, Lowest, Highest, Change, HasOneSide);

    public static ZoneGauge Of(LMGame game, LMFacilityZone zone, double lowest, double highest) => zone switch
    {
        LMFacilityZone.Heat => new(zone, game.Heat(), game.HeatGrowthStatus(), lowest, highest),
        LMFacilityZone.Pressure => new(zone, game.AirPressure, game.PressureGrowthStatus(), lowest, highest),
        LMFacilityZone.Oxygen => new(zone, game.OxygenContent, game.OxygenGrowthStatus(), lowest, highest),
        LMFacilityZone.Water => new(zone, game.SeaLevel(), Causes.CanGrow(game, FacilityFigure.Water) ? game.WaterGrowthStatus() : 0, lowest, highest),
        _ => new(zone, game.IsUsingBiospheres ? game.BiomassRatioValue() : game.Biomass, game.BiomassGrowthStatus(), lowest, highest)
        {
            HasOneSide = true, IsPlantSupport = game.IsUsingBiospheres,
        },
    };

    /// <summary>What plants and microbes bear.</summary>
    internal static IEnumerable<ZoneGauge> OfPlants(LMGame game) =>
    [
        Of(game, LMFacilityZone.Heat, LMToleranceFloraHeatMinimum, LMToleranceFloraHeatMaximum),
        Of(game, LMFacilityZone.Pressure, LMToleranceFloraPressureMinimum, LMToleranceFloraPressureMaximum),
        Of(game, LMFacilityZone.Oxygen, LMToleranceFloraOxygenMinimum, LMToleranceFloraOxygenMaximum),
        Of(game, LMFacilityZone.Water, 0.25 * game.IdealSeaLevel, 1.75 * game.IdealSeaLevel),
    ];

    /// <summary>What animals and humans bear.</summary>
    internal static IEnumerable<ZoneGauge> OfAnimals(LMGame game)
    {
        var most = LMGameMaximumBiomass((int)game.PlanetSize) / (game.IsUsingBiospheres ? LMGameBiosphereRatioDivisor : 1);
        return
        [
            Of(game, LMFacilityZone.Heat, LMToleranceFaunaHeatMinimum, LMToleranceFaunaHeatMaximum),
            Of(game, LMFacilityZone.Pressure, LMToleranceFaunaPressureMinimum, LMToleranceFaunaPressureMaximum),
            Of(game, LMFacilityZone.Oxygen, LMToleranceFaunaOxygenMinimum, LMToleranceFaunaOxygenMaximum),
            Of(game, LMFacilityZone.Water, 0.5 * game.IdealSeaLevel, 1.5 * game.IdealSeaLevel),
            Of(game, LMFacilityZone.Biomass, LMMinBiomassPercentForFauna * most, most),
        ];
    }
}
