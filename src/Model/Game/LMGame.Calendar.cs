using Oravine.Core;

namespace Oravine.Model;

// One tick is a day of the game, and every year has 365.
public sealed partial class LMGame
{
    private const int DaysOfYear = 365;

    // Dates of the player's own calendar: in UTC, saved as file times.

    public DateTime createdDate
    {
        get => Date(createdDateTimestamp);
        set => createdDateTimestamp = value.ToFileTimeUtc();
    }

    public DateTime lastSavedDate
    {
        get => Date(lastSavedDateTimestamp);
        set => lastSavedDateTimestamp = value.ToFileTimeUtc();
    }

    /// <summary>When time last passed in this game.</summary>
    public DateTime lastIncrement
    {
        get => Date(lastIncrementTimestamp);
        set => lastIncrementTimestamp = value.ToFileTimeUtc();
    }

    public static long yearWithIncrements(long increments, string planetName, Clock clock)
    {
        var world = WorldRules.Of(planetName);
        var start = world is { StartYear: null } ? clock.LocalNow.Year + 1 : world?.StartYear ?? WorldRule.UsualStartYear;
        return start + increments / DaysOfYear;
    }

    public long yearWithIncrements(long increments) => yearWithIncrements(increments, planetName, Surroundings.Clock);

    public long currentYear() => yearWithIncrements(increments);

    public long missionYear() => currentYear() - yearWithIncrements(0);

    /// <summary>As in "March 1, 2035".</summary>
    public static string dateWithIncrements(long increments, string planetName, Clock clock)
    {
        var day = new DateTime(2019, 1, 1).AddDays(increments % DaysOfYear); // no leap year
        return $"{day.ToLocalizedString(isLong: false, includeYear: false)}, {yearWithIncrements(increments, planetName, clock)}";
    }

    public string currentDate() => dateWithIncrements(increments, planetName, Surroundings.Clock);

    private static DateTime Date(long fileTime) =>
        DateTime.FromFileTimeUtc(Math.Clamp(fileTime, 0, DateTime.MaxValue.ToFileTimeUtc()));
}
