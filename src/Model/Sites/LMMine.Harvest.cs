using Oravine.Core;
using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// What a mine digs up and earns, in kilograms and in thousands of credits.
public sealed partial class LMMine
{
    private const float KilogramsPerDay = 10;

    private Cached harvestReturn;

    /// <summary>A kilogram's price.</summary>
    public static double ValueForResource(LMMineResource resource) => resource.Rule() is { } rule
        ? rule.Value(OVRemoteResources.Instance.Mining) / 100f
        : 0;

    /// <summary>What a kilogram dug every day brings each day.</summary>
    public static double PriceForResource(LMGame game, LMMineResource resource)
    {
        var boost = game.MineBoostSecondsRemaining >= 1 ? game.MineBoostFactor : 1;
        var help = game.Difficulty == LMGameDifficulty.Beginner ? 2 : 1;
        return boost * ValueForResource(resource) * help / LMGameIncrementCountPerMin;
    }

    /// <summary>The same under the people's policies.</summary>
    public static double ValueOf(LMGame game, LMMineResource resource) => PriceForResource(game, resource)
        * (1 + LMCultureEffectRange * game.Politics) * (1 - LMCultureEffectRange * game.Values);

    public static double ResearchPriceforResource(LMMineResource resource) => 2000 * (int)resource;

    /// <summary>The deposit of the richest spot.</summary>
    public static double MaxKgPerMine(LMGame game) => game.Difficulty == LMGameDifficulty.Beginner ? 3 * LMConstants.MaxKgPerMine : LMConstants.MaxKgPerMine;

    public bool CanBeUpgraded() => Level < LMModuleMaximumLevel;

    public double UpgradePrice() => DailyKilograms(Level + 1) * ((int)ResourceID + 1);

    /// <summary>Free of charge.</summary>
    public void RaiseTo(int level)
    {
        Level = Math.Max(Level, level);
        ClearValueCaches();
    }

    /// <summary>Better at once.</summary>
    public Purchase Upgrade(LMGame game, Price? agreed = null)
    {
        var isInVain = IsDepleted && game.HasCompletedTutorial; // a lesson asks for it in any case
        if (!CanBeUpgraded() || isInVain || Outpost(game)?.Modules.Contains(this) != true) return Purchase.NotPossible;

        var price = Price.Credits(UpgradePrice());
        var answer = price.Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        RaiseTo(Level + 1);
        game.ReportDeal("upgrade_mine", ResourceID, price, toLevel: Level);
        game.SaveGame();
        return Purchase.Done;
    }

    public double DemolishPrice() => Level * ((int)ResourceID + 1);

    /// <summary>In that many days, as long as the deposit lasts.</summary>
    public double HarvestAmountForLevelAndIterationCount(int level, long iterationCount) => IsDepleted
        ? 0
        : Math.Max(0, Math.Min((float)(DailyKilograms(level) * iterationCount * ResourceScarcity), (float)ResourceQuantity));

    public double StandardHarvestAmountForIterationCount(long iterationCount) =>
        HarvestAmountForLevelAndIterationCount(Level, iterationCount);

    /// <summary>What so many days like the present one bring, whatever is left in the ground.</summary>
    public double HarvestReturnWithCount(LMGame game, long iterationCount)
    {
        var now = game.Surroundings.Clock.Running;
        if (!harvestReturn.IsFresh(now))
        {
            harvestReturn.Keep(StandardHarvestAmountForIterationCount(1) * ValueOf(game, ResourceID), now, seconds: -LMCacheVariableRefreshRate);
        }

        return harvestReturn.Value * iterationCount;
    }

    public void ClearValueCaches() => harvestReturn.Forget();

    /// <summary>Digs and sells for so many days.</summary>
    public void IncrementWithCount(LMGame game, long iterationCount)
    {
        if (IsDepleted) return;

        var harvest = StandardHarvestAmountForIterationCount(iterationCount);
        game.ChangeMoney(HarvestReturnWithCount(game, iterationCount));
        ResourceQuantity -= harvest;
        if (MathF.Round((float)ResourceQuantity) > 0) return;

        IsDepleted = true;
        ClearValueCaches();
        game.AddNotificationPopup(
            LMLocalization.StringForKey("Mine Depleted"),
            LMLocalization.StringForKey("The %@ mine at %@ has been depleted, and will no longer continue to generate revenue.",
                Name(game), Outpost(game)?.Name ?? ""),
            "Icon_Outpost", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
    }

    private static float DailyKilograms(int level) => (1 + 0.5f * (level - 1)) * KilogramsPerDay;
}
