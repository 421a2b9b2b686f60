using System.Collections.Concurrent;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>
/// Runs methods that wait for servers, disks and players. After each wait they go on between two frames, on the stage's own thread, so that
/// they may touch all that lives there. They end with their node, wherever they are.
/// </summary>
public sealed class FrameTasks : Component
{
    private readonly Turns turns = new();

    /// <summary>The first part runs inside this call.</summary>
    public void Begin(Func<Task> work) => turns.Within(() => _ = Guard(work));

    protected internal override void OnStep() => turns.Within(() =>
    {
        for (var left = turns.Waiting.Count; left > 0 && IsAlive && turns.Waiting.TryDequeue(out var next); left--) next();
    });

    private async Task Guard(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception error)
        {
            Log.Error($"{Node.Path} (between frames)", error);
        }
    }

    private sealed class Turns : SynchronizationContext
    {
        public ConcurrentQueue<Action> Waiting { get; } = [];

        public override void Post(SendOrPostCallback call, object? state) => Waiting.Enqueue(() => call(state));

        public void Within(Action action)
        {
            var before = Current;
            SetSynchronizationContext(this);
            try
            {
                action();
            }
            finally
            {
                SetSynchronizationContext(before);
            }
        }
    }
}
