using Oravine.Core;

namespace Oravine.Model;

/// <summary>What happens to the colony out of the blue, and when.</summary>
public sealed partial class LMEris : IPartOfGame
{
    /// <summary>The part of the usual wait that is over when the player has been welcomed back.</summary>
    private const float WaitAfterAbsence = 0.9f;

    public LMEris()
    {
        Countdown = new TRVariableCountdown { TimeInterval = LMConstants.LMErisTimeInterval, Repeats = true, ShouldCatchUp = false };
        Countdown.StartCountdown();
    }

    public TRVariableCountdown Countdown { get; set; }

    /// <summary>How many events in a row didn't apply.</summary>
    public int Attempts { get; set; }

    /// <summary>Whether the last event tried did apply.</summary>
    public bool ReturnType { get; set; }

    public void Attach(LMGame game)
    {
        Countdown.TimeInterval = LMConstants.LMErisTimeInterval;
        Countdown.RandRadius = LMConstants.LMErisRandRadius;
        Countdown.Chance = game.Surroundings.Chance;
        Countdown.TargetAction = () => { }; // no event is written yet
    }

    /// <summary>Lets the next event follow soon.</summary>
    public void BringNextEventNear() => Countdown.IncrementWithCount(
        (int)MathF.Round(Countdown.IterationThreshold * WaitAfterAbsence) - Countdown.Iterations);
}
