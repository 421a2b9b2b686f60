using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>For an absence as a whole: whatever its length, they stir once.</summary>
    private void RunArtifacts(int ticks)
    {
        TrappistTimer.IncrementWithCount(ticks);
        RezozozidTimer.IncrementWithCount(ticks);
    }

    private void RunCountdowns(int ticks)
    {
        RunAsteroid(ticks);
        Orbit.ConstructSpaceElevator.IncrementWithCount(ticks);
        Orbit.ConstructSoletta.IncrementWithCount(ticks);
        Orbit.ConstructSkyFarm.IncrementWithCount(ticks);
        Orbit.ConstructAcademy.IncrementWithCount(ticks);
        Orbit.ConstructSurveyor.IncrementWithCount(ticks);
        Orbit.ConstructShield.IncrementWithCount(ticks);
    }

    private void BindCountdowns()
    {
        WorldkillerTimer.TargetAction = WorldkillerImpact;
        WorldkillerRescueTimer.TargetAction = () => WorldkillerRescueMission();
        TrappistTimer.TargetAction = TrappistEvent;
        RezozozidTimer.TargetAction = RezozozidCharged;
    }

    private void WakeArtifact()
    {
        TrappistTimer = Repeating(LMConstants.LMTrappistTimerInterval, TrappistEvent);
        RezozozidTimer = Repeating(LMConstants.LMRezozozidTimerInterval, RezozozidCharged);
    }

    private static TRCountdown Repeating(int seconds, Action action)
    {
        var timer = new TRCountdown(seconds, action, inputRepeats: true) { ShouldCatchUp = false };
        timer.StartCountdown();
        return timer;
    }
}
