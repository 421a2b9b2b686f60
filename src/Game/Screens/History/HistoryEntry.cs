using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>What the diary tells of one entry, in the right half of the screen.</summary>
internal sealed class HistoryEntry : Component
{
    private const float SlideSeconds = 0.1f, BesideList = 10, Left = 18, Right = 28, TitleTop = 9, TitleHeight = 30, TextTop = 56, Foot = 18;

    public LMDictionary Entry { get; private set; } = null!;

    public static HistoryEntry Open(LMDictionary entry, Node screen, float top)
    {
        var panel = screen.AddChild(nameof(HistoryEntry)).Add<HistoryEntry>();
        panel.Entry = entry;
        var width = screen.Width() / 2;
        UIKit.SetToRect(width + BesideList, top, width - BesideList, screen.Height() - top, panel.Node);
        panel.Build();
        panel.Run(UIKit.AnimateInFromRight(SlideSeconds, panel.Node, false, 0));
        return panel;
    }

    /// <summary>Slides out and is gone.</summary>
    public void Leave() => Run(SlideOut());

    private IEnumerator<Wait> SlideOut()
    {
        yield return Wait.For(UIKit.AnimateLeft(Stage.Screen.WindowInUnits.Right, SlideSeconds, Node));
        Node.Destroy();
    }

    private void Build()
    {
        UIKit.AddPlate(PanelSide.Right, Frame.Width, Frame.Height, Node).Colour = LMColors.Shade;
        UIKit.AddImage(0, 0, 0.75f, Frame.Height, Node).Colour = LMColors.LMColorBlueGlow.WithAlpha(0.4f);

        var width = Frame.Width - Left - Right;
        var title = UIKit.AddLabel(Left, TitleTop, width, TitleHeight, Node, Lettering.PanelTitle);
        (title.Align, title.IsPlain) = (Align.MiddleLeft, true);
        title.Text = LMLocalization.Language.Upper(Entry.ValueForKey("title") ?? "");
        UIKit.AddImage(Left, TitleTop + TitleHeight, width, 0.75f, Node).Colour = LMColors.LMColorBlueGlow.WithAlpha(0.6f);

        var text = Prefabs.ScrollTextView(Node);
        UIKit.SetToRect(Left, TextTop, width, Frame.Height - TextTop - Foot, text.Node);
        (text.Label.Text, text.Label.IsPlain) = (Entry.ValueForKey("message") ?? "", true);
    }
}
