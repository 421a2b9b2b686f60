using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Calls at a time and repeated calls, in frame time.</summary>
internal sealed class Timers(Stage stage)
{
    private sealed record Timer(Component Owner, string? Name, double? Every, Action Call)
    {
        public double Due { get; set; }
        public bool IsCancelled { get; set; }
    }

    private readonly List<Timer> timers = [];

    public void Add(Component owner, string? name, double first, double? every, Action call)
    {
        if (name is not null) Cancel(owner, name);
        timers.Add(new Timer(owner, name, every, call) { Due = stage.Time.Now + first });
    }

    public void Cancel(Component owner, string name)
    {
        foreach (var timer in timers)
            if (timer.Owner == owner && timer.Name == name) timer.IsCancelled = true;
    }

    public void Step()
    {
        // A call that asks for itself "at once" comes again in the next frame.
        var count = timers.Count;
        for (var i = 0; i < count; i++)
        {
            var timer = timers[i];
            if (timer.IsCancelled || timer.Due > stage.Time.Now || !timer.Owner.IsAlive) continue;
            if (timer.Every is { } every) timer.Due = Math.Max(timer.Due + every, stage.Time.Now + every / 2);
            else timer.IsCancelled = true;

            try
            {
                timer.Call();
            }
            catch (Exception error)
            {
                Log.Error($"{timer.Owner.Node.Path} (timed call {timer.Name})", error);
            }
        }

        timers.RemoveAll(static t => t.IsCancelled || !t.Owner.IsAlive);
    }
}
