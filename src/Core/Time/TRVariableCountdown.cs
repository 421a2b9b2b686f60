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
        RandRadius = inputRandRadius;
        Chance = chance;
    }

    /// <summary>In seconds, to both sides of the interval.</summary>
    public int RandRadius { get; set; }

    [JsonIgnore]
    public Chance? Chance { get; set; }

    public override void StartCountdown() =>
        Restart(HasFired && Chance is not null ? Chance.TRRandRadius(TimeInterval, RandRadius) : TimeInterval);
}
