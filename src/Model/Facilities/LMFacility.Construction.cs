using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    /// <summary>Starts building in the city, once or several times side by side; all are paid for, or none is begun.</summary>
    public static Purchase Build(LMGame game, LMCity city, LMFacilityType type, int count = 1)
    {
        var governor = LMGovernor.GovernorForType(game, city.governorID);
        if (!Purse.ForConstruction(game).CanPay(count * (double)BuildPrice(game, type, governor))) return Purchase.TooExpensive;

        for (var i = 0; i < count; i++)
        {
            var facility = new LMFacility(game, city);
            var result = facility.beginConstructionOfType(game, type);
            if (result != Purchase.Done) return result;
            city.facilities.Add(facility);
        }

        game.saveGame();
        return Purchase.Done;
    }

    public static float BuildPrice(LMGame game, LMFacilityType type, LMGovernor? governor) =>
        infoForType(game, type).BuildPrice * (governor?.Modifier(game, GovernorSkill.ConstructionCost) ?? 1);

    /// <summary>In seconds.</summary>
    public static int BuildTime(LMGame game, LMFacilityType type, LMGovernor? governor)
    {
        var pace = game.difficulty == LMGameDifficulty.Beginner
            ? OVRemoteResources.Instance.GamePlay.Get("build_time_beginner", 0.25f)
            : OVRemoteResources.Instance.GamePlay.Get("build_time", 1f);
        var time = pace * ((float)Leaning(-game.economy) * infoForType(game, type).BuildTime);
        return (int)MathF.Round((governor?.Modifier(game, GovernorSkill.ConstructionTime) ?? 1) * time);
    }

    public float buildPrice(LMGame game) => BuildPrice(game, Planned, Governor(game));
    public int buildTime(LMGame game) => BuildTime(game, Planned, Governor(game));

    public bool isBuilding() => constructionTimer.isActive();

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    public Purchase beginConstructionOfType(LMGame game, LMFacilityType newType)
    {
        var isBuildable = newType is > LMFacilityType.Empty and < LMFacilityType.Count;
        if (!isBuildable || type != LMFacilityType.Empty || isBuilding()) return Purchase.NotPossible;

        var price = BuildPrice(game, newType, Governor(game));
        if (!Purse.ForConstruction(game).Charge(price)) return Purchase.TooExpensive;

        constructionType = newType;
        constructionCostSpent = price;
        constructionTimer = new TRCountdown(buildTime(game), () => finishConstruction(game), inputRepeats: false);
        constructionTimer.startCountdown();

        game.ScheduleLocalNotificationWithID(BuildNotification);
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationFacilityChanged);
        return Purchase.Done;
    }

    public void finishConstruction(LMGame game) => finishConstructionOfType(game, constructionType);

    /// <summary>A facility is finished once, whoever comes first.</summary>
    public void finishConstructionOfType(LMGame game, LMFacilityType inputType)
    {
        if (inputType <= LMFacilityType.Empty || type != LMFacilityType.Empty) return;

        type = inputType;
        level = levelMax = 1;
        EndConstruction(game);
        if (typeZone() == LMFacilityZone.Population && type <= LMFacilityType.Habitations3HabDome) Settle(game);

        // What stands on a world from the first day is no news.
        if (game.hasStarted && game.cities.Count > 0) TellOfConstruction(game);
        game.saveGame();
    }

    public int hurryConstructionCost(LMGame game) => Construction.HurryCost(game);

    public bool canHurryConstruction(LMGame game) => isBuilding() && Construction.CanHurry(game);

    public void hurryConstruction(LMGame game)
    {
        if (isBuilding() && Construction.PayToHurry(game)) finishConstruction(game);
    }

    /// <summary>Gives back what isn't spent yet, always to the shared wallet.</summary>
    public void cancelConstruction(LMGame game)
    {
        if (!isBuilding()) return;

        var refund = Construction.Refund;
        Purse.Shared(game).Refund(refund);
        game.ReportRefund("cancel_construction", constructionType, refund);
        game.Announce("Construction Canceled",
            stringForKey("The %@ %@ has officially been scrapped. We were able to recover %@ of the construction costs.",
                city(game)?.name ?? "", NameOf(game, constructionType), LMConstants.LMFormatCurrency(refund)),
            "Icon_Outpost");

        EndConstruction(game);
        RemoveFromCity(game);
        game.saveGame();
    }

    private PaidTimer Construction => new(constructionCostSpent, constructionTimer);
    private LMFacilityType Planned => type == LMFacilityType.Empty ? constructionType : type;
    private string BuildNotification => $"Build_{facilityID}";

    private void EndConstruction(LMGame game)
    {
        constructionTimer.stopCountdown();
        constructionType = LMFacilityType.Empty;
        game.RemoveLocalNotificationWithID(BuildNotification);
    }

    /// <summary>New homes bring their first people along, even into a ghost town.</summary>
    private void Settle(LMGame game)
    {
        if (city(game) is not { } home) return;

        var wasAbandoned = !IsInhabited(home);
        home.population += Math.Min(100, habitations(game, ignoreDisabling: true));
        if (!wasAbandoned || !game.cities.Contains(home)) return;

        game.Announce("City Online",
            stringForKey("Settlers have re-entered %@ and are currently rebooting the network. Facilities are coming back online "
                + "all over the city, and before long %@ will be fully back up and running.", home.name, home.name),
            "Zone_5");
    }

    private void TellOfConstruction(LMGame game)
    {
        game.Announce("Construction Complete",
            stringForKey("The %@ %@ has finished construction.", city(game)?.name ?? "", name(game)), Icon);
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationFacilityChanged);
        game.Surroundings.Events.LogCustom("Construction Completed", new()
        {
            ["Facility"] = type.ToString(),
            ["Zone"] = typeZone().ToString(),
            ["Level"] = 1,
            ["Planet Name"] = game.planetName,
            ["Habitability"] = game.habitabilityDesc(),
            ["Tier"] = $"Tier{typeTier(game)}",
        });
    }
}
