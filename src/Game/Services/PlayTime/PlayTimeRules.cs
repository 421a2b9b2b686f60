using System.Collections.Immutable;

namespace Oravine.Game;

/// <summary>What a player is told of his time.</summary>
public enum PlayTimeNotice
{
    None,

    /// <summary>How long he has played today.</summary>
    SoFar,

    /// <summary>Nobody could tell how long, so he plays as a visitor.</summary>
    Unread,

    // After these the game closes.
    Night,
    DayIsOver,
    VisitorsHourIsOver,
}

/// <summary>How long minors and visitors may play in mainland China.</summary>
public static class PlayTimeRules
{
    public const int MinorsMinutes = 90, VisitorsMinutes = 60;

    private const int Morning = 8, Night = 22;

    private static readonly ImmutableArray<int> Reminders = [30, 60];

    public static bool EndsPlay(this PlayTimeNotice notice) => notice >= PlayTimeNotice.Night;

    /// <summary>For a minor who begins to play. Who plays already when the night comes may go on.</summary>
    /// <param name="hour">Of the clock on the wall.</param>
    /// <param name="minutes">That he has played today.</param>
    public static PlayTimeNotice AtStart(int hour, int minutes) =>
        hour is < Morning or >= Night ? PlayTimeNotice.Night
        : minutes >= MinorsMinutes ? PlayTimeNotice.DayIsOver
        : PlayTimeNotice.SoFar;

    /// <summary>For a minor who has just played another whole minute.</summary>
    public static PlayTimeNotice After(int minutes) =>
        minutes >= MinorsMinutes ? PlayTimeNotice.DayIsOver
        : Reminders.Contains(minutes) ? PlayTimeNotice.SoFar
        : PlayTimeNotice.None;
}
