using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The shop through which the game has come: its name appears, stays for a moment and goes. Any press ends it.</summary>
internal sealed class ChannelSplash(Channel channel, Action ended) : Component
{
    private const float Top = 132, Height = 50, FadeSeconds = 4 / 3f;
    private const double SecondsShown = 1;

    private static readonly Lettering Letters = new("Montserrat-ExtraLight", 36, 14);

    protected override void OnStarted()
    {
        Frame.FillParent();
        AnyPress.Add(Node, End);
        var name = UIKit.AddLabel(0, Top, Frame.Width, Height, Node);
        Letters.SetOn(name);
        (name.Text, name.Colour, name.TakesTouches) = ($"{channel}", Tint.White, false);
        Run(UIKit.FadeIn(name.Node, FadeSeconds, 0, null));
        After(FadeSeconds + SecondsShown, () => Run(UIKit.FadeOut(name.Node, FadeSeconds, 0, shouldDestroy: false, End)));
    }

    private void End()
    {
        if (!Node.IsAlive) return;
        Node.Destroy();
        ended();
    }
}
