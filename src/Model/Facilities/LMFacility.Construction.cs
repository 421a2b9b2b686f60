using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    /// <summary>Starts building in the city, once or several times side by side; all are paid for, or none is begun.</summary>
    /// <param name="hasBoughtPlace">For one more, also where so many people have gone that there are more facilities than places.</param>
    public static Purchase Build(
        LMGame game, LMCity city, LMFacilityType type, int count = 1, Price? agreed = null, bool hasBoughtPlace = false)
    {
        var price = BuildPrice(game, city, type, count);
        var isLesson = count == 1 && Lessons.IsFacility(game, city, type);
        var places = Math.Max(city.FacilitySlotsAvailable(), hasBoughtPlace ? 1 : 0);
        if (!city.IsStanding(game) || places < count) return Purchase.NotPossible;
        if (agreed is { } read && price.IsAbove(read)) return Purchase.PriceChanged;
        if (!isLesson && !price.CanBePaid(game)) return Purchase.TooExpensive;

        for (var i = 0; i < count; i++)
        {
            var facility = new LMFacility(game, city);
            var result = facility.BeginConstructionOfType(game, type, isLesson);
            if (result != Purchase.Done) return result;
            city.Facilities.Add(facility);
            game.ReportDeal("add_new_facility", type, Price.Credits(facility.ConstructionCostSpent));
        }

        game.SaveGame();
        return Purchase.Done;
    }

    public static Price BuildPrice(LMGame game, LMCity city, LMFacilityType type, int count = 1) =>
        Price.Credits(count * (double)BuildPrice(game, type, city.Governor(game)));

    public static float BuildPrice(LMGame game, LMFacilityType type, LMGovernor? governor) =>
        InfoForType(game, type).BuildPrice * (governor?.Modifier(game, GovernorSkill.ConstructionCost) ?? 1);

    /// <summary>In seconds.</summary>
    public static int BuildTime(LMGame game, LMFacilityType type, LMGovernor? governor)
    {
        var pace = game.Difficulty == LMGameDifficulty.Beginner
            ? OVRemoteResources.Instance.GamePlay.BuildTimeBeginner
            : OVRemoteResources.Instance.GamePlay.BuildTime;
        var time = pace * ((float)Leaning(-game.Economy) * InfoForType(game, type).BuildTime);
        return (int)MathF.Round((governor?.Modifier(game, GovernorSkill.ConstructionTime) ?? 1) * time);
    }

    public float BuildPrice(LMGame game) => BuildPrice(game, Planned, Governor(game));
    public int BuildTime(LMGame game) => BuildTime(game, Planned, Governor(game));

    public bool IsBuilding() => ConstructionTimer.IsActive();

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    public Purchase BeginConstructionOfType(LMGame game, LMFacilityType newType, bool isLesson = false)
    {
        var isBuildable = newType is > LMFacilityType.Empty and < LMFacilityType.Count;
        if (!isBuildable || Type != LMFacilityType.Empty || IsBuilding()) return Purchase.NotPossible;

        if (Purse.Shared(game).Charge(BuildPrice(game, newType, Governor(game)), isLesson) is not { } paid) return Purchase.TooExpensive;

        ConstructionType = newType;
        ConstructionCostSpent = (float)paid;
        ConstructionTimer = new TRCountdown(BuildTime(game), () => FinishConstruction(game), inputRepeats: false);
        ConstructionTimer.StartCountdown();

        game.ScheduleLocalNotificationWithID(BuildNotification);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationFacilityChanged);
        return Purchase.Done;
    }

    public void FinishConstruction(LMGame game) => FinishConstructionOfType(game, ConstructionType);

    /// <summary>A facility is finished once, whoever comes first.</summary>
    public void FinishConstructionOfType(LMGame game, LMFacilityType inputType)
    {
        if (inputType <= LMFacilityType.Empty || Type != LMFacilityType.Empty) return;

        Type = inputType;
        Level = LevelMax = 1;
        EndConstruction(game);

        // What stands on a world from the first day is no news.
        if (game.HasStarted && game.Cities.Count > 0) TellOfConstruction(game);
        if (TypeZone() == LMFacilityZone.Population && Type <= LMFacilityType.Habitations3HabDome) Settle(game);
        game.SaveGame();
    }

    public int HurryConstructionCost(LMGame game) => Construction.HurryCost(game);

    /// <summary>Finished at once, for points. What was ready before the answer came costs nothing.</summary>
    public Purchase HurryConstruction(LMGame game, Price? agreed = null)
    {
        if (!IsBuilding()) return Type == LMFacilityType.Empty ? Purchase.NotPossible : Purchase.Done;

        var (price, planned) = (Construction.HurryPrice(game), ConstructionType);
        var answer = price.Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        game.ReportDeal("hurry_facility_construction", planned, price);
        game.TellTogether(() => FinishConstruction(game));
        return Purchase.Done;
    }

    /// <summary>Gives back what isn't spent yet, always to the shared wallet.</summary>
    public void CancelConstruction(LMGame game)
    {
        if (!IsBuilding()) return;

        var refund = Construction.Refund;
        Purse.Shared(game).Add(refund);
        game.ReportRefund("cancel_construction", ConstructionType, refund);
        game.Announce("Construction Canceled",
            StringForKey("The %@ %@ has officially been scrapped. We were able to recover %@ of the construction costs.",
                City(game)?.Name ?? "", NameOf(game, ConstructionType), LMConstants.LMFormatCurrency(refund)),
            "Icon_Outpost");

        EndConstruction(game);
        RemoveFromCity(game);
        game.SaveGame();
    }

    private PaidTimer Construction => new(ConstructionCostSpent, ConstructionTimer);
    private LMFacilityType Planned => Type == LMFacilityType.Empty ? ConstructionType : Type;
    private string BuildNotification => $"Build_{FacilityID}";

    private void EndConstruction(LMGame game)
    {
        ConstructionTimer.StopCountdown();
        ConstructionType = LMFacilityType.Empty;
        game.RemoveLocalNotificationWithID(BuildNotification);
    }

    /// <summary>New homes bring their first people along, even into a ghost town.</summary>
    private void Settle(LMGame game)
    {
        if (City(game) is not { } home) return;

        var wasAbandoned = !IsInhabited(home);
        home.Population += Math.Min(100, Habitations(game, ignoreDisabling: true));
        if (!wasAbandoned || !game.Cities.Contains(home)) return;

        game.Announce("City Online",
            StringForKey("Settlers have re-entered %@ and are currently rebooting the network. Facilities are coming back online "
                + "all over the city, and before long %@ will be fully back up and running.", home.Name, home.Name),
            "Zone_5");
    }

    private void TellOfConstruction(LMGame game)
    {
        game.Announce("Construction Complete",
            StringForKey("The %@ %@ has finished construction.", City(game)?.Name ?? "", Name(game)), Icon);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationFacilityChanged);
        game.Surroundings.Events.LogCustom("Construction Completed", new()
        {
            ["Facility"] = Type.ToString(),
            ["Zone"] = TypeZone().ToString(),
            ["Level"] = 1,
            ["Planet Name"] = game.PlanetName,
            ["Habitability"] = game.HabitabilityDesc(),
            ["Tier"] = $"Tier{TypeTier(game)}",
        });
    }
}
