using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame
{
    private void RunCountdowns(int ticks)
    {
        trappistTimer.incrementWithCount(ticks);
        rezozozidTimer.incrementWithCount(ticks);
        worldkillerRescueTimer.incrementWithCount(ticks);
        worldkillerTimer.incrementWithCount(ticks);
        orbit.constructSpaceElevator.incrementWithCount(ticks);
        orbit.constructSoletta.incrementWithCount(ticks);
        orbit.constructSkyFarm.incrementWithCount(ticks);
        orbit.constructAcademy.incrementWithCount(ticks);
        orbit.constructSurveyor.incrementWithCount(ticks);
        orbit.constructShield.incrementWithCount(ticks);
    }

    private void BindCountdowns()
    {
        worldkillerTimer.targetAction = WorldkillerImpact;
        worldkillerRescueTimer.targetAction = () => WorldkillerRescueMission();
        trappistTimer.targetAction = trappistEvent;
        rezozozidTimer.targetAction = rezozozidCharged;
    }

    private void WakeArtifact()
    {
        trappistTimer = Repeating(LMConstants.LMTrappistTimerInterval, trappistEvent);
        rezozozidTimer = Repeating(LMConstants.LMRezozozidTimerInterval, rezozozidCharged);
    }

    private static TRCountdown Repeating(int seconds, Action action)
    {
        var timer = new TRCountdown(seconds, action, inputRepeats: true) { shouldCatchUp = false };
        timer.startCountdown();
        return timer;
    }
}
