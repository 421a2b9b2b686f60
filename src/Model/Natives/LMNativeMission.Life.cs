using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// A mission is paid for when it begins, and ends once: by itself, hurried, called off, or with its village.
public sealed partial class LMNativeMission
{
    public Price Price => Price.Credits(Cost);

    /// <summary>Pays and sets out, or changes nothing and says why.</summary>
    /// <param name="agreed">What the player has read, if he was asked.</param>
    public Purchase BeginMission(LMGame game, Price? agreed = null)
    {
        if (game.Paused || Village(game) is not { CurrentMission: null } village || !CanStillBegin(game, village)) return Purchase.NotPossible;

        var result = Price.Pay(game, agreed);
        if (result != Purchase.Done) return result;

        MissionTimer = new TRCountdown(Duration, () => FinishMission(game), inputRepeats: false);
        MissionTimer.StartCountdown();
        village.CurrentMission = this;
        game.ScheduleLocalNotificationWithID(Reminder);
        TellScreens(game);
        game.SaveGame();
        return Purchase.Done;
    }

    /// <summary>In points.</summary>
    public int HurryMissionCost(LMGame game) => Work.HurryCost(game);

    public bool CanHurryMission(LMGame game) => IsUnderWay(game) && Work.CanHurry(game);

    /// <summary>Pays and ends it at once, or changes nothing and says why.</summary>
    public Purchase HurryMission(LMGame game, Price? agreed = null)
    {
        if (game.Paused || !IsUnderWay(game)) return Purchase.NotPossible;

        var price = Price.Points(HurryMissionCost(game));
        var result = price.Pay(game, agreed);
        if (result != Purchase.Done) return result;

        game.ReportDeal("hurry_natives_mission", item: null, price);
        game.TellTogether(() => FinishMission(game));
        game.SaveGame();
        return Purchase.Done;
    }

    /// <summary>Gives back what isn't spent yet.</summary>
    public Purchase CancelMission(LMGame game)
    {
        if (game.Paused || !IsUnderWay(game)) return Purchase.NotPossible;

        game.Surroundings.Notices.Show(new Popup(StringForKey("Mission Canceled"), Recall(game), MissionIcon), isTinted: true);
        game.SaveGame();
        return Purchase.Done;
    }

    /// <summary>Its village is lost. The news of that is enough for a popup.</summary>
    internal void GiveUp(LMGame game) => game.AddNotificationPopup(
        StringForKey("Mission Canceled"), Recall(game), MissionIcon, shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: false);

    /// <summary>Where it should have led nobody lives any more: another village must do, if there is one.</summary>
    internal void LeadElsewhere(LMGame game, LMVillage lost)
    {
        if (TargetVillageID != lost.SiteID) return;

        var other = game.Natives.Villages.FindAll(village => village.SiteID != VillageID).RandomObject(game.Surroundings.Chance);
        if (other is null) GiveUp(game);
        else TargetVillageID = other.SiteID;
    }

    internal void Attach(LMGame game) => MissionTimer.TargetAction = () => FinishMission(game);

    public bool IsUnderWay(LMGame game) => Village(game)?.CurrentMission == this;

    /// <summary>Also one that is lost.</summary>
    private LMVillage? Village(LMGame game) => game.Natives.VillageForID(VillageID);

    private PaidTimer Work => new(Cost, MissionTimer);
    internal string Reminder => $"NativeMission_{MissionID}";

    /// <summary>The world lives on while the player reads what is on offer.</summary>
    private bool CanStillBegin(LMGame game, LMVillage village) =>
        !IsComplete && !village.Missions.Exists(over => over.MissionID == MissionID) && village.Refusal(game) is null
        && Rule is { } rule && rule.IsOfferedTo(new NativeOutlook(game, village))
        && (TargetVillageID == "" || game.Natives.Villages.Exists(other => other.SiteID == TargetVillageID));

    private void FinishMission(LMGame game)
    {
        if (Village(game) is not { } village || village.CurrentMission != this) return;

        End(game, village);
        IsComplete = true;
        DidSucceed = game.Surroundings.Chance.TRRandPercent(ChanceOfSuccess);
        game.AddNotificationPopup(LocalizedTitle, FullDescription(game, shouldIncludeDescription: false), MissionIcon,
            shouldShowFlare: true, shouldTintIcon: true, shouldShowPopup: true); // before what comes of it

        if (village.HasBeenContacted || Type == NativeMissionType.Stealth && DidSucceed) village.HasBeenScouted = true;
        else village.FirstContact(game);

        village.Missions.Add(this);
        if (DidSucceed) Succeed(game, village);
        else Fail(game, village);

        game.Surroundings.Events.LogCustom("NATIVES: Mission Complete",
            new() { ["Result"] = DidSucceed ? "Success" : "Failure", ["Type"] = $"{Type}" });
        TellScreens(game);
    }

    /// <summary>Ends it without a result, and says what came back.</summary>
    private string Recall(LMGame game)
    {
        var village = Village(game)!;
        var refund = Work.Refund;
        Purse.Shared(game).Add(refund);
        End(game, village);
        TellScreens(game);
        return StringForKey("Your mission in %@ has been cancelled. We were able to recover %@ of the mission costs.",
            village.Name, LMConstants.LMFormatCurrency(refund));
    }

    private void End(LMGame game, LMVillage village)
    {
        MissionTimer.StopCountdown();
        village.CurrentMission = null;
        game.RemoveLocalNotificationWithID(Reminder);
    }

    private static void TellScreens(LMGame game) =>
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationNativesMissionChanged);
}
