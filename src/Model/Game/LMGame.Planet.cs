namespace Oravine.Model;

// The planet's own figures, and what follows from them.
public sealed partial class LMGame
{
    /// <summary>In pascals; below, water boils away or freezes, and there is no sea.</summary>
    private const double ThinnestAirOverWater = 600;

    // What most factions wish for.
    private const float IdealHeat = 287_000, IdealAirPressure = 100_000, IdealOxygen = 210_000;

    private Cached seaLevelCache;

    public string LocalizedPlanetName() => Core.LMLocalization.StringForKey(PlanetName);

    /// <summary>As the thermometer shows it: the base heat and what the air adds. Where air was lost, the next tick raises a base heat that lies too low.</summary>
    public double Heat() => Math.Max(0, BaseHeat + NaturalHeatFromPressure());

    public double NaturalHeatFromPressure() => NaturalHeatFromPressure(AirPressure);

    public static double NaturalHeatFromPressure(double inputPressure) => inputPressure * 0.000046 * 1000;

    /// <summary>The share of all water that is liquid: all of it at 300 K, none a hundred degrees colder or hotter.</summary>
    public static double SeaLevelHeatModifier(double heat) =>
        Math.Max(0, (0.5 - Math.Abs((heat - 200_000) / 1000 - 100) / 199) * 2);

    public double SeaLevelHeatModifier() => SeaLevelHeatModifier(Heat());

    public static double SeaLevel(double heat, double inputAirPressure, double inputBaseSeaLevel) =>
        inputAirPressure < ThinnestAirOverWater ? 0 : SeaLevelHeatModifier(heat) * inputBaseSeaLevel;

    public double SeaLevel(bool forceRefresh = false)
    {
        var now = Surroundings.Clock.Running;
        if (!forceRefresh && seaLevelCache.IsFresh(now)) return seaLevelCache.Value;

        // Asked within a step, which may have taken more water than there was.
        return seaLevelCache.Keep(SeaLevel(Heat(), AirPressure, Math.Max(0, BaseSeaLevel)), now);
    }

    public double OceanTotalRatio() => Share(SeaLevel(Heat(), AirPressure, BaseSeaLevel), ElevationRange);

    /// <summary>1 when the sea stands as high as this world wishes.</summary>
    public double OceanIdealRatio()
    {
        var liquid = BaseSeaLevel * SeaLevelHeatModifier();
        return IdealSeaLevel >= 1 ? liquid / IdealSeaLevel : Share(liquid, ElevationRange) + 1;
    }

    /// <summary>The cover of ice, as a share of the height range.</summary>
    public double IceLevel()
    {
        if (Heat() > 300_000 || WorldRules.Of(PlanetName) is { IsIceWorld: true }) return 0;

        var frozen = Share(BaseSeaLevel, ElevationRange);
        if (AirPressure < ThinnestAirOverWater) return frozen;
        return (1 - Math.Max(0, Heat() - 200_000) / 100_000) * frozen;
    }

    /// <summary>How much of the ground has melted; sites lower than this are lost.</summary>
    public double LavaRatio() => Math.Clamp((float)Math.Max(0, Heat() - 1_500_000) / 500_000, 0, 1);

    public double AirPressureRatio() => AirPressure / IdealAirPressure;
    public double CloudLevel() => AirPressureRatio();
    public double OxygenRatio() => OxygenContent / 1_000_000;
    public double OxygenIdealRatio() => OxygenContent / IdealOxygen;
    public double HeatRatio() => Heat() / IdealHeat;

    /// <summary>1 once every facility and every resource is researched.</summary>
    public double ScienceLevel() =>
        (ResearchLog.Count + ResourceLog.Count) / ((int)LMFacilityType.Count - 1f + (int)LMMineResource.Count);

    public bool DeservesWaterWarning() => BaseSeaLevel > IdealSeaLevel * 0.5 && Heat() > 375_000;

    private static double Share(double part, double whole) => whole > 0 ? part / whole : 0;
}
