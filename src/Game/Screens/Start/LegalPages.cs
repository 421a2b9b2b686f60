using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The reader of the legal texts, over whatever screen is open.</summary>
public static class LegalPages
{
    private const float Margin = 60, WidestText = 600, Top = 52, TitleTop = 12, TitleHeight = 28, LargerIdeographs = 14;
    private const float WayHeight = 46, WayMargin = 14, ArrowWidth = 30;

    private static readonly ButtonLook Way = new(Shapes.Band(Glass.Row), Shapes.Band(Glass.TouchedRow), Shapes.Band(Glass.Locked));

    /// <summary>A button with the text's name, and what it is about.</summary>
    public static void AddWay(LegalText text, float x, float y, float width, Node parent)
    {
        var way = Prefabs.LMButton(parent, Way);
        UIKit.SetToRect(x, y, width, WayHeight, way.Node);
        way.Clicked += () => Open(parent.Stage, text);
        SetOn(way.Label!, text.Title, Lettering.RowTitle, 4, 22, Tint.White);
        SetOn(UIKit.AddLabel(0, 0, 0, 0, way.Node), text.Line, Lettering.SectionLine, 25, 14, LMColors.LMColorBlueGlow);
        var arrow = UIKit.AddLabel(width - ArrowWidth - 10, 0, ArrowWidth, WayHeight, way.Node, Lettering.RowTitle);
        (arrow.Text, arrow.TakesTouches) = (">", false);

        void SetOn(Label label, string words, Lettering lettering, float top, float height, Tint colour)
        {
            lettering.SetOn(label);
            (label.Text, label.Colour, label.TakesTouches, label.Align) = (StringForKey(words), colour, false, Align.MiddleLeft);
            UIKit.SetToRect(WayMargin, top, width - 2 * ArrowWidth, height, label.Node);
        }
    }

    private static void Open(Stage stage, LegalText text)
    {
        var popup = TRPopupView.New<LMPopup>(stage, nameof(LegalPages));
        var (width, height) = (stage.ScreenWidth(), stage.ScreenHeight());
        popup.InitWithFrame(0, 0, width, height);
        popup.SetTapToDismiss(false);
        popup.ImageView.Node.Destroy();
        popup.SetTitle(StringForKey(text.Title));
        UIKit.SetToRect(0, TitleTop, width, TitleHeight, popup.TitleBar);

        Lettering.LongText.SetOn(popup.SummaryLabel);
        popup.SummaryLabel.Align = Align.UpperLeft;
        var size = Lettering.HasIdeographs ? LargerIdeographs : Lettering.LongText.Size;
        (popup.ScrollView.Size, popup.ScrollView.SmallestSize) = (size, size);
        popup.SummaryLabel.IsPlain = true; // a folder's name is shown as it is
        popup.SummaryLabel.Text = text.Written(PlayerFolder.Place, AppDelegate.Instance.Services.Online.Settings);
        var column = Math.Min(width - 2 * Margin, WidestText);
        UIKit.SetToRect((width - column) / 2, Top, column, height - Top - TitleTop, popup.ScrollView.Node);

        Roads.AddCloseButton(popup.PopupView, popup.DismissPopup);
        popup.Show();
    }
}
