using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    public static float LevelModifier(int level) => 1 + 0.5f * (level - 1);
    public static float LevelSpeciesModifier(int level) => level;

    public float levelModifier() => LevelModifier(level);
    public float levelSpeciesModifier() => LevelSpeciesModifier(level);
    public float nextLevelModifier() => LevelModifier(levelMax + 1);
    public float nextLevelSpeciesModifier() => LevelSpeciesModifier(levelMax + 1);

    public bool canBeUpgraded() =>
        type != LMFacilityType.Empty && !isBuilding() && !isUpgrading() && levelMax < LMConstants.LMFacilityMaximumLevel;

    public int upgradePrice(LMGame game) =>
        (int)MathF.Round(Governor(game).Modifier(game, GovernorSkill.UpgradeCost) * (buildPrice(game) * 0.5f * levelMax));

    /// <summary>In seconds.</summary>
    public int upgradeTime(LMGame game)
    {
        var pace = OVRemoteResources.Instance.GamePlay.Get("upgrade_time", 0.5f);
        return (int)MathF.Round(Governor(game).Modifier(game, GovernorSkill.UpgradeTime) * (pace * buildTime(game) * levelMax));
    }

    public bool isUpgrading() => upgradeTimer.isActive();

    /// <summary>Pays and begins, or changes nothing and says why. Saving is up to the caller.</summary>
    public Purchase beginUpgrade(LMGame game)
    {
        if (!canBeUpgraded()) return Purchase.NotPossible;

        var price = upgradePrice(game);
        if (!Purse.Shared(game).Charge(price)) return Purchase.TooExpensive;

        upgradeCostSpent = price;
        upgradeTimer = new TRCountdown(upgradeTime(game), () => finishUpgrade(game), inputRepeats: false);
        upgradeTimer.startCountdown();
        game.ScheduleLocalNotificationWithID(UpgradeNotification);
        return Purchase.Done;
    }

    public void finishUpgrade(LMGame game)
    {
        EndUpgrade(game);
        if (levelMax >= LMConstants.LMFacilityMaximumLevel) return;

        changeLevelMax(game, levelMax + 1);
        game.Announce("Upgrade Complete",
            stringForKey("The %@ %@ has finished upgrading to Level %@.", city(game)?.name ?? "", name(game), Numeral(levelMax)), Icon);
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationFacilityChanged);
        game.Surroundings.Events.LogCustom("Facility Upgraded", new()
        {
            ["Facility"] = infoForType(game, type).Name,
            ["Level"] = level,
            ["Planet Name"] = game.planetName,
            ["Tier"] = $"Tier {typeTier(game)}",
        });
    }

    public int hurryUpgradeCost(LMGame game) => Upgrade.HurryCost(game);

    public bool canHurryUpgrade(LMGame game) => isUpgrading() && Upgrade.CanHurry(game);

    public void hurryUpgrade(LMGame game)
    {
        if (isUpgrading() && Upgrade.PayToHurry(game)) finishUpgrade(game);
    }

    public void cancelUpgrade(LMGame game)
    {
        if (!isUpgrading()) return;

        var refund = Upgrade.Refund;
        Purse.Shared(game).Refund(refund);
        game.ReportRefund("cancel_upgrade", type, refund);
        game.Announce("Upgrade Canceled",
            stringForKey("The %@ %@ has canceled its upgrade to Level %@. We were able to recover %@ of the upgrade costs.",
                city(game)?.name ?? "", name(game), Numeral(levelMax + 1), LMConstants.LMFormatCurrency(refund)),
            Icon);

        EndUpgrade(game);
        game.saveGame();
    }

    /// <summary>Below the first level nothing is left of the facility. One that ran at full power goes on doing so.</summary>
    public void changeLevelMax(LMGame game, int newLevelMax)
    {
        if (newLevelMax < 1)
        {
            RemoveFromCity(game);
            return;
        }

        level = level == levelMax ? newLevelMax : Math.Min(level, newLevelMax);
        levelMax = newLevelMax;
    }

    private PaidTimer Upgrade => new(upgradeCostSpent, upgradeTimer);
    private string UpgradeNotification => $"Upgrade_{facilityID}";

    private void EndUpgrade(LMGame game)
    {
        upgradeTimer.stopCountdown();
        game.RemoveLocalNotificationWithID(UpgradeNotification);
    }
}
