using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    public static float LevelModifier(int level) => 1 + 0.5f * (level - 1);
    public static float LevelSpeciesModifier(int level) => level;

    public float LevelModifier() => LevelModifier(Level);
    public float LevelSpeciesModifier() => LevelSpeciesModifier(Level);
    public float NextLevelModifier() => LevelModifier(LevelMax + 1);
    public float NextLevelSpeciesModifier() => LevelSpeciesModifier(LevelMax + 1);

    public bool CanBeUpgraded() =>
        Type != LMFacilityType.Empty && !IsBuilding() && !IsUpgrading() && LevelMax < LMConstants.LMFacilityMaximumLevel;

    public int UpgradePrice(LMGame game) =>
        (int)MathF.Round(Governor(game).Modifier(game, GovernorSkill.UpgradeCost) * (BuildPrice(game) * 0.5f * LevelMax));

    /// <summary>In seconds.</summary>
    public int UpgradeTime(LMGame game)
    {
        var pace = OVRemoteResources.Instance.GamePlay.UpgradeTime;
        return (int)MathF.Round(Governor(game).Modifier(game, GovernorSkill.UpgradeTime) * (pace * BuildTime(game) * LevelMax));
    }

    public bool IsUpgrading() => UpgradeTimer.IsActive();

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    public Purchase BeginUpgrade(LMGame game, Price? agreed = null)
    {
        if (!CanBeUpgraded() || City(game)?.Facilities.Contains(this) != true) return Purchase.NotPossible;

        var price = UpgradePrice(game);
        var answer = Price.Credits(price).Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        UpgradeCostSpent = price;
        UpgradeTimer = new TRCountdown(UpgradeTime(game), () => FinishUpgrade(game), inputRepeats: false);
        UpgradeTimer.StartCountdown();
        game.ScheduleLocalNotificationWithID(UpgradeNotification);
        game.ReportDeal("upgrade_facility", Type, Price.Credits(price), toLevel: LevelMax + 1);
        game.SaveGame();
        return Purchase.Done;
    }

    public void FinishUpgrade(LMGame game)
    {
        EndUpgrade(game);
        if (LevelMax >= LMConstants.LMFacilityMaximumLevel) return;

        ChangeLevelMax(game, LevelMax + 1);
        game.Announce("Upgrade Complete",
            StringForKey("The %@ %@ has finished upgrading to Level %@.", City(game)?.Name ?? "", Name(game), Numeral(LevelMax)), Icon);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationFacilityChanged);
        game.Surroundings.Events.LogCustom("Facility Upgraded", new()
        {
            ["Facility"] = InfoForType(game, Type).Name,
            ["Level"] = Level,
            ["Planet Name"] = game.PlanetName,
            ["Tier"] = $"Tier {TypeTier(game)}",
        });
    }

    public int HurryUpgradeCost(LMGame game) => Upgrade.HurryCost(game);

    public Purchase HurryUpgrade(LMGame game, Price? agreed = null)
    {
        if (!IsUpgrading()) return Purchase.Done;

        var price = Upgrade.HurryPrice(game);
        var answer = price.Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        game.ReportDeal("hurry_facility_upgrade", Type, price, toLevel: LevelMax + 1);
        FinishUpgrade(game);
        game.SaveGame();
        return Purchase.Done;
    }

    public void CancelUpgrade(LMGame game)
    {
        if (!IsUpgrading()) return;

        var refund = Upgrade.Refund;
        Purse.Shared(game).Add(refund);
        game.ReportRefund("cancel_upgrade", Type, refund);
        game.Announce("Upgrade Canceled",
            StringForKey("The %@ %@ has canceled its upgrade to Level %@. We were able to recover %@ of the upgrade costs.",
                City(game)?.Name ?? "", Name(game), Numeral(LevelMax + 1), LMConstants.LMFormatCurrency(refund)),
            Icon);

        EndUpgrade(game);
        game.SaveGame();
    }

    /// <summary>Below the first level nothing is left of the facility. One that ran at full power goes on doing so.</summary>
    public void ChangeLevelMax(LMGame game, int newLevelMax)
    {
        if (newLevelMax < 1)
        {
            RemoveFromCity(game);
            return;
        }

        Level = Level == LevelMax ? newLevelMax : Math.Min(Level, newLevelMax);
        LevelMax = newLevelMax;
    }

    private PaidTimer Upgrade => new(UpgradeCostSpent, UpgradeTimer);
    private string UpgradeNotification => $"Upgrade_{FacilityID}";

    private void EndUpgrade(LMGame game)
    {
        UpgradeTimer.StopCountdown();
        game.RemoveLocalNotificationWithID(UpgradeNotification);
    }
}
