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

    /// <summary>Finishes what should have been finished before the game was left.</summary>
    public void CheckForCompletedConstruction()
    {
        foreach (var facility in Cities.SelectMany(city => city.Facilities).ToList())
        {
            if (IsOverdue(facility.ConstructionTimer)) facility.FinishConstruction(this);
            if (IsOverdue(facility.UpgradeTimer)) facility.FinishUpgrade(this);
        }
    }

    private bool IsOverdue(TRCountdown countdown) =>
        countdown.IsActive() && countdown.NextFireDate(Surroundings.Clock) <= Surroundings.Clock.LocalNow;

    private static TRCountdown Repeating(int seconds, Action action)
    {
        var timer = new TRCountdown(seconds, action, inputRepeats: true) { ShouldCatchUp = false };
        timer.StartCountdown();
        return timer;
    }
}
