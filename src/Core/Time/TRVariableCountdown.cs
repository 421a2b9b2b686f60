using System.Text.Json.Serialization;

namespace Oravine.Core;

/// <summary>
/// A countdown whose interval is drawn anew at each restart after a firing. Like the action, <see cref="Chance"/>
/// is attached again after a load; without it the plain interval holds.
/// </summary>
public sealed class TRVariableCountdown : TRCountdown
{
    public TRVariableCountdown() { }

    public TRVariableCountdown(int inputTimeInterval, int inputRandRadius, Action inputAction, bool inputRepeats, Chance chance)
        : base(inputTimeInterval, inputAction, inputRepeats)
    {
        randRadius = inputRandRadius;
        Chance = chance;
    }

    /// <summary>In seconds, to both sides of the interval.</summary>
    public int randRadius { get; set; }

    [JsonIgnore]
    public Chance? Chance { get; set; }

    public override void startCountdown() =>
        Restart(hasFired && Chance is not null ? Chance.TRRandRadius(timeInterval, randRadius) : timeInterval);
}
