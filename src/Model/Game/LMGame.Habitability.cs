using static Oravine.Core.LMConstants;
using static Oravine.Core.TRConstants;

namespace Oravine.Model;

// What can live on the planet, and when it counts as a paradise.
public sealed partial class LMGame
{
    // A paradise may miss its goal by a twentieth.
    private const float Low = 0.95f, High = 1.05f, Margin = 0.05f;

    public bool CanSupportFlora() =>
        TRIsBetween(LMToleranceFloraHeatMinimum, Heat(), LMToleranceFloraHeatMaximum)
        && TRIsBetween(LMToleranceFloraPressureMinimum, AirPressure, LMToleranceFloraPressureMaximum)
        && TRIsBetween(LMToleranceFloraOxygenMinimum, OxygenContent, LMToleranceFloraOxygenMaximum)
        && SeaLevel() > IdealSeaLevel * LMMinSeaLevelPercentForFlora;

    public bool CanSupportFauna() =>
        IsZoneHabitable(Heat(), LMFacilityZone.Heat)
        && IsZoneHabitable(AirPressure, LMFacilityZone.Pressure)
        && IsZoneHabitable(OxygenContent, LMFacilityZone.Oxygen)
        && (Orbit.HasBuiltSkyFarm
            || SeaLevel() > IdealSeaLevel * LMMinSeaLevelPercentForFauna && BiomassRatio() > LMMinBiomassPercentForFauna);

    /// <param name="value">Biomass counts in megatonnes here.</param>
    public bool IsZoneHabitable(double value, LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => TRIsBetween(LMToleranceFaunaHeatMinimum, value, LMToleranceFaunaHeatMaximum),
        LMFacilityZone.Pressure => TRIsBetween(LMToleranceFaunaPressureMinimum, value, LMToleranceFaunaPressureMaximum),
        LMFacilityZone.Oxygen => TRIsBetween(LMToleranceFaunaOxygenMinimum, value, LMToleranceFaunaOxygenMaximum),
        LMFacilityZone.Water => TRIsBetween(IdealSeaLevel * LMMinSeaLevelPercentForFauna, value, IdealSeaLevel * 1.5),
        LMFacilityZone.Biomass => TRIsBetween(LMToleranceFaunaBiomassMinimum((int)PlanetSize), value, 9_999_999),
        _ => false,
    };

    /// <summary>For every faction but the Sons; a negative value stands for the planet's own.</summary>
    /// <param name="value">Biomass is a share of the most possible here.</param>
    public bool IsZoneParadise(double value, LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => IsParadiseHeatForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Pressure => IsParadisePressureForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Oxygen => IsParadiseOxygenForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Water => IsParadiseWaterForFaction(LMFaction.Gaians, value),
        LMFacilityZone.Biomass => IsParadiseBiomassForFaction(LMFaction.Gaians, value),
        _ => false,
    };

    public bool IsParadiseForFaction(LMFaction faction) =>
        IsParadiseHeatForFaction(faction) && IsParadisePressureForFaction(faction) && IsParadiseOxygenForFaction(faction)
        && IsParadiseWaterForFaction(faction) && IsParadiseBiomassForFaction(faction);

    public bool IsParadiseHeatForFaction(LMFaction faction, double value = -1) =>
        IsParadise(faction, value < 0 ? Heat() : value, IdealHeat, BaseHeatNative);

    public bool IsParadisePressureForFaction(LMFaction faction, double value = -1) =>
        IsParadise(faction, value < 0 ? AirPressure : value, IdealAirPressure, AirPressureNative);

    public bool IsParadiseOxygenForFaction(LMFaction faction, double value = -1) =>
        IsParadise(faction, value < 0 ? OxygenContent : value, IdealOxygen, OxygenContentNative);

    public bool IsParadiseWaterForFaction(LMFaction faction, double value = -1)
    {
        var sea = value < 0 ? SeaLevel() : value;
        return faction == LMFaction.Sons
            ? Math.Abs(sea - BaseSeaLevelNative) <= IdealSeaLevel * Margin
            : TRIsBetween(IdealSeaLevel * Low, sea, IdealSeaLevel * High);
    }

    public bool IsParadiseBiomassForFaction(LMFaction faction, double value = -1) =>
        faction == LMFaction.Sons || (value < 0 ? BiomassRatio() : value) > Low;

    /// <summary>In English, to be looked up.</summary>
    public string HabitabilityDesc()
    {
        var (flora, fauna) = (CanSupportFlora(), CanSupportFauna());
        if (flora && fauna && IsParadiseForFaction(LMFaction.Gaians)) return "Paradise";
        return fauna ? "Habitable" : flora ? "Plantlife" : "Barren";
    }

    private static bool IsParadise(LMFaction faction, double value, float goal, double native) =>
        faction == LMFaction.Sons ? Math.Abs(value - native) <= goal * Margin : TRIsBetween(goal * Low, value, goal * High);
}
