namespace Oravine.Model;

// The planet's own figures, and what follows from them.
public sealed partial class LMGame
{
    /// <summary>In pascals; below, water boils away or freezes, and there is no sea.</summary>
    private const double ThinnestAirOverWater = 600;

    // What most factions wish for.
    private const float IdealHeat = 287_000, IdealAirPressure = 100_000, IdealOxygen = 210_000;

    private Cached seaLevelCache;

    public string localizedPlanetName() => Core.LMLocalization.stringForKey(planetName);

    /// <summary>As the thermometer shows it: the base heat and what the air adds.</summary>
    public double heat() => baseHeat + naturalHeatFromPressure();

    public double naturalHeatFromPressure() => naturalHeatFromPressure(airPressure);

    public static double naturalHeatFromPressure(double inputPressure) => inputPressure * 0.000046 * 1000;

    /// <summary>The share of all water that is liquid: all of it at 300 K, none a hundred degrees colder or hotter.</summary>
    public static double seaLevelHeatModifier(double heat) =>
        Math.Max(0, (0.5 - Math.Abs((heat - 200_000) / 1000 - 100) / 199) * 2);

    public double seaLevelHeatModifier() => seaLevelHeatModifier(heat());

    public static double seaLevel(double heat, double inputAirPressure, double inputBaseSeaLevel) =>
        inputAirPressure < ThinnestAirOverWater ? 0 : seaLevelHeatModifier(heat) * inputBaseSeaLevel;

    public double seaLevel(bool forceRefresh = false)
    {
        var now = Surroundings.Clock.Running;
        if (!forceRefresh && seaLevelCache.IsFresh(now)) return seaLevelCache.Value;

        return seaLevelCache.Keep(seaLevel(heat(), airPressure, baseSeaLevel), now);
    }

    public double oceanTotalRatio() => Share(seaLevel(heat(), airPressure, baseSeaLevel), elevationRange);

    /// <summary>1 when the sea stands as high as this world wishes.</summary>
    public double oceanIdealRatio()
    {
        var liquid = baseSeaLevel * seaLevelHeatModifier();
        return idealSeaLevel >= 1 ? liquid / idealSeaLevel : Share(liquid, elevationRange) + 1;
    }

    /// <summary>The cover of ice, as a share of the height range.</summary>
    public double iceLevel()
    {
        if (heat() > 300_000 || WorldRules.Of(planetName) is { IsIceWorld: true }) return 0;

        var frozen = Share(baseSeaLevel, elevationRange);
        if (airPressure < ThinnestAirOverWater) return frozen;
        return (1 - Math.Max(0, heat() - 200_000) / 100_000) * frozen;
    }

    /// <summary>How much of the ground has melted; sites lower than this are lost.</summary>
    public double lavaRatio() => Math.Clamp((float)Math.Max(0, heat() - 1_500_000) / 500_000, 0, 1);

    public double airPressureRatio() => airPressure / IdealAirPressure;
    public double cloudLevel() => airPressureRatio();
    public double oxygenRatio() => oxygenContent / 1_000_000;
    public double oxygenIdealRatio() => oxygenContent / IdealOxygen;
    public double heatRatio() => heat() / IdealHeat;

    /// <summary>1 once every facility and every resource is researched.</summary>
    public double scienceLevel() =>
        (researchLog.Count + resourceLog.Count) / ((int)LMFacilityType.Count - 1f + (int)LMMineResource.Count);

    public bool deservesWaterWarning() => baseSeaLevel > idealSeaLevel * 0.5 && heat() > 375_000;

    private static double Share(double part, double whole) => whole > 0 ? part / whole : 0;
}
