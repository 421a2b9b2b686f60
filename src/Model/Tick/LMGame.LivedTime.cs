namespace Oravine.Model;

// A computer's clock may be wrong for a while. What it goes through again, once it is put right, is no absence.
public sealed partial class LMGame
{
    /// <summary>The date that this world had reached when the clock was set back, as a UTC file time.</summary>
    public long LivedUntil { get; private set; }

    /// <summary>The date, a UTC file time, to which the clock was set back then.</summary>
    public long LivedAgainFrom { get; private set; }

    /// <returns>From when on time is still to pass.</returns>
    private DateTime ComeToToday()
    {
        var (since, last) = (NotYetLived(LastIncrement), LastIncrementTimestamp);

        // Pirates don't make up for what a wrong clock left out.
        if (since > LastIncrement) Surroundings.Fleet.RecordOf(this).RaidsFrom += since - LastIncrement;
        LastIncrement = Surroundings.Clock.UtcNow;
        if (last > LastIncrementTimestamp) SaveGame(); // a crash must not leave the fleet's file alone with the wrong date

        // A clock may be wrong again before it has come back to that date: then the greater leap counts.
        if (last >= LivedUntil || last - LastIncrementTimestamp > LivedUntil - LivedAgainFrom)
            (LivedUntil, LivedAgainFrom) = (last, LastIncrementTimestamp);
        return since;
    }

    /// <summary>A date yet to come was a mistake of the clock, and doesn't hold up the game.</summary>
    private DateTime NotYetLived(DateTime last)
    {
        var (lived, now) = (Date(LivedUntil), Surroundings.Clock.UtcNow);
        if (lived <= last || lived > now) return last;

        // The world has gone on since then, under its wrong date.
        var since = lived.AddTicks(Math.Max(0, last.Ticks - Date(LivedAgainFrom).Ticks));
        return since < now ? since : now;
    }
}
