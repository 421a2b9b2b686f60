namespace Oravine.Game.Tests;

/// <summary>Limits pass ten times as fast, for tests that only wait until somebody gives up.</summary>
public sealed class HastyTime : TimeProvider
{
    private const int Haste = 10;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, dueTime > TimeSpan.Zero ? dueTime / Haste : dueTime, period);
}
