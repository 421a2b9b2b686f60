using static Oravine.Core.LMConstants;
using static Oravine.Core.TRConstants;

namespace Oravine.Model;

// What can live on the planet, and when it counts as a paradise.
public sealed partial class LMGame
{
    // A paradise may miss its goal by a twentieth.
    private const float Low = 0.95f, High = 1.05f, Margin = 0.05f;

    public bool canSupportFlora() =>
        TRIsBetween(LMToleranceFloraHeatMinimum, heat(), LMToleranceFloraHeatMaximum)
        && TRIsBetween(LMToleranceFloraPressureMinimum, airPressure, LMToleranceFloraPressureMaximum)
        && TRIsBetween(LMToleranceFloraOxygenMinimum, oxygenContent, LMToleranceFloraOxygenMaximum)
        && seaLevel() > idealSeaLevel * LMMinSeaLevelPercentForFlora;

    public bool canSupportFauna() =>
        isZoneHabitable(heat(), LMFacilityZone.Heat)
        && isZoneHabitable(airPressure, LMFacilityZone.Pressure)
        && isZoneHabitable(oxygenContent, LMFacilityZone.Oxygen)
        && (orbit.hasBuiltSkyFarm
            || seaLevel() > idealSeaLevel * LMMinSeaLevelPercentForFauna && biomassRatio() > LMMinBiomassPercentForFauna);

    /// <param name="value">Biomass counts in megatonnes here.</param>
    public bool isZoneHabitable(double value, LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => TRIsBetween(LMToleranceFaunaHeatMinimum, value, LMToleranceFaunaHeatMaximum),
        LMFacilityZone.Pressure => TRIsBetween(LMToleranceFaunaPressureMinimum, value, LMToleranceFaunaPressureMaximum),
        LMFacilityZone.Oxygen => TRIsBetween(LMToleranceFaunaOxygenMinimum, value, LMToleranceFaunaOxygenMaximum),
        LMFacilityZone.Water => TRIsBetween(idealSeaLevel * LMMinSeaLevelPercentForFauna, value, idealSeaLevel * 1.5),
        LMFacilityZone.Biomass => TRIsBetween(LMToleranceFaunaBiomassMinimum((int)planetSize), value, 9_999_999),
        _ => false,
    };

    /// <summary>For every faction but the Sons; a negative value stands for the planet's own.</summary>
    /// <param name="value">Biomass is a share of the most possible here.</param>
    public bool isZoneParadise(double value, LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => isParadiseHeatForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Pressure => isParadisePressureForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Oxygen => isParadiseOxygenForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Water => isParadiseWaterForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Biomass => isParadiseBiomassForFaction(LMFaction.Gaians, value),
        _ => false,
    };

    public bool isParadiseForFaction(LMFaction faction) =>
        isParadiseHeatForFaction(faction) && isParadisePressureForFaction(faction) && isParadiseOxygenForFaction(faction)
        && isParadiseWaterForFaction(faction) && isParadiseBiomassForFaction(faction);

    public bool isParadiseHeatForFaction(LMFaction faction, double value = -1) =>
        IsParadise(faction, value < 0 ? heat() : value, IdealHeat, baseHeatNative);

    public bool isParadisePressureForFaction(LMFaction faction, double value = -1) =>
        IsParadise(faction, value < 0 ? airPressure : value, IdealAirPressure, airPressureNative);

    public bool isParadiseOxygenForFaction(LMFaction faction, double value = -1) =>
        IsParadise(faction, value < 0 ? oxygenContent : value, IdealOxygen, oxygenContentNative);

    public bool isParadiseWaterForFaction(LMFaction faction, double value = -1)
    {
        var sea = value < 0 ? seaLevel() : value;
        return faction == LMFaction.Sons
            ? Math.Abs(sea - baseSeaLevelNative) <= idealSeaLevel * Margin
            : TRIsBetween(idealSeaLevel * Low, sea, idealSeaLevel * High);
    }

    public bool isParadiseBiomassForFaction(LMFaction faction, double value = -1) =>
        faction == LMFaction.Sons || (value < 0 ? biomassRatio() : value) > Low;

    /// <summary>In English, to be looked up.</summary>
    public string habitabilityDesc()
    {
        var (flora, fauna) = (canSupportFlora(), canSupportFauna());
        if (flora && fauna && isParadiseForFaction(LMFaction.Gaians)) return "Paradise";
        return fauna ? "Habitable" : flora ? "Plantlife" : "Barren";
    }

    private static bool IsParadise(LMFaction faction, double value, float goal, double native) =>
        faction == LMFaction.Sons ? Math.Abs(value - native) <= goal * Margin : TRIsBetween(goal * Low, value, goal * High);
}
