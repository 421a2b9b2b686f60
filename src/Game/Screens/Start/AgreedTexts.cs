using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Both legal texts for who has agreed to them, and the way to take that back.</summary>
internal static class AgreedTexts
{
    private const float Width = 600, Height = 154, PagesTop = 46, Margin = 10;

    public static void Open(Stage stage)
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage, nameof(AgreedTexts));
        popup.InitWithSize(Width, Height);
        popup.SetTitle(StringForKey("Terms & Privacy"));
        popup.ImageView.Node.IsOn = popup.ScrollView.Node.IsOn = false;
        var half = (Width - 3 * Margin) / 2;
        LegalPages.AddWay(LegalText.TermsOfService, Margin, PagesTop, half, popup.PopupView);
        LegalPages.AddWay(LegalText.PrivacyPolicy, 2 * Margin + half, PagesTop, half, popup.PopupView);
        popup.SetNoTitle(StringForKey("Take Back Consent"));
        popup.SetNoBlock(() => AskToTakeBack(stage));
        popup.SetYesTitle(StringForKey("Done"));
        popup.Show();
    }

    private static void AskToTakeBack(Stage stage) => stage.Show(new Popup(StringForKey("Take Back Consent"), StringForKey(
            "Your worlds are saved, and the game closes. From then on nothing leaves this computer, until you agree again at the next start.\n\n"
            + "Do you want to take back your consent?"),
        "Question", null, new PopupButton(StringForKey("Confirm"), TakeBack), new PopupButton(StringForKey("Cancel"))));

    private static void TakeBack()
    {
        var app = AppDelegate.Instance;
        Log.Write("The player has taken back his consent.");
        Consent.TakeBack(app.Services.Device);
        app.Services.Online.IsAllowed = false;
        app.Quit();
    }
}
