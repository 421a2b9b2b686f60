using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

// Routines that move and scale views. Whoever starts one is its host: it ends with him, and with the view.
public static partial class UIKit
{
    /// <param name="overrideAbs">Takes y as it is, upwards.</param>
    public static IEnumerator<Wait> AnimateToPosition(Length x, Length y, float duration, Node? view, bool overrideAbs = false) =>
        MoveTo(view, 0, duration, _ => (x, overrideAbs ? y : -Length.Abs(y)));

    public static IEnumerator<Wait> AnimateTop(Length value, float duration, Node? view) =>
        MoveTo(view, 0, duration, at => (at.X, -Length.Abs(value)));

    /// <param name="value">How far below the parent's upper edge the view's lower edge will lie.</param>
    public static IEnumerator<Wait> AnimateBottom(Length value, float duration, Node? view) =>
        MoveTo(view, 0, duration, at => (at.X, -Length.Abs(value - at.Height)));

    public static IEnumerator<Wait> AnimateLeft(Length value, float duration, Node? view) =>
        MoveTo(view, 0, duration, at => (value, at.Y));

    public static IEnumerator<Wait> AnimateRight(Length value, float duration, Node? view) =>
        MoveTo(view, 0, duration, at => (value - at.Width, at.Y));

    // These put the view outside at once, and bring it back to where it was. With hasDelay those that start together
    // arrive one after the other.

    public static IEnumerator<Wait> AnimateInFromTop(float duration, Node? view, bool hasDelay, float delay) =>
        ComeBack(view, duration, hasDelay, delay, v => v.SetBottom(0));

    public static IEnumerator<Wait> AnimateInFromBottom(float duration, Node? view, bool hasDelay, float delay) =>
        ComeBack(view, duration, hasDelay, delay, v => v.SetTop(v.Stage.Screen.WindowInUnits.Y - v.Stage.ScreenHeight()));

    public static IEnumerator<Wait> AnimateInFromLeft(float duration, Node? view, bool hasDelay, float delay) =>
        ComeBack(view, duration, hasDelay, delay, v => v.SetRight(v.Stage.Screen.WindowInUnits.X));

    public static IEnumerator<Wait> AnimateInFromRight(float duration, Node? view, bool hasDelay, float delay) =>
        ComeBack(view, duration, hasDelay, delay, v => v.SetLeft(v.Stage.Screen.WindowInUnits.Right));

    public static IEnumerator<Wait> AnimateScale(Node? view, float x, float y, float duration) =>
        Change.Of(view, "Scale", 0, duration, () =>
        {
            var from = view!.Frame.Scale;
            return part => view.Frame.Scale = Vector2.Lerp(from, new Vector2(x, y), part);
        });

    /// <summary>Waits, starts what shall take so long, and tells when the time is over.</summary>
    public static IEnumerator<Wait> AnimateWithDurationAndDelayAnimationsCompletion(
        float duration, float delay, Action? animations, Action? completion)
    {
        yield return Wait.Seconds(delay);
        animations?.Invoke();
        yield return Wait.Seconds(duration);
        completion?.Invoke();
    }

    public static IEnumerator<Wait> AnimateWithDurationAnimations(float duration, Action? animations) =>
        AnimateWithDurationAndDelayAnimationsCompletion(duration, 0, animations, null);

    public static IEnumerator<Wait> AnimateWithDurationAnimationsCompletion(float duration, Action? animations, Action? completion) =>
        AnimateWithDurationAndDelayAnimationsCompletion(duration, 0, animations, completion);

    private static IEnumerator<Wait> MoveTo(Node? view, double delay, float duration, Func<Frame, (Length X, Length Y)> target) =>
        Change.Of(view, "Position", delay, duration, () =>
        {
            var frame = view!.Frame;
            var (from, to) = ((frame.X, frame.Y), target(frame));
            return part =>
            {
                var way = Change.Eased(part);
                (frame.X, frame.Y) = part < 1 ? (from.X * (1 - way) + to.X * way, from.Y * (1 - way) + to.Y * way) : to;
            };
        });

    private static IEnumerator<Wait> ComeBack(Node? view, float duration, bool hasDelay, float delay, Action<Node> leave)
    {
        if (view is null) return MoveTo(null, 0, 0, at => (at.X, at.Y));
        var rest = (view.Frame.X, view.Frame.Y);
        leave(view);
        return MoveTo(view, delay + (hasDelay ? view.Stage.Chance.Real(0.1f, 0.8f) : 0), duration, _ => rest);
    }
}
