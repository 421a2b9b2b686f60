namespace Oravine.Core;

/// <summary>The fixed numbers of the game, and how it writes money, people and the premium currency.</summary>
public static partial class LMConstants
{
    public const int LMGameIncrementTimeInterval = 2;
    public const double LMGameIncrementCountPerMin = 30;
    public const int LMCacheVariableRefreshRate = -30;
    public const double LMCurrencyModifier = 1000;
    public const char LMNoBreakSpace = '\u00A0';
    public const int LMStartingFastForwardHours = 3;

    public const int LMHexWidth = 78, LMHexHeight = 90;
    public const int LMHexWidthLarge = 104, LMHexHeightLarge = 120;

    public const double MinMineRadius = 0.15;
    public const double MaxKgPerMine = 1_000_000;
    public const double LMOrbitSolettaPercentPerMinute = 0.1;
    public const double LMConservationCost = 10;
    public const double LMTutorialBracketTag = 27_835_458;
    public const int LMRezozozidTimerInterval = 3600;
    public const int LMTrappistTimerInterval = 1800;
    public const int LMErisTimeInterval = 150, LMErisRandRadius = 45;

    public const int LMFacilityMaximumLevel = 5;
    public const int LMModuleMaximumLevel = 5;
    public const double LMCultureEffectRange = 0.5;

    public const double LMGameBiosphereRatioDivisor = 30_000;
    public const double LMBiomassNaturalGrowthRate = 5e-5;
    public const double LMMinBiomassPercentForFauna = 0.3;
    public const double LMMinSeaLevelPercentForFlora = 0.25;
    public const double LMMinSeaLevelPercentForFauna = 0.5;

    public const double LMPopulationNaturalGrowthRate = 5e-4;
    public const double LMNativePopulationNaturalGrowthRate = 5e-6;
    public const double LMPopulationBiomassConsumptionRate = 5e-7;

    public const double LMVictoryUNSAMinimumPopulation = 500_000_000;
    public const double LMVictoryHorizonMinimumCredits = 1_000_000;
    public const double LMLetheInvestigationBreakthroughThreshold = 0.33;

    public const double LMOrbitSpaceElevatorBaseMoneyBonus = 50;
    public const double LMOrbitSpaceElevatorBasePopulationBonus = 250;
    public const double LMOrbitSpaceElevatorOtherPopulationBonus = 100;

    // Heat in millikelvin, air pressure in pascals, oxygen in parts per million.
    public const int LMToleranceFloraHeatMinimum = 200_000, LMToleranceFloraHeatMaximum = 374_000;
    public const int LMToleranceFaunaHeatMinimum = 237_000, LMToleranceFaunaHeatMaximum = 337_000;
    public const int LMToleranceFloraPressureMinimum = 10_000, LMToleranceFloraPressureMaximum = 190_000;
    public const int LMToleranceFaunaPressureMinimum = 50_000, LMToleranceFaunaPressureMaximum = 150_000;
    public const int LMToleranceFloraOxygenMinimum = 100_000, LMToleranceFloraOxygenMaximum = 320_000;
    public const int LMToleranceFaunaOxygenMinimum = 180_000, LMToleranceFaunaOxygenMaximum = 240_000;

    /// <summary>In megatonnes. The third is taken in single precision, as every saved ratio was.</summary>
    /// <param name="planetSize">1 for tiny to 5 for huge.</param>
    public static double LMGameMaximumBiomass(int planetSize) => (double)(planetSize / 3f) * 900_000;

    public static double LMPlanetSizeModifier(int planetSize) => 3.0 / planetSize;

    public static double LMToleranceFaunaBiomassMinimum(int planetSize) =>
        LMGameMaximumBiomass(planetSize) * LMMinBiomassPercentForFauna;

    /// <summary>1 at the target, falling to 0 at the far end of 0..1.</summary>
    public static double LMRatioAccuracy(double ratio, double target)
    {
        float goal = (float)target, farthest = MathF.Abs(goal - MathF.Round(1 - goal));
        return 1 - MathF.Abs((float)ratio - goal) / farthest;
    }

    /// <param name="x">In thousands, as the game counts its money.</param>
    public static string LMFormatCurrency(double x) => LMCredits(NumberText.Of(InCredits(x)));

    public static string LMFormatCurrencyWithPlus(double x) => LMCredits(NumberText.WithPlus(InCredits(x)));

    /// <summary>A space keeps figure and unit from reading as one word, and no line ends there.</summary>
    /// <param name="figure">As it is shown, or "&amp;value" where it is counted up.</param>
    public static string LMCredits(string figure) => LMLocalization.StringForKey("%@\u00A0Credits", figure);

    /// <summary>Incomes lie a hair beside a half, on either side: without this, the same one would read differently elsewhere.</summary>
    private static double InCredits(double thousands) => Math.Round(thousands * LMCurrencyModifier, 2);

    public static string LMFormatPopulation(double x) => NumberText.Of(x);

    public static string LMFormatLumoraPoints(double x) => LMLocalization.StringForKey("%@ LP", NumberText.Of(x));

    public static string LMFormatLumoraPointsWithPlus(double x) => (x >= 0 ? "+" : "") + LMFormatLumoraPoints(x);

    public static string LMAddPlusIfNecessary(double x, int digits) => NumberText.WithPlus(x, digits);

    /// <summary>Full years: a tick is a day.</summary>
    public static long LMFormatIncrementsToYear(long increments) => increments / 365;
}
