using System.Numerics;

namespace Oravine.Engine;

/// <summary>What the pointer did, in canvas units.</summary>
/// <param name="Moved">Since the press, or since the last event of a drag.</param>
/// <param name="Target">What was hit first; the one that hears of it may stand above.</param>
public readonly record struct PointerEvent(Vector2 At, Vector2 Moved, Node Target);

/// <summary>
/// The top-most graphic under the pointer is hit and hides what is behind it. From there an event rises to the
/// nearest node with a component that hears its kind.
/// </summary>
public interface IHearsPress
{
    void OnPress(PointerEvent e);

    /// <summary>Wherever the pointer is by then.</summary>
    void OnRelease(PointerEvent e);
}

/// <summary>Press and release on the same one, without a drag that something above took over.</summary>
public interface IHearsClick
{
    void OnClick(PointerEvent e);

    /// <summary>
    /// What stays the same when a list is rebuilt: a press on the old row and a release on its successor are a click.
    /// </summary>
    object? ClickKey => null;
}

public interface IHearsDrag
{
    void OnDragBegin(PointerEvent e);
    void OnDrag(PointerEvent e);
    void OnDragEnd(PointerEvent e);
}

/// <summary>The wheel: positive is away from the player. It stands for scrolling and for pinching.</summary>
public interface IHearsWheel
{
    void OnWheel(PointerEvent e, float notches);
}

public interface IHearsHover
{
    void OnEnter();
    void OnLeave();
}

/// <summary>Escape, asked from the top-most of those that are seen until one takes it.</summary>
public interface IHearsBack
{
    /// <summary>True when it was meant for this one.</summary>
    bool OnBack();
}

/// <summary>Gets what is typed while it has the focus.</summary>
public interface IHearsKeys
{
    void OnText(string typed);
    void OnKey(Key key, bool shift, bool control);
    void OnFocusLost();
}

public enum Key { None, Escape, Enter, Backspace, Delete, Tab, Left, Right, Up, Down, Home, End, A, C, V, X, Space, F11, Shift, Control }
