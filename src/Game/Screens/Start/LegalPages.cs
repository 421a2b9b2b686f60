using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The reader of the legal texts, over whatever screen is open.</summary>
public static class LegalPages
{
    private const float Margin = 60, Top = 52, TitleTop = 12, TitleHeight = 28, LargerIdeographs = 14;

    public static void TappedTermsOfService(this Stage stage) => Open(stage, LegalText.TermsOfService);
    public static void TappedPrivacyPolicy(this Stage stage) => Open(stage, LegalText.PrivacyPolicy);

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
        UIKit.SetToRect(Margin, Top, width - 2 * Margin, height - Top - TitleTop, popup.ScrollView.Node);

        Roads.AddCloseButton(popup.PopupView, popup.DismissPopup);
        popup.Show();
    }
}
