using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// An asteroid on its way, and the missions that may still stop it.
public sealed partial class LMGame
{
    private const int AvertedAchievement = 17;
    private const int ShortestWarning = 6 * 3600, LongestWarning = 12 * 3600;

    public void StartWorldkiller()
    {
        var seconds = Surroundings.Chance.TRRandBetween(ShortestWarning, LongestWarning);
        if (Orbit.HasBuiltShield) seconds = (int)(seconds * 1.5f);

        WorldkillerTimer = new TRCountdown(seconds, WorldkillerImpact, inputRepeats: false);
        WorldkillerTimer.StartCountdown();
    }

    /// <summary>After an absence both countdowns may be over. Then the one that ended first decides.</summary>
    private void RunAsteroid(int ticks)
    {
        TRCountdown[] countdowns = [WorldkillerRescueTimer, WorldkillerTimer];
        foreach (var countdown in countdowns.OrderBy(countdown => countdown.SecondsLeft())) countdown.IncrementWithCount(ticks);
    }

    /// <summary>The mission under way reaches the asteroid. After a failure there may be time for another.</summary>
    /// <param name="completionBlock">Runs once the player has read how it ended.</param>
    public void WorldkillerRescueMission(Action? completionBlock = null)
    {
        WorldkillerRescueTimer.StopCountdown();
        if (Surroundings.Chance.TRRandPercent(WorldkillerRescueChance * 100))
        {
            WorldkillerAvoided(completionBlock);
            return;
        }

        Tell(StringForKey("Mission Failed"),
            StringForKey("Tragedy has struck. The mission we dispatched to stop the incoming asteroid has failed.\n\nOur crews on the ground "
                + "are already scrambling to prepare a second mission, but with every passing second the situation grows more dire."),
            "Icon_Satellites", completionBlock);
    }

    public void WorldkillerAvoided(Action? completionBlock = null)
    {
        this.RewardAchievement(AvertedAchievement);
        Surroundings.Events.LogCustom("Asteroid Averted", new() { ["Seconds Left"] = WorldkillerTimer.SecondsLeft() });
        WorldkillersCompleted++;
        EndWorldkiller();
        Tell(StringForKey("Asteroid Averted"),
            StringForKey("Through quick and decisive action, the expertise of your engineers, and a little bit of luck, the asteroid "
                + "approaching %@ was successfully averted!", LocalizedPlanetName()),
            "Icon_Satellites", completionBlock);
    }

    /// <summary>Before the player is told: the planner closes with it, and what stood there already would close, too.</summary>
    private void EndWorldkiller()
    {
        WorldkillerTimer.StopCountdown();
        WorldkillerRescueTimer.StopCountdown();
        Surroundings.Screens.PostNotification(LMConstants.LMNotificationWorldkillerEnded);
    }

    /// <summary>A popup that waits for the player.</summary>
    private void Tell(string title, string text, string icon, Action? then = null)
    {
        var popup = new Popup(title, text, icon, null, new PopupButton(StringForKey("Ok"), then)) { ClosesBeside = false };
        if (gathered is null) Surroundings.Notices.Show(popup, isTinted: true);
        else gathered.Add(new News(title, text, icon, HasFlare: false, IsTinted: true, Waits: false, City: null, Present.Day) { Strike = popup });
    }
}
