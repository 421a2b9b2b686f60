using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Pictures of two runs are only alike if what is made or asked for aside comes in the same frame.</summary>
internal static class Workers
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>Who never ends, such as one that the runner of the tests may have.</summary>
    private static int others;

    private static int questions;

    /// <summary>Waits until all have done what they were asked for.</summary>
    /// <param name="saves">Whose own thread some of them wait for.</param>
    public static void Finish(LMArchiver? saves = null)
    {
        long done;
        do
        {
            done = ThreadPool.CompletedWorkItemCount;
            saves?.Flush();
            if (!SpinWait.SpinUntil(AreIdle, Patience)) others = Busy;
        }
        while (ThreadPool.CompletedWorkItemCount != done);
    }

    /// <summary>Without the test, which is one itself in some runs.</summary>
    private static int Busy
    {
        get
        {
            ThreadPool.GetMaxThreads(out var all, out _);
            ThreadPool.GetAvailableThreads(out var free, out _);
            return all - free - (Thread.CurrentThread.IsThreadPoolThread ? 1 : 0);
        }
    }

    private static bool AreIdle()
    {
        // In this order: an answer is a worker's before it stops being a question. Who ends meanwhile may have handed over to another.
        var done = ThreadPool.CompletedWorkItemCount;
        var areAnswered = Volatile.Read(ref questions) == 0;
        var isBegun = ThreadPool.PendingWorkItemCount == 0;
        return areAnswered && isBegun && Busy <= others && ThreadPool.CompletedWorkItemCount == done;
    }

    /// <summary>The way to servers. While they think nobody here works.</summary>
    public sealed class Line() : DelegatingHandler(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false })
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken end)
        {
            Interlocked.Increment(ref questions);
            try
            {
                var answer = await base.SendAsync(request, end).ConfigureAwait(false);
                await answer.Content.LoadIntoBufferAsync(end).ConfigureAwait(false);
                return answer;
            }
            finally
            {
                Interlocked.Decrement(ref questions);
            }
        }

        /// <summary>The program may begin anew with it.</summary>
        protected override void Dispose(bool disposing) { }
    }
}
