/*
 * Begin places the streak and starts Shine, which widens it while it fades in, then fades it out
 * and destroys the node, so the whole takes about twice the seconds given.
 */
using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A streak of light that grows out of the middle of the screen and fades, over whatever opens meanwhile.</summary>
internal sealed class Flare : Component
{
    private const float Height = 26, PopupHeight = 225;

    public void Begin(float seconds)
    {
        var (width, height) = (Stage.ScreenWidth(), Stage.ScreenHeight());
        var streak = Node.Add<Image>();
        streak.Drawing = Shapes.Streak;
        streak.TakesTouches = false;
        UIKit.SetToRect(0, (height - PopupHeight - Height) / 2, width, Height, Node);
        Frame.AnchorAt(new Vector2(0.5f));
        // Counted from the middle, 112.5 upwards: the upper edge of something 225 high that stands
        // in the centre.
        Frame.Position = new Vector2(0, PopupHeight / 2);
        Frame.Scale = new Vector2(0.1f, 1);
        Run(Shine(seconds));
    }

    protected override void OnStep() => Node.BringToFront();

    private IEnumerator<Wait> Shine(float seconds)
    {
        // Not waited for, so that it grows during the first fade.
        Run(UIKit.AnimateScale(Node, 1, 1, seconds));
        // The node must outlive this fade, as the next one still needs it.
        yield return Wait.For(UIKit.FadeInOut(Node, seconds, 0, fadeIn: true, shouldDestroy: false));
        yield return Wait.For(UIKit.FadeInOut(Node, seconds, 0, fadeIn: false, shouldDestroy: true));
    }
}
