using System.Numerics;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Takes what window or test report, and hands it to the interface at the start of the next frame.</summary>
public sealed class Input
{
    /// <summary>In canvas units: further than this with the button held is a drag.</summary>
    public const float DragStart = 6;

    private const double SecondsOfDoubleClick = 0.5;

    private readonly Stage stage;
    private readonly Action dropLostFocus;
    private readonly Action followPointer;
    private readonly Queue<Action> reports = new();
    private readonly HashSet<Key> down = [];
    private readonly int[] struck = new int[Enum.GetValues<Key>().Length];
    private readonly List<IHearsHover> hovered = [];
    private (Vector2 At, long Tree, long Frames) hoverAsked;
    private Vector2 pixel = new(-1);
    private Press? press;
    private TimeSpan lastReport, lastClick, uncovered;
    private (TimeSpan Time, Vector2 At) lastPress;
    private string scene = "";

    internal Input(Stage stage)
    {
        this.stage = stage;
        dropLostFocus = DropLostFocus;
        followPointer = FollowPointer;
    }

    /// <summary>In canvas units.</summary>
    public Vector2 Pointer { get; private set; } = new(-1000);
    public bool IsPressed => press is not null;

    /// <summary>For how long the player's hand has lain still.</summary>
    public TimeSpan Rest => IsPressed ? TimeSpan.Zero : stage.Clock.Running - lastReport;

    /// <summary>However the pointer has moved since then. Escape counts, too.</summary>
    public TimeSpan SinceClick => IsPressed ? TimeSpan.Zero : stage.Clock.Running - lastClick;

    /// <summary>What was clicked gives way to what lies behind it, for which the second of two clicks isn't meant.</summary>
    public void Uncover() => uncovered = stage.Clock.Running;

    /// <summary>What gets typed text.</summary>
    public IHearsKeys? Focus { get; private set; }

    /// <summary>Off while something plays that nobody may disturb.</summary>
    public bool IsOpen { get; set; } = true;

    /// <summary>Each press counts for one step at least, however short it was.</summary>
    public bool IsDown(Key key) => struck[(int)key] > 0 || down.Contains(key);

    public void FocusOn(IHearsKeys? taker)
    {
        if (Focus == taker) return;
        var old = Focus;
        Focus = taker;
        Tell(old, static o => o.OnFocusLost());
    }

    // What window and tests report, in window pixels from the upper left.

    public void ReportMove(Vector2 windowPixel) => reports.Enqueue(() => pixel = windowPixel);
    public void ReportPress() => reports.Enqueue(BeginPress);
    public void ReportRelease() => reports.Enqueue(EndPress);
    public void ReportWheel(float notches) => reports.Enqueue(() => Wheel(notches));
    public void ReportText(string text, IHearsKeys? taker = null) => reports.Enqueue(() => Type(text, taker));
    public void ReportKey(Key key, bool isDown) => reports.Enqueue(() => TurnKey(key, isDown));

    private bool IsDeaf => !IsOpen || stage.Scenes.IsSwitching;

    internal void Step()
    {
        foreach (ref var presses in struck.AsSpan()) presses = Math.Max(0, presses - 1);
        var count = reports.Count;
        if (count > 0) lastReport = stage.Clock.Running;
        if (scene != stage.Scenes.Active) Uncover();
        scene = stage.Scenes.Active;
        do
        {
            Guard(dropLostFocus);
            if (count-- > 0) Guard(reports.Dequeue());
            Guard(followPointer);
        }
        while (count > 0);
    }

    /// <summary>What is hidden or gone can't be typed into, and Escape isn't meant for it.</summary>
    private void DropLostFocus()
    {
        if (Focus is Component { IsActive: false }) FocusOn(null);
    }

    private void FollowPointer()
    {
        var before = Pointer;
        Pointer = stage.Screen.ToUnits(pixel);
        if (press is { } held && Pointer != before) Drag(held, before);
        Hover();
    }

    /// <summary>
    /// It was meant for what stood there before another scene came, such as its "X", or for a popup. Who leafs through scenes of one name may
    /// hurry.
    /// </summary>
    private bool IsSecondOfTwoClicks =>
        lastPress.Time <= uncovered && stage.Clock.Running - uncovered < TimeSpan.FromSeconds(SecondsOfDoubleClick)
        && Vector2.Distance(Pointer, lastPress.At) < DragStart;

    private void BeginPress()
    {
        Pointer = stage.Screen.ToUnits(pixel);
        if (IsSecondOfTwoClicks) return;
        lastPress = (stage.Clock.Running, Pointer);
        if (IsDeaf || stage.Interface.Under(Pointer).FirstOrDefault()?.Node is not { } hit)
        {
            if (!IsDeaf) FocusOn(null);
            return;
        }

        if (Focus is Component focus && !hit.IsBelow(focus.Node)) FocusOn(null);
        press = new Press(hit, Pointer, stage.Root)
        {
            Pressed = hit.GetAbove<IHearsPress>(),
            Clicked = hit.GetAbove<IHearsClick>(),
            Dragged = hit.GetAbove<IHearsDrag>(),
        };
        press.Key = press.Clicked?.ClickKey;
        Tell(press.Pressed, p => p.OnPress(new PointerEvent(Pointer, default, hit)));
    }

