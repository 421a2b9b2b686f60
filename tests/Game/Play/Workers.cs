namespace Oravine.Game.Tests;

/// <summary>Pictures of two runs are only alike if what workers make comes in the same frame.</summary>
internal static class Workers
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    // Between a question to a server and its answer nobody seems to work.
    private static readonly TimeSpan Breath = TimeSpan.FromMilliseconds(3);

    // The test itself is one, and its runner has some.
    private static int others = int.MaxValue;
    private static long done;

    /// <summary>Waits until all have done what they were asked for.</summary>
    public static void Finish()
    {
        while (true)
        {
            if (!SpinWait.SpinUntil(AreIdle, Patience)) others = Busy;
            var now = ThreadPool.CompletedWorkItemCount;
            if (now == done) return;
            done = now;
            Thread.Sleep(Breath);
        }
    }

    private static int Busy
    {
        get
        {
            ThreadPool.GetMaxThreads(out var all, out _);
            ThreadPool.GetAvailableThreads(out var free, out _);
            return all - free;
        }
    }

    private static bool AreIdle()
    {
        var busy = Busy;
        others = Math.Min(others, busy);
        return busy == others && ThreadPool.PendingWorkItemCount == 0;
    }
}
