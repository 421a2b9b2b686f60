/*
 * Starts the animations of a widget as steps that run on its Group, which Host adds when it is
 * first needed. Moves to a place go through After, which waits and only then builds the steps; the
 * slides from an edge, sizes, turns and fades hand their delay on instead. Callers give heights
 * counted upwards from the parent's lower edge, and TopOf turns them into what UIKit expects. A
 * text's colour is the exception: it runs on the label itself.
 */
using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

// Moves, sizes and fades. They end with the widget; a later one takes the place of one that still runs.
public static partial class Palette
{
    /// <summary>
    /// The corner is the lower left one. In a parent 600 high, a widget 40 high with its corner at
    /// 100 has its upper edge at 140, which TopOf turns into -460. Height and parent are read after
    /// the delay.
    /// </summary>
    public static void AnimateToPosition(Node widget, Vector2 corner, float duration, float delay = 0) =>
        After(widget, delay, () => UIKit.AnimateToPosition(corner.X, TopOf(widget, corner.Y + widget.Height()), duration, widget, overrideAbs: true));

    /// <summary>
    /// The start is read once the delay is over, so that what moved the widget meanwhile counts. A
    /// positive Y goes up.
    /// </summary>
    public static void AnimateByDistance(Node widget, Vector2 distance, float duration, float delay = 0) =>
        After(widget, delay, () => UIKit.AnimateToPosition(
            widget.Left() + distance.X, widget.Top() + distance.Y, duration, widget, overrideAbs: true));

    public static void AnimateLeft(Node widget, float x, float duration, float delay = 0) =>
        After(widget, delay, () => UIKit.AnimateLeft(x, duration, widget));

    public static void AnimateRight(Node widget, float x, float duration, float delay = 0) =>
        After(widget, delay, () => UIKit.AnimateRight(x, duration, widget));

    /// <summary>
    /// The left edge is read at the call, before any delay: a sideways move made in between would
    /// be taken back.
    /// </summary>
    public static void AnimateBottom(Node widget, float y, float duration, float delay = 0) =>
        AnimateToPosition(widget, new Vector2(widget.Left(), y), duration, delay);

    /// <summary>
    /// Here y is where the upper edge ends up: 140 for a widget 40 high makes a corner at 100.
    /// </summary>
    public static void AnimateTop(Node widget, float y, float duration, float delay = 0) =>
        AnimateToPosition(widget, new Vector2(widget.Left(), y - widget.Height()), duration, delay);

    /// <summary>
    /// Half the size at the time of the call is taken off: a centre at (200, 100) and a size of 80
    /// by 40 give the corner (160, 80).
    /// </summary>
    public static void AnimateCenter(Node widget, Vector2 centre, float duration, float delay = 0) =>
        AnimateToPosition(widget, centre - widget.Frame.Size / 2, duration, delay);

    public static void AnimateInFromLeft(Node widget, float duration, float delay = 0) =>
        Run(widget, UIKit.AnimateInFromLeft(duration, widget, hasDelay: false, delay));

    public static void AnimateInFromRight(Node widget, float duration, float delay = 0) =>
        Run(widget, UIKit.AnimateInFromRight(duration, widget, hasDelay: false, delay));

    public static void AnimateInFromTop(Node widget, float duration, float delay = 0) =>
        Run(widget, UIKit.AnimateInFromTop(duration, widget, hasDelay: false, delay));

    public static void AnimateInFromBottom(Node widget, float duration, float delay = 0) =>
        Run(widget, UIKit.AnimateInFromBottom(duration, widget, hasDelay: false, delay));

    /// <summary>
    /// Goes from the size found by the inner function to the given one: from 40 to 80, an eased
    /// part of 0.5 gives 60.
    /// </summary>
    public static void AnimateSize(Node widget, Vector2 size, float duration, float delay = 0) =>
        Run(widget, Change.Of(widget, "Size", delay, duration, () =>
        {
            var from = widget.Frame.Size;
            return part => widget.Frame.Size = Vector2.Lerp(from, size, Change.Eased(part));
        }));

    /// <summary>
    /// The degrees are the final angle, not an amount, and the way there isn't shortened: from 350
    /// to 10 it turns back by 340.
    /// </summary>
    public static void AnimateRotation(Node widget, float degrees, float duration, float delay = 0) =>
        Run(widget, Change.Of(widget, "Turn", delay, duration, () =>
        {
            var from = widget.Frame.Turn;
            return part => widget.Frame.Turn = float.Lerp(from, degrees, Change.Eased(part));
        }));

    public static void FadeIn(Node widget, float duration = 0.25f, float delay = 0) =>
        Run(widget, UIKit.FadeIn(widget, duration, delay, null));

    public static void FadeOut(Node widget, float duration = 0.25f, float delay = 0, bool shouldDestroy = false) =>
        Run(widget, UIKit.FadeOut(widget, duration, delay, shouldDestroy, null));

    public static void AnimateColor(Label text, Tint target, float duration = 1) => text.Run(text.FadeTextColor(target, duration));

    public static void DelayedAction(Node widget, float delay, Action action) => Host(widget).After(delay, action);

    /// <summary>
    /// Takes a function rather than finished steps, so that positions are read when the move
    /// begins. Without a delay it begins within the call.
    /// </summary>
    private static void After(Node widget, float delay, Func<IEnumerator<Wait>> begin)
    {
        if (delay > 0) DelayedAction(widget, delay, () => Run(widget, begin()));
        else Run(widget, begin());
    }

    private static void Run(Node widget, IEnumerator<Wait> steps) => Host(widget).Run(steps);
    private static Group Host(Node widget) => widget.GetOrAdd<Group>();

    /// <summary>The first kit counts from the upper edge.</summary>
    private static float TopOf(Node widget, float y) => y - widget.Parent!.Height();
}
