using Oravine.Core;

namespace Oravine.Model;

/// <summary>What happens to the colony out of the blue, and when.</summary>
public sealed partial class LMEris : IPartOfGame
{
    /// <summary>The part of the usual wait that is over when the player has been welcomed back.</summary>
    private const float WaitAfterAbsence = 0.9f;

    public LMEris()
    {
        countdown = new TRVariableCountdown { timeInterval = LMConstants.LMErisTimeInterval, repeats = true, shouldCatchUp = false };
        countdown.startCountdown();
    }

    public TRVariableCountdown countdown { get; set; }

    /// <summary>How many events in a row didn't apply.</summary>
    public int attempts { get; set; }

    /// <summary>Whether the last event tried did apply.</summary>
    public bool returnType { get; set; }

    public void Attach(LMGame game)
    {
        countdown.timeInterval = LMConstants.LMErisTimeInterval;
        countdown.randRadius = LMConstants.LMErisRandRadius;
        countdown.Chance = game.Surroundings.Chance;
        countdown.targetAction = () => { }; // no event is written yet
    }

    /// <summary>Lets the next event follow soon.</summary>
    public void BringNextEventNear() => countdown.incrementWithCount(
        (int)MathF.Round(countdown.iterationThreshold * WaitAfterAbsence) - countdown.iterations);
}
