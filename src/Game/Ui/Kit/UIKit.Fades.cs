using Oravine.Engine;

namespace Oravine.Game;

// Routines that fade views.
public static partial class UIKit
{
    /// <summary>What fades in takes touches from the beginning, what fades out takes none any more.</summary>
    public static IEnumerator<Wait> FadeInOut(Node? view, float duration, float delay, bool fadeIn, bool shouldDestroy)
    {
        if (view is not { IsAlive: true }) yield break;
        var group = view.GetOrAdd<Group>();
        group.TakesTouches = group.IsInteractive = fadeIn;
        group.Opacity = fadeIn ? 0 : 1;
        yield return Wait.For(Change.Of(view, "Opacity", delay, duration, () => part => group.Opacity = fadeIn ? part : 1 - part));
        if (shouldDestroy && !fadeIn) view.Destroy();
    }

    /// <summary>The action runs in any case, also when the view is gone.</summary>
    public static IEnumerator<Wait> FadeIn(Node? view, float duration, float delay, Action? onCompleteAction)
    {
        yield return Wait.For(FadeInOut(view, duration, delay, fadeIn: true, shouldDestroy: false));
        onCompleteAction?.Invoke();
    }

    public static IEnumerator<Wait> FadeOut(Node? view, float duration, float delay, bool shouldDestroy, Action? onCompleteAction)
    {
        yield return Wait.For(FadeInOut(view, duration, delay, fadeIn: false, shouldDestroy));
        onCompleteAction?.Invoke();
    }

    /// <summary>Pulses for as long as the view lives, all views in step.</summary>
    public static IEnumerator<Wait> AnimateAlphaBackAndForth(Node view, float duration)
    {
        var group = view.GetOrAdd<Group>();
        while (view.IsAlive)
        {
            var turn = view.Stage.Time.Now / duration % 2;
            group.Opacity = Change.Eased((float)(turn > 1 ? 2 - turn : turn));
            yield return Wait.Frame;
        }
    }

    public static IEnumerator<Wait> AnimateButtonActivation(TRButton button, float duration, float delay, bool isAppearing)
    {
        yield return Wait.For(FadeInOut(button.Node, duration, delay, isAppearing, shouldDestroy: false));
        if (button.IsAlive) button.SetEnabled(isAppearing);
    }
}
