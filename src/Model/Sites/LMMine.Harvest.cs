using Oravine.Core;
using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// What a mine digs up and earns, in kilograms and in thousands of credits.
public sealed partial class LMMine
{
    private const float KilogramsPerDay = 10;

    private Cached harvestReturn;

    /// <summary>A kilogram's price.</summary>
    public static double valueForResource(LMMineResource resource) => resource.Rule() is { } rule
        ? OVRemoteResources.Instance.Mining.Get(rule.ValueKey, rule.Value) / 100f
        : 0;

    /// <summary>What a kilogram dug every day brings each day.</summary>
    public static double priceForResource(LMGame game, LMMineResource resource)
    {
        var boost = game.mineBoostSecondsRemaining >= 1 ? game.mineBoostFactor : 1;
        var help = game.difficulty == LMGameDifficulty.Beginner ? 2 : 1;
        return boost * valueForResource(resource) * help / LMGameIncrementCountPerMin;
    }

    public static double researchPriceforResource(LMMineResource resource) => 2000 * (int)resource;

    /// <summary>The deposit of the richest spot.</summary>
    public static double maxKgPerMine(LMGame game) => game.difficulty == LMGameDifficulty.Beginner ? 3 * MaxKgPerMine : MaxKgPerMine;

    public bool canBeUpgraded() => level < LMModuleMaximumLevel;

    public double upgradePrice() => DailyKilograms(level + 1) * ((int)resourceID + 1);

    /// <summary>Paying is up to the caller.</summary>
    public void upgrade()
    {
        level++;
        clearValueCaches();
    }

    public double demolishPrice() => level * ((int)resourceID + 1);

    /// <summary>In that many days, as long as the deposit lasts.</summary>
    public double harvestAmountForLevelAndIterationCount(int level, long iterationCount) => isDepleted
        ? 0
        : Math.Max(0, Math.Min((float)(DailyKilograms(level) * iterationCount * resourceScarcity), (float)resourceQuantity));

    public double standardHarvestAmountForIterationCount(long iterationCount) =>
        harvestAmountForLevelAndIterationCount(level, iterationCount);

    /// <summary>What so many days like the present one bring, whatever is left in the ground.</summary>
    public double harvestReturnWithCount(LMGame game, long iterationCount)
    {
        var now = game.Surroundings.Clock.Running;
        if (!harvestReturn.IsFresh(now))
        {
            var day = standardHarvestAmountForIterationCount(1) * priceForResource(game, resourceID)
                * (1 + LMCultureEffectRange * game.politics) * (1 - LMCultureEffectRange * game.values);
            harvestReturn.Keep(day, now, seconds: -LMCacheVariableRefreshRate);
        }

        return harvestReturn.Value * iterationCount;
    }

    public void clearValueCaches() => harvestReturn.Forget();

    /// <summary>Digs and sells for so many days.</summary>
    public void incrementWithCount(LMGame game, long iterationCount)
    {
        if (isDepleted) return;

        var harvest = standardHarvestAmountForIterationCount(iterationCount);
        game.changeMoney(harvestReturnWithCount(game, iterationCount));
        resourceQuantity -= harvest;
        if (MathF.Round((float)resourceQuantity) > 0) return;

        isDepleted = true;
        clearValueCaches();
        game.AddNotificationPopup(
            LMLocalization.stringForKey("Mine Depleted"),
            LMLocalization.stringForKey("The %@ mine at %@ has been depleted, and will no longer continue to generate revenue.",
                name(game), outpost(game)?.name ?? ""),
            "Icon_Outpost", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
    }

    private static float DailyKilograms(int level) => (1 + 0.5f * (level - 1)) * KilogramsPerDay;
}
