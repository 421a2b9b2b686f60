using System.Globalization;

namespace Oravine.Core;

/// <summary>The device's clock corrected by a server's. Without one there is no check and no correction.</summary>
/// <param name="ask">Gets the server's answer, or none.</param>
public sealed class Epoch(Clock clock, Func<Task<string?>>? ask = null)
{
    private static readonly long Earliest = new DateTimeOffset(2024, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
    private static readonly long Latest = new DateTimeOffset(2100, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();

    private long offset;
    private int checking;

    public bool HasValidated { get; private set; }

    /// <summary>In seconds; positive when the device is slow.</summary>
    public long OffsetFromServerTimestamp => Volatile.Read(ref offset);

    /// <summary>Starts a check unless one is running. The answer arrives later and replaces the offset.</summary>
    public Task Validate()
    {
        if (ask is null || Interlocked.Exchange(ref checking, 1) == 1) return Task.CompletedTask;

        return Task.Run(Check);
    }

    public long Timestamp(bool validated, bool revalidate = false)
    {
        if (validated && revalidate) Validate();
        var device = (long)(clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        return validated ? device + OffsetFromServerTimestamp : device;
    }

    public DateTime Now(bool revalidate = false) => Corrected(clock.LocalNow, revalidate);

    public DateTime UtcNow(bool revalidate = false) => Corrected(clock.UtcNow, revalidate);

    /// <summary>What the device will show at a corrected moment: countdowns run by its clock.</summary>
    public DateTime OnDevice(DateTime moment) => moment.AddSeconds(-OffsetFromServerTimestamp);

    /// <summary>The local day, as records kept per day name it.</summary>
    public string CurrentDateString() => Now().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Counted from now: positive for a moment yet to come.</summary>
    public long SecondsElapsed(long targetTimestamp, bool validated) => targetTimestamp - Timestamp(validated);

    public float MinutesElapsed(long targetTimestamp) => SecondsElapsed(targetTimestamp, validated: true) / 60;

    public float HoursElapsed(long targetTimestamp) => MinutesElapsed(targetTimestamp) / 60;

    public float DaysElapsed(long targetTimestamp) => HoursElapsed(targetTimestamp) / 24;

    public bool IsValid(float margin)
    {
        Validate();
        return Math.Abs((float)OffsetFromServerTimestamp) < margin;
    }

    private DateTime Corrected(DateTime device, bool revalidate)
    {
        if (revalidate) Validate();
        return device.AddSeconds(OffsetFromServerTimestamp);
    }

    private async Task Check()
    {
        try
        {
            if (await ask!() is not { } answer) return;

            if (long.TryParse(answer.Trim(), NumberStyles.None, CultureInfo.InvariantCulture, out var serverTime)) Take(serverTime);
            else Log.Write("EPOCH: Could not download (no number)");
        }
        finally
        {
            Volatile.Write(ref checking, 0);
        }
    }

    private void Take(long serverTime)
    {
        if (serverTime < Earliest || serverTime > Latest)
        {
            Log.Write($"EPOCH: Value Error ({serverTime})");
            return;
        }

        Volatile.Write(ref offset, SecondsElapsed(serverTime, validated: false));
        HasValidated = true;
        Log.Write($"VALIDATED EPOCH: {OffsetFromServerTimestamp} second difference");
    }
}