    private void EndPress()
    {
        if (press is not { } ended) return;
        press = null;
        lastClick = stage.Clock.Running;
        Pointer = stage.Screen.ToUnits(pixel);
        var e = new PointerEvent(Pointer, Pointer - ended.At, ended.Hit);

        // Also for what was hidden meanwhile, or it would still be pressed when it is shown again.
        if (ended.IsDrag) Tell(ended.Dragged, d => d.OnDragEnd(e));
        Tell(ended.Pressed, p => p.OnRelease(e));
        if (ended.IsDrag && ended.Dragged is not null || ended.Clicked is null || IsDeaf) return;

        var under = stage.Interface.Under(Pointer).FirstOrDefault()?.Node.GetAbove<IHearsClick>();
        if (under is null) return;
        if (under == ended.Clicked || !IsShown(ended.Clicked) && IsSuccessor(under, ended)) Tell(under, u => u.OnClick(e));
    }

    /// <summary>The same row of a list that was rebuilt, but not one of another screen.</summary>
    private bool IsSuccessor(IHearsClick under, Press ended) =>
        ended.Key is not null && Equals(under.ClickKey, ended.Key) && ended.Scene == stage.Root;

    private void Drag(Press held, Vector2 before)
    {
        if (IsDeaf || !IsShown(held.Dragged)) return;
        if (!held.IsDrag)
        {
            if (Vector2.Distance(Pointer, held.At) < DragStart) return;
            held.IsDrag = true;
            before = held.At;
            Tell(held.Dragged, d => d.OnDragBegin(new PointerEvent(held.At, default, held.Hit)));
        }

        Tell(held.Dragged, d => d.OnDrag(new PointerEvent(Pointer, Pointer - before, held.Hit)));
    }

    private void Wheel(float notches)
    {
        Pointer = stage.Screen.ToUnits(pixel);
        if (IsDeaf || stage.Interface.Under(Pointer).FirstOrDefault()?.Node is not { } hit) return;
        Tell(hit.GetAbove<IHearsWheel>(), w => w.OnWheel(new PointerEvent(Pointer, default, hit), notches));
    }

    private void Hover()
    {
        var now = (Pointer, stage.TreeVersion, stage.FrameVersion);
        if (hoverAsked == now) return;
        hoverAsked = now;

        var hit = IsDeaf ? null : stage.Interface.Under(Pointer).FirstOrDefault()?.Node;
        for (var i = hovered.Count - 1; i >= 0; i--)
        {
            var old = hovered[i];
            if (IsShown(old) && hit?.IsBelow(((Component)old).Node) == true) continue;
            hovered.RemoveAt(i);
            Tell(old, static o => o.OnLeave());
        }

        for (var at = hit; at is not null; at = at.Parent)
        {
            if (at.Get<IHearsHover>() is not { } found || hovered.Contains(found)) continue;
            hovered.Add(found);
            Tell(found, static f => f.OnEnter());
        }
    }

    private void Type(string text, IHearsKeys? taker)
    {
        if (!IsDeaf) Tell(taker ?? Focus, f => f.OnText(text));
    }

    private void TurnKey(Key key, bool isDown)
    {
        if (isDown)
        {
            if (down.Add(key)) struck[(int)key]++;
            if (!IsDeaf && key != Key.Escape) Tell(Focus, f => f.OnKey(key, down.Contains(Key.Shift), down.Contains(Key.Control)));
            return;
        }

        var was = down.Remove(key);
        if (!was || key != Key.Escape || IsDeaf) return;
        lastClick = stage.Clock.Running;
        if (Focus is not null)
        {
            FocusOn(null);
            return;
        }

        foreach (var taker in BackTakers())
        {
            var isTaken = true;
            Tell(taker, t => isTaken = t.OnBack());
            if (isTaken) return;
        }
    }

    private IHearsBack[] BackTakers() => stage.Root.WithAllBelow().Concat(stage.Kept.WithAllBelow())
        .Where(n => n.IsActive).SelectMany(n => n.Components).OfType<IHearsBack>()
        .Where(t => ((Component)t).IsActive).Reverse().ToArray();

    private static bool IsShown(object? component) => component is Component { IsActive: true };
    private static void Guard(Action call) => Log.Guard("Input", call);

    /// <summary>Also what is switched off, but not what is gone.</summary>
    private static void Tell<T>(T? hearer, Action<T> what) where T : class
    {
        if (hearer is Component { IsAlive: true } component) component.Guard(_ => what(hearer));
    }

    private sealed class Press(Node hit, Vector2 at, Node scene)
    {
        public Node Scene => scene;
        public Node Hit => hit;
        public Vector2 At => at;
        public IHearsPress? Pressed { get; init; }
        public IHearsClick? Clicked { get; init; }
        public IHearsDrag? Dragged { get; init; }
        public object? Key { get; set; }
        public bool IsDrag { get; set; }
    }
}
