using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Steps spread over frames, owned by a component and gone with it.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator<Wait>> steps = new();
    private Wait wait;
    private double due;

    internal Routine(Component owner, IEnumerator<Wait> first, string? name)
    {
        Owner = owner;
        Name = name;
        steps.Push(first);
    }

    public bool IsRunning { get; private set; } = true;
    internal Component Owner { get; }
    internal string? Name { get; }
    internal bool WaitsForFrameEnd => wait.What == Wait.Kind.FrameEnd;

    public void Stop() => IsRunning = false;

    internal bool IsDue(double now) => wait.What switch
    {
        Wait.Kind.Seconds => now >= due,
        Wait.Kind.Until => IsMet(),
        _ => true,
    };

    internal void Advance(double now)
    {
        while (IsRunning)
        {
            var current = steps.Peek();
            if (!MoveOn(current)) return;
            if (current != steps.Peek()) continue;

            wait = current.Current;
            due = now + wait.Time;
            if (wait.What != Wait.Kind.Steps) return;
            steps.Push(wait.Inner!);
        }
    }

    /// <summary>False when the whole routine is over.</summary>
    private bool MoveOn(IEnumerator<Wait> current)
    {
        try
        {
            if (current.MoveNext()) return true;
        }
        catch (Exception error)
        {
            Log.Error($"{Owner.Node.Path} (routine {Name ?? current.GetType().Name})", error);
            IsRunning = false;
            return false;
        }

        steps.Pop();
        IsRunning &= steps.Count > 0;
        return IsRunning;
    }

    private bool IsMet()
    {
        try
        {
            return wait.Condition!();
        }
        catch (Exception error)
        {
            Log.Error($"{Owner.Node.Path} (routine {Name}, condition)", error);
            IsRunning = false;
            return false;
        }
    }
}

internal sealed class Routines(Stage stage)
{
    private readonly List<Routine> running = [];

    public Routine Run(Component owner, IEnumerator<Wait> steps, string? name)
    {
        var routine = new Routine(owner, steps, name);
        if (!owner.IsAlive)
        {
            routine.Stop();
            return routine;
        }

        running.Add(routine);
        routine.Advance(stage.Time.Now);
        return routine;
    }

    public void Stop(Component owner, string name)
    {
        foreach (var routine in running)
            if (routine.Owner == owner && routine.Name == name) routine.Stop();
    }

    /// <summary>Those that were started in this frame wait for the next one.</summary>
    public void Step(int count, bool frameEnd)
    {
        for (var i = 0; i < count; i++)
        {
            var routine = running[i];
            if (!routine.IsRunning || !routine.Owner.IsActive || routine.WaitsForFrameEnd != frameEnd) continue;
            if (routine.IsDue(stage.Time.Now)) routine.Advance(stage.Time.Now);
        }
    }

    public int Count => running.Count;

    public void Sweep() => running.RemoveAll(static r => !r.IsRunning || !r.Owner.IsAlive);
}
