using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The ways into the world of a limited-time event, and out of it.</summary>
public static class EventDoors
{
    private static AppDelegate App => AppDelegate.Instance;
    private static Surroundings Surroundings => App.Services.Surroundings;

    /// <summary>The event that the player of another game may begin, or goes on with.</summary>
    public static EventDefinition? EventOutside(LMGame game) =>
        game.Surroundings is { EventOnOffer: { } offer, Settings: var settings } && offer.IsOffered(game.Surroundings.Epoch)
            && settings.LoadList(LMConstants.ExpiredLimitedTimeEvents)?.Contains(offer.Id) != true ? offer : null;

    /// <summary>What the open game's event asks for; from another game, the way there.</summary>
    public static void OpenLimitedTimeEvent(this Stage stage)
    {
        if (stage.OpenGame() is not { } game) return;

        if (game is not { IsLTE: true, LimitedTimeEvent: { } running }) Invite(stage, game);
        else if (running.TotalRewardCollected) ShowVictory(stage, running);
        else LimitedTimeEventViewController.Open(stage);
    }

    /// <summary>To the missions; on an event's world, to its next goal.</summary>
    public static void OpenTasks(GameViewController screen)
    {
        if (screen.Planet is not { IsLTE: true, LimitedTimeEvent: { } running } game) screen.OpenPanel("Missions");
        else if (running.IsActive(game.Surroundings.Epoch) && running.GetFirstUncompletedMilestone() is { } next)
            new MilestoneDetails(screen.Stage, game, running).Show(next);
        else screen.Stage.OpenLimitedTimeEvent();
    }

    /// <summary>Once the open game's event is over: asks to collect what is left, or bids farewell.</summary>
    /// <param name="asksToCollect">Not while the player is just doing that.</param>
    public static void TellOfEnd(Stage stage, LMGame game, bool asksToCollect)
    {
        if (game is not { IsLTE: true, LimitedTimeEvent: { } running } || running.IsActive(game.Surroundings.Epoch, logFailureReasons: true)) return;

        if (running.End != EventEnd.RewardsWait)
        {
            Say(stage, running.Host(), "Limited Time Event Over", running.End == EventEnd.NothingEarned
                ? "This event has ended before any of its milestones was reached.\n\nStay tuned for the next event!"
                : "This event has ended, and you have successfully collected all the rewards you earned.\n\nStay tuned for the next event!",
                new PopupButton(StringForKey("Ok"), () =>
                {
                    App.Archive.SaveListEntry(running.LeanplumEventId, LMConstants.ExpiredLimitedTimeEvents);
                    Leave(running);
                }));
        }
        else if (asksToCollect)
        {
            Say(stage, running.Host(), "Limited Time Event Over",
                "This event has ended, but you still have rewards yet to collect!\n\nGrab them now!",
                new PopupButton(StringForKey("Collect Reward"), stage.OpenLimitedTimeEvent));
        }
    }

    /// <summary>After the last reward. It is paid already; who reads this only leaves.</summary>
    internal static void ShowVictory(Stage stage, LMLimitedTimeEvent running) => Say(
        stage, running.Host(), running.Title, running.CompletedDescription, new PopupButton(StringForKey("Ok"), () => Leave(running)));

    private static void Invite(Stage stage, LMGame game)
    {
        if (EventOutside(game) is not { } offer) return;

        var host = EventHost.PictureOf(offer.HostID, (int)offer.World.Faction);
        if (App.Archive.LoadList(LMConstants.CompletedLimitedTimeEvents)?.Contains(offer.Id) == true)
            Show(EventHost.Say(host, offer.Title, offer.CompletedDescription, new PopupButton(StringForKey("Ok"))));
        else if (App.Services.Games.GameOfEvent(offer.Id) is { LimitedTimeEvent: { } begun, GameID: var id })
            Ask(begun.Host(), begun.Title, begun.LoadDescription, "Load Game", () => App.ContinueGame(id));
        else
            Ask(host, offer.Title, offer.Invitation, "Start Event", () => Begin(stage, offer));
    }

    private static void Ask(string host, string title, string text, string yes, Action accepted) =>
        Show(EventHost.Say(host, title, text, new PopupButton(StringForKey(yes), accepted), new PopupButton(StringForKey("Cancel"))));

    private static void Begin(Stage stage, EventDefinition offer)
    {
        App.SetCurrentGame(offer.Begin(Surroundings), savePreviousGame: true);
        App.LastPanel = "";
        stage.Open<GameViewController>();
    }

    /// <summary>Home, to the game that was played last. Nothing is left of the event's world but its money.</summary>
    private static void Leave(LMLimitedTimeEvent running)
    {
        var earned = App.EndEvent(running.ParentGameId);
        App.LoadNextScene(softRefresh: false, savePreviousGame: false);
        if (earned is not null) Show(earned.Notice());
    }

    /// <summary>What has to be answered. It comes behind what the player reads already.</summary>
    private static void Say(Stage stage, string host, string title, string text, PopupButton answer)
    {
        LimitedTimeEventViewController.Close(stage);
        Show(EventHost.Say(host, title, text, answer) with { ClosesBeside = false, Waits = true });
    }

    private static void Show(Popup popup) => Surroundings.Screens.Show(popup);
}
