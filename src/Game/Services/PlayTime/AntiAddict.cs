namespace Oravine.Game;

/// <summary>How long somebody has played on a day. The archive service knows it by these names.</summary>
public sealed record AntiAddict
{
    /// <summary>In seconds.</summary>
    public int TodayTime { get; init; }

    /// <summary>The day's number. Without a record it is one that is long over.</summary>
    public long LastTime { get; init; } = 30;

    public int On(long day) => LastTime == day ? Math.Max(TodayTime, 0) : 0;

    /// <summary>One day's seconds, of which the service may not know all.</summary>
    /// <param name="service">What it tells.</param>
    /// <param name="here">What this computer knows of.</param>
    /// <param name="heard">How much of that the service has confirmed. More may have reached it.</param>
    public static int Together(int service, int here, int heard) => service > here ? service + here - heard : here;
}
