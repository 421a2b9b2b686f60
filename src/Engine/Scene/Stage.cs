using System.Numerics;
using Oravine.Core;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>Everything that is open: the scene's nodes, those kept across scenes, and the frame that moves them.</summary>
public sealed class Stage
{
    /// <summary>Some disks never answer.</summary>
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(5);

    /// <summary>Between two sizes of a window whose edge is being dragged.</summary>
    private const double LongestStep = 0.1;

    private readonly List<Component> waiting = [];
    private readonly List<Component> stepping = [];
    private readonly List<Component> beating = [];
    private readonly List<Component> lateStepping = [];
    private readonly List<Component> frameEnding = [];
    private int workers;

    // The window's size, since when it may rest, and for which shape of it frames and components have found their places.
    private Vector2 window;
    private double windowRests;
    private int placed, reshaped;

    public Stage(Clock clock, Screen screen, Assets assets, Sounds? sounds = null)
    {
        Clock = clock;
        Screen = screen;
        Assets = assets;
        Fonts = new FontBook(assets);
        Pictures = new PictureBook(assets);
        Sounds = sounds ?? new Sounds();
        Routines = new Routines(this);
        Timers = new Timers(this);
        Kept = new Node(this, "Kept", null);
        Scenes = new Scenes(this);
        Interface = new Interface(this);
        Input = new Input(this);
    }

    public Clock Clock { get; }

    /// <summary>Nobody can foresee it unless a test sets it.</summary>
    public Chance Chance { get; set; } = Chance.Fresh();

    public FrameTime Time { get; } = new();
    public Screen Screen { get; }
    public Assets Assets { get; }
    public FontBook Fonts { get; }
    public PictureBook Pictures { get; }
    public Sounds Sounds { get; }
    public Scenes Scenes { get; }
    public Motions Motions { get; } = new();
    public Interface Interface { get; }
    public Input Input { get; }

    /// <summary>The open scene's root. New with every scene.</summary>
    public Node Root => Scenes.Root;

    /// <summary>What is moved here stays when the scene changes.</summary>
    public Node Kept { get; }

    /// <summary>Rises with every change of what stands where in the tree.</summary>
    public long TreeVersion { get; private set; }

    /// <summary>Rises whenever a rectangle changes.</summary>
    public long FrameVersion { get; private set; }

    /// <summary>Set by the window.</summary>
    internal Func<bool, SKImage>? Photographer { get; set; }

    internal NodeIndex Index { get; } = new();
    internal Routines Routines { get; }
    internal Timers Timers { get; }
    internal Queue<Node> Condemned { get; } = new();

    /// <summary>The first switched-on node of that name, in the scene or kept.</summary>
    public Node? Find(string name) => Index.Find(name);

    /// <summary>"Canvas/SafeArea/343": the first step anywhere, the others through direct children.</summary>
    public Node? FindPath(string path)
    {
        var slash = path.IndexOf('/');
        return slash < 0 ? Find(path) : Find(path[..slash])?.FindChild(path[(slash + 1)..]);
    }

    public IEnumerable<T> All<T>() where T : Component => Index.All<T>();
    public T? First<T>() where T : Component => All<T>().FirstOrDefault();

    /// <summary>What is seen now, drawn anew; none without a window. Making a file of it takes long, and any thread may do that.</summary>
    /// <param name="withInterface">Without it only space is seen.</param>
    public SKImage? Photograph(bool withInterface = true) => Photographer?.Invoke(withInterface);

    /// <summary>Steps everything by one frame. Input is given before, drawing happens in <paramref name="draw"/>.</summary>
    public void Frame(double seconds, Action? draw = null)
    {
        Time.Advance(seconds);
        FollowWindow();
        var routines = Routines.Count;
        StartWaiting();
        Input.Step();
        Each(stepping, static c => c.OnStep());
        for (var beat = 0; beat < Time.Beats; beat++) Each(beating, static c => c.OnBeat());
        Routines.Step(routines, frameEnd: false);
        Timers.Step();
        StartWaiting();
        Each(lateStepping, static c => c.OnLateStep());

        draw?.Invoke();

        Each(frameEnding, static c => c.OnFrameEnd());
        Routines.Step(routines, frameEnd: true);
        Scenes.SwitchIfAsked();
        EndCondemned();
        Routines.Sweep();
    }

    /// <summary>Ends everything as at the close of the program, once its workers are done.</summary>
    public void Close()
    {
        SpinWait.SpinUntil(() => Volatile.Read(ref workers) == 0, LongestFarewell);
        Root.EndRoot();
        Kept.EndRoot();
    }

    /// <summary>What is open takes the window's new shape once that rests, and never under the player's hand.</summary>
    private void FollowWindow()
    {
        if (window != Screen.Window) (window, windowRests) = (Screen.Window, Time.Now + LongestStep);
        var isResting = Time.Now >= windowRests && !Input.IsPressed && !Scenes.IsSwitching;
        if (isResting && Screen.IsOutgrown) Screen.ApplyUnits();
        if (placed != Screen.Shape)
        {
            placed = Screen.Shape;
            foreach (var node in Everything()) node.Frame.Follow();
        }

        if (!isResting || reshaped == placed) return;
        reshaped = placed;
        foreach (var component in Everything().SelectMany(static node => node.Components).ToArray())
            if (component.IsAlive) component.Guard(static c => c.OnReshaped());

        IEnumerable<Node> Everything() => Root.WithAllBelow().Concat(Kept.WithAllBelow());
    }

    internal Task<T> Work<T>(Func<T> work)
    {
        Interlocked.Increment(ref workers);
        return Task.Run(() =>
        {
            try
            {
                return work();
            }
            finally
            {
                Interlocked.Decrement(ref workers);
            }
        });
    }

    internal void TreeChanged() => TreeVersion++;
    internal void FramesMoved() => FrameVersion++;

    internal void Admit(Component component)
    {
        Index.Add(component);
        waiting.Add(component);
        TreeChanged();
    }

    internal void Dismiss(Component component)
    {
        component.IsAlive = false;
        Index.Remove(component);
        TreeChanged();
        if (!component.HasStarted) waiting.Remove(component);
        component.Guard(static c => c.OnDestroyed());
    }

    internal void EndCondemned()
    {
        while (Condemned.TryDequeue(out var node)) node.End();
    }

    /// <summary>Starts what became active, also what is added while others start.</summary>
    internal void StartWaiting()
    {
        while (waiting.Find(static c => c.IsActive) is { } component)
        {
            waiting.Remove(component);
            component.HasStarted = true;
            var kind = component.Callbacks;
            if (kind.HasFlag(Callbacks.Step)) stepping.Add(component);
            if (kind.HasFlag(Callbacks.Beat)) beating.Add(component);
            if (kind.HasFlag(Callbacks.LateStep)) lateStepping.Add(component);
            if (kind.HasFlag(Callbacks.FrameEnd)) frameEnding.Add(component);
            component.Guard(static c => c.OnStarted());
        }
    }

    private static void Each(List<Component> components, Action<Component> call)
    {
        var count = components.Count;
        var dead = false;
        for (var i = 0; i < count; i++)
        {
            var component = components[i];
            if (!component.IsAlive) dead = true;
            else if (component.IsActive) component.Guard(call);
        }

        if (dead) components.RemoveAll(static c => !c.IsAlive);
    }
}
