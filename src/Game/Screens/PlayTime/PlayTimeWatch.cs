using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Lets the player's time run while he has a game open, and tells him of it.</summary>
internal sealed class PlayTimeWatch : Component
{
    /// <summary>A visitor may have left the computer already.</summary>
    private const double SecondsUntilVisitorsGo = 30;

    private LMContentPopup? reminder, farewell;

    private static AppDelegate App => AppDelegate.Instance;

    protected override void OnStep()
    {
        var limits = App.Services.PlayTime;
        limits.Pass();
        if (limits.Notice == PlayTimeNotice.None || Stage.Scenes.IsSwitching) return;

        if (limits.IsOver) SayGoodbye(limits.Notice);
        else if (!WaitingPopups.MustWait(Stage))
        {
            CloseReminder();
            reminder = PlayTimePopups.Show(Stage, limits.Notice, limits.Minutes);
            limits.Told();
        }
    }

    /// <summary>Whatever happens to the screen, it stays until the game closes as by the window's own button.</summary>
    private void SayGoodbye(PlayTimeNotice notice)
    {
        if (farewell is { IsAlive: true }) return;

        CloseReminder();
        App.CurrentGame?.SaveGame();
        farewell = PlayTimePopups.ShowFarewell(Stage, notice, App.Services.Surroundings.Clock.LocalNow.Hour, () => App.Quit());
        if (notice == PlayTimeNotice.VisitorsHourIsOver) farewell.After(SecondsUntilVisitorsGo, () => App.Quit());
    }

    /// <summary>Two of them can't both be in front.</summary>
    private void CloseReminder()
    {
        if (reminder is { IsAlive: true }) reminder.DismissPopupAnimated(animated: false);
    }
}
