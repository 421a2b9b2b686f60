using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What opens over the title in the menu's place: a heading, an X, and below them whatever the panel is about.</summary>
/// <param name="heading">In English, to be looked up.</param>
public abstract class TitlePanel(string heading, Action closed) : Component
{
    protected const float HeaderHeight = 50, FadeSeconds = 0.25f;

    private static readonly Lettering Header = new("Montserrat-ExtraLight", 17, 42);

    public void Leave() => Run(UIKit.FadeOut(Node, FadeSeconds, 0, shouldDestroy: true, null));

    protected override void OnCreated()
    {
        Frame.FillParent();
        var header = UIKit.AddLabel(0, 0, Frame.Width, HeaderHeight, Node);
        header.Text = StringForKey(heading);
        header.Colour = Tint.White;
        Header.SetOn(header);

        Roads.AddCloseButton(Node, closed);
        Run(UIKit.FadeIn(Node, FadeSeconds, FadeSeconds, null));
    }
}
