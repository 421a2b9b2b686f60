using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Leads from the game in play to the other saved ones.</summary>
public sealed class SwitchGamePopup : TRPopupView
{
    private const float Width = 675, Height = 170, Margin = 10, TitleTop = 3, TitleHeight = 34, ListTop = 52, ListHeight = 50, Gap = 4;
    private const float ButtonWidth = 150, ButtonHeight = 34;

    public static void Open(Stage stage)
    {
        var popup = New<SwitchGamePopup>(stage);
        popup.InitWithSize(Math.Min(stage.ScreenWidth() - 2 * Margin, Width), Height);
        popup.Show();
    }

    public override void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        base.InitWithFrame(x, y, width, height);
        var title = UIKit.AddLabel(Margin, TitleTop, width - 2 * Margin, TitleHeight, PopupView);
        title.Text = StringForKey("Switch Game");
        title.Colour = Tint.White;
        Lettering.PopupTitle.SetOn(title);

        var games = PopupView.AddChild("Games").Add<QuickGameSelectViewController>();
        games.SetupCollectionView(Margin, ListTop, width - 2 * Margin, ListHeight, PopupView);
        (games.CollectionView.Spacing, games.CollectionView.IsCentred) = (Gap, true);

        var none = UIKit.AddLabel(Margin, ListTop, width - 2 * Margin, ListHeight, PopupView);
        none.Text = StringForKey("No Other Saved Games");
        none.TakesTouches = false;
        Lettering.Dialog.SetOn(none);
        none.Node.EachMoment(() => none.IsEnabled = games.CollectionView.IsEmpty);

        var done = UIKit.AddLMButton((width - ButtonWidth) / 2, height - ButtonHeight - Margin, ButtonWidth, ButtonHeight, PopupView);
        done.Text = StringForKey("Done");
        done.Clicked += DismissPopup;
    }
}
