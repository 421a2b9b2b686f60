namespace Oravine.Game.Tests;

/// <summary>For tests that only wait until somebody gives up: limits can pass ten times as fast.</summary>
public sealed class HastyTime : TimeProvider
{
    private const int Haste = 10;

    public bool IsHasty { get; set; }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, IsHasty && dueTime > TimeSpan.Zero ? dueTime / Haste : dueTime, period);
}
