using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Holds a game still and lets it go on. The time between is never made up.</summary>
public sealed class PauseSwitch(LMGame game)
{
    public bool IsOn => game.Paused;

    /// <summary>Why nothing can be done in a game that stands still; none while it runs.</summary>
    public Popup? Refusal()
    {
        if (!IsOn) return null;
        if (IsLocked) return Locked();

        var ended = game.IsLTE && game.LimitedTimeEvent is { } running && !running.IsActive(game.Surroundings.Epoch) ? running : null;
        return new Popup(
            StringForKey(ended is not null ? "Limited Time Event Over" : "Game Paused"),
            StringForKey(ended?.End switch
            {
                null => "This is not possible while the game is paused. To unpause it, open the planet view with the small planet at the top "
                    + "right, and tap the pause sign at the lower left.",
                EventEnd.RewardsWait => "This is a limited time event game but the event has officially ended, so no more changes can be "
                    + "made.\n\nYou still have rewards to collect, though, so go grab them now!",
                _ => "This is a limited time event game but the event has officially ended, so no more changes can be made.",
            }),
            game.FactionIcon());
    }

    /// <summary>What the switch has to say when it is tapped. None: the game goes on.</summary>
    /// <param name="paused">Called once the player has confirmed.</param>
    public Popup? Toggle(Action? paused = null)
    {
        if (game.PlanetName == "") return null;
        if (!game.PausedBase) return Question(paused);
        if (IsLocked || !game.IsPaused) return Refusal();

        Unpause();
        return null;
    }

    public void Pause() => Set(true);

    /// <summary>Time comes up to now first, while it can't do anything.</summary>
    public void Unpause()
    {
        if (game.IsPaused) game.IncrementResourcesFromLast();
        Set(false);
    }

    private bool IsLocked => game.Surroundings.Fleet.HoldsStill(game);

    private Popup Locked() => new(StringForKey("Reminder"), WorldFleet.StillWorld, game.FactionIcon());

    private Popup Question(Action? paused)
    {
        var running = game.IsLTE ? game.LimitedTimeEvent : null;
        var text = running is not null
            ? StringForKey(
                "Pausing a game will stop all activity, including terraforming and mining efforts, population growth, and random events. A game can "
                + "be unpaused at any time, but effects will not make up for lost time.\n\nNOTE: This will not stop the countdown timer for the "
                + "current limited-time event, %@.\n\nAre you sure you want to pause the game?", StringForKey(running.Title))
            : StringForKey(
                "Pausing a game will stop all activity, including terraforming and mining efforts, population growth, and random events. A game can "
                + "be unpaused at any time, but effects will not make up for lost time.\n\nAre you sure you want to pause the game?");
        return new Popup(StringForKey("Pause Game"), text, running?.Host() ?? game.FactionIcon(), null,
            new PopupButton(StringForKey("Confirm"), () =>
            {
                Pause();
                paused?.Invoke();
            }),
            new PopupButton(StringForKey("Cancel")));
    }

    private void Set(bool isPaused)
    {
        game.Paused = isPaused;
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationGamePaused);
    }
}
