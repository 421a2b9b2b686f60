using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public enum TimeRatio { Minute, Hour, Day }

/// <summary>How fast a figure grows, told by the minute, the hour or the day of play.</summary>
/// <param name="PerMinute">Money in thousands of credits.</param>
public readonly record struct GrowthRate(double PerMinute, bool IsMoney = false)
{
    private const int Hour = 60, Day = 24 * Hour;

    /// <summary>The unit that the player chose, or the next longer one in which there is something to read.</summary>
    public TimeRatio Unit(TimeRatio chosen)
    {
        var shown = Math.Abs(PerMinute) * (IsMoney ? LMCurrencyModifier : 1);
        if (shown >= 1 || shown * Day < 1) return chosen;
        return shown * Hour >= 1 && chosen != TimeRatio.Day ? TimeRatio.Hour : TimeRatio.Day;
    }

    /// <summary>What a tap on the rate chooses.</summary>
    public TimeRatio NextUnit(TimeRatio chosen) => Unit(chosen) switch
    {
        TimeRatio.Minute => TimeRatio.Hour,
        TimeRatio.Hour => TimeRatio.Day,
        _ => TimeRatio.Minute,
    };

    /// <summary>As in "+68" and "/min".</summary>
    public (string Amount, string Unit) Text(TimeRatio chosen) => Unit(chosen) switch
    {
        TimeRatio.Day => (Amount(PerMinute * Day), StringForKey("%@/day", "")),
        TimeRatio.Hour => (Amount(PerMinute * Hour), StringForKey("%@/hour", "")),
        _ => (Amount(PerMinute), StringForKey("%@/min", "")),
    };

    private string Amount(double rate) => IsMoney ? LMFormatCurrencyWithPlus(rate) : LMAddPlusIfNecessary(rate, 0);
}
