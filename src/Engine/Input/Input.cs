using System.Numerics;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Takes what window or test report, and hands it to the interface at the start of the next frame.</summary>
public sealed class Input
{
    /// <summary>In canvas units: further than this with the button held is a drag.</summary>
    public const float DragStart = 6;

    private readonly Stage stage;
    private readonly Action followPointer;
    private readonly Queue<Action> reports = new();
    private readonly HashSet<Key> down = [];
    private readonly List<IHearsHover> hovered = [];
    private (Vector2 At, long Tree, long Frames) hoverAsked;
    private Vector2 pixel = new(-1);
    private Press? press;

    internal Input(Stage stage)
    {
        this.stage = stage;
        followPointer = FollowPointer;
    }

    /// <summary>In canvas units.</summary>
    public Vector2 Pointer { get; private set; } = new(-1000);
    public bool IsPressed => press is not null;

    /// <summary>What gets typed text.</summary>
    public IHearsKeys? Focus { get; private set; }

    /// <summary>Off while something plays that nobody may disturb.</summary>
    public bool IsOpen { get; set; } = true;

    public bool IsDown(Key key) => down.Contains(key);

    public void FocusOn(IHearsKeys? taker)
    {
        if (Focus == taker) return;
        var old = Focus;
        Focus = taker;
        old?.OnFocusLost();
    }

    // What window and tests report, in window pixels from the upper left.

    public void ReportMove(Vector2 windowPixel) => reports.Enqueue(() => pixel = windowPixel);
    public void ReportPress() => reports.Enqueue(BeginPress);
    public void ReportRelease() => reports.Enqueue(EndPress);
    public void ReportWheel(float notches) => reports.Enqueue(() => Wheel(notches));
    public void ReportText(string text) => reports.Enqueue(() => Focus?.OnText(text));
    public void ReportKey(Key key, bool isDown) => reports.Enqueue(() => TurnKey(key, isDown));

    private bool IsDeaf => !IsOpen || stage.Scenes.IsSwitching;

    internal void Step()
    {
        var count = reports.Count;
        do
        {
            if (count-- > 0) Guard(reports.Dequeue());
            Guard(followPointer);
        }
        while (count > 0);
    }

    private void FollowPointer()
    {
        var before = Pointer;
        Pointer = stage.Screen.ToUnits(pixel);
        if (press is { } held && Pointer != before) Drag(held, before);
        Hover();
    }

    private void BeginPress()
    {
        Pointer = stage.Screen.ToUnits(pixel);
        if (IsDeaf || stage.Interface.Under(Pointer).FirstOrDefault()?.Node is not { } hit)
        {
            if (!IsDeaf) FocusOn(null);
            return;
        }

        if (Focus is Component focus && !hit.IsBelow(focus.Node)) FocusOn(null);
        press = new Press(hit, Pointer)
        {
            Pressed = hit.GetAbove<IHearsPress>(),
            Clicked = hit.GetAbove<IHearsClick>(),
            Dragged = hit.GetAbove<IHearsDrag>(),
        };
        press.Key = press.Clicked?.ClickKey;
        press.Pressed?.OnPress(new PointerEvent(Pointer, default, hit));
    }

    private void EndPress()
    {
        if (press is not { } ended) return;
        press = null;
        Pointer = stage.Screen.ToUnits(pixel);
        var e = new PointerEvent(Pointer, Pointer - ended.At, ended.Hit);
        if (ended.IsDrag && IsAlive(ended.Dragged)) Guard(() => ended.Dragged!.OnDragEnd(e));
        if (IsAlive(ended.Pressed)) Guard(() => ended.Pressed!.OnRelease(e));
        if (ended.IsDrag && ended.Dragged is not null || ended.Clicked is null || IsDeaf) return;

        var under = stage.Interface.Under(Pointer).FirstOrDefault()?.Node.GetAbove<IHearsClick>();
        if (under is null) return;
        if (under == ended.Clicked || !IsAlive(ended.Clicked) && ended.Key is not null && Equals(under.ClickKey, ended.Key))
            under.OnClick(e);
    }

    private void Drag(Press held, Vector2 before)
    {
        if (!IsAlive(held.Dragged)) return;
        if (!held.IsDrag)
        {
            if (Vector2.Distance(Pointer, held.At) < DragStart) return;
            held.IsDrag = true;
            before = held.At;
            held.Dragged!.OnDragBegin(new PointerEvent(held.At, default, held.Hit));
        }

        held.Dragged!.OnDrag(new PointerEvent(Pointer, Pointer - before, held.Hit));
    }

    private void Wheel(float notches)
    {
        Pointer = stage.Screen.ToUnits(pixel);
        if (IsDeaf || stage.Interface.Under(Pointer).FirstOrDefault()?.Node is not { } hit) return;
        hit.GetAbove<IHearsWheel>()?.OnWheel(new PointerEvent(Pointer, default, hit), notches);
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
            if (IsAlive(old) && hit?.IsBelow(((Component)old).Node) == true) continue;
            hovered.RemoveAt(i);
            if (IsAlive(old)) old.OnLeave();
        }

        for (var at = hit; at is not null; at = at.Parent)
        {
            if (at.Get<IHearsHover>() is not { } found || hovered.Contains(found)) continue;
            hovered.Add(found);
            found.OnEnter();
        }
    }

    private void TurnKey(Key key, bool isDown)
    {
        if (isDown)
        {
            down.Add(key);
            if (!IsDeaf && key != Key.Escape) Focus?.OnKey(key, IsDown(Key.Shift), IsDown(Key.Control));
            return;
        }

        var was = down.Remove(key);
        if (!was || key != Key.Escape || IsDeaf) return;
        if (Focus is not null)
        {
            FocusOn(null);
            return;
        }

        foreach (var taker in BackTakers())
            if (taker.OnBack()) return;
    }

    private IHearsBack[] BackTakers() => stage.Root.WithAllBelow().Concat(stage.Kept.WithAllBelow())
        .Where(n => n.IsActive).SelectMany(n => n.Components).OfType<IHearsBack>()
        .Where(t => ((Component)t).IsActive).Reverse().ToArray();

    private static bool IsAlive(object? component) => component is Component { IsActive: true };

    private static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Error("Input", error);
        }
    }

    private sealed class Press(Node hit, Vector2 at)
    {
        public Node Hit => hit;
        public Vector2 At => at;
        public IHearsPress? Pressed { get; init; }
        public IHearsClick? Clicked { get; init; }
        public IHearsDrag? Dragged { get; init; }
        public object? Key { get; set; }
        public bool IsDrag { get; set; }
    }
}
