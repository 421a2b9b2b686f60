namespace Oravine.Core;

/// <summary>The one source of time. Dates may jump when the player sets the clock; <see cref="Running"/> never does.</summary>
public abstract class Clock
{
    public abstract DateTime UtcNow { get; }

    /// <summary>Time since some fixed moment, for caches and animation.</summary>
    public abstract TimeSpan Running { get; }

    public virtual TimeZoneInfo Zone => TimeZoneInfo.Local;

    public DateTime LocalNow => ToLocal(UtcNow);

    public DateTime ToLocal(DateTime utc) => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc, Zone), DateTimeKind.Local);
}

public sealed class SystemClock : Clock
{
    private static readonly long Start = System.Diagnostics.Stopwatch.GetTimestamp();

    public override DateTime UtcNow => DateTime.UtcNow;
    public override TimeSpan Running => System.Diagnostics.Stopwatch.GetElapsedTime(Start);
}

/// <summary>A clock that stands still until it is moved.</summary>
public sealed class ManualClock(DateTime utcNow) : Clock
{
    private DateTime now = DateTime.SpecifyKind(utcNow, DateTimeKind.Utc);
    private TimeSpan running;

    public ManualClock() : this(new DateTime(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc)) { }

    public override DateTime UtcNow => now;
    public override TimeSpan Running => running;
    public override TimeZoneInfo Zone => TimeZoneInfo.Utc;

    public void Advance(TimeSpan time)
    {
        now += time;
        running += time;
    }

    /// <summary>As when the player changes the computer's date.</summary>
    public void SetDate(DateTime utc) => now = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
}
