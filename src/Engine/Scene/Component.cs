using Oravine.Core;

namespace Oravine.Engine;

/// <summary>
/// Code that lives on a <see cref="Engine.Node"/>. Created inside the call that adds it, started once before its
/// first frame, stepped in every frame while its node is switched on.
/// </summary>
public abstract class Component
{
    private bool enabled = true;

    public Node Node { get; internal set; } = null!;
    public Stage Stage => Node.Stage;
    public Frame Frame => Node.Frame;

    /// <summary>False from the moment at which its node is marked for destruction.</summary>
    public bool IsAlive { get; internal set; } = true;

    /// <summary>A component that is not enabled is neither started nor stepped nor drawn.</summary>
    public bool IsEnabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Stage.TreeChanged();
        }
    }

    public bool IsActive => IsAlive && enabled && Node.IsActive;

    internal bool HasStarted { get; set; }
    internal Callbacks Callbacks { get; set; }

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnStarted() { }

    /// <summary>Once a frame.</summary>
    protected internal virtual void OnStep() { }

    /// <summary>Sixty times for each second of frame time, for effects whose pace is told per frame.</summary>
    protected internal virtual void OnBeat() { }

    /// <summary>After all steps, routines and timed calls of the frame.</summary>
    protected internal virtual void OnLateStep() { }

    /// <summary>After the frame was drawn.</summary>
    protected internal virtual void OnFrameEnd() { }

    /// <summary>The field has taken another size, and every frame that was placed by it has followed.</summary>
    protected internal virtual void OnReshaped() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>The first step runs inside this call. The routine rests while the node is off and goes with it.</summary>
    public Routine Run(IEnumerator<Wait> steps, string? name = null) => Stage.Routines.Run(this, steps, name);

    public void Stop(string routine) => Stage.Routines.Stop(this, routine);

    /// <summary>Replaces the call of the same name. After a long frame it comes once, not for each time missed.</summary>
    public void Repeat(string name, double firstSeconds, double everySeconds, Action call) =>
        Stage.Timers.Add(this, name, firstSeconds, everySeconds, call);

    /// <summary>Never inside this call, even after 0 seconds, but then still in this frame.</summary>
    public void After(double seconds, Action call, string? name = null) =>
        Stage.Timers.Add(this, name, seconds, null, call);

    public void Cancel(string timer) => Stage.Timers.Cancel(this, timer);

    /// <summary>A fault while drawing would come again in every frame.</summary>
    internal void DrawNoMore(Exception error)
    {
        Log.Error($"{Node.Path} ({GetType().Name}, drawing; not drawn any more)", error);
        IsEnabled = false;
    }

    internal void Guard(Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception error)
        {
            Log.Error($"{Node.Path} ({GetType().Name})", error);
        }
    }
}
