using Oravine.Core;

namespace Oravine.Model;

// One tick is a day of the game, and every year has 365.
public sealed partial class LMGame
{
    private const int DaysOfYear = 365;

    // Dates of the player's own calendar: in UTC, saved as file times.

    public DateTime CreatedDate
    {
        get => Date(CreatedDateTimestamp);
        set => CreatedDateTimestamp = value.ToFileTimeUtc();
    }

    public DateTime LastSavedDate
    {
        get => Date(LastSavedDateTimestamp);
        set => LastSavedDateTimestamp = value.ToFileTimeUtc();
    }

    /// <summary>When time last passed in this game.</summary>
    public DateTime LastIncrement
    {
        get => Date(LastIncrementTimestamp);
        set => LastIncrementTimestamp = value.ToFileTimeUtc();
    }

    /// <param name="begun">The player's date when the game began.</param>
    public static long YearWithIncrements(long increments, string planetName, DateTime begun)
    {
        var world = WorldRules.Of(planetName);
        var start = world is { StartYear: null } ? begun.Year + 1 : world?.StartYear ?? WorldRule.UsualStartYear;
        return start + increments / DaysOfYear;
    }

    public long YearWithIncrements(long increments) => YearWithIncrements(increments, PlanetName, Begun);

    public long CurrentYear() => YearWithIncrements(Increments);

    public long MissionYear() => CurrentYear() - YearWithIncrements(0);

    /// <summary>As in "March 1, 2035", in the order of the player's language.</summary>
    public static string DateWithIncrements(long increments, string planetName, DateTime begun)
    {
        var day = new DateTime(2019, 1, 1).AddDays(increments % DaysOfYear); // no leap year
        return LMLocalization.Language.DateOf(day, YearWithIncrements(increments, planetName, begun));
    }

    public string CurrentDate() => DateWithIncrements(Increments, PlanetName, Begun);

    private DateTime Begun => Surroundings.Clock.ToLocal(CreatedDate);

    private static DateTime Date(long fileTime) =>
        DateTime.FromFileTimeUtc(Math.Clamp(fileTime, 0, DateTime.MaxValue.ToFileTimeUtc()));
}
