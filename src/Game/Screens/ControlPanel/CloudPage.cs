using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The control panel's third page, where the makers have a server for it: who is signed in, and when his worlds were last safe.</summary>
internal static class CloudPage
{
    private const float Icon = 22, IconLeft = 25, TextLeft = 62, TitleHeight = 16, LineHeight = 18, QuestionWidth = 375, QuestionHeight = 150;

    private static readonly TimeSpan LongestAgo = TimeSpan.FromDays(5 * 365);

    private static CloudSaveManager Cloud => AppDelegate.Instance.Cloud!;

    /// <summary>While he signs in nobody knows yet whether there is anything to choose.</summary>
    private static bool AwaitsChoice => Cloud is { AwaitsChoice: true, Work: not CloudWork.SignIn };

    public static IEnumerable<PanelButton[]> Rows(Stage stage)
    {
        yield return
        [
            new(() => StringForKey(Cloud.IsSignedIn ? "Sign Out" : "Sign In"), () =>
            {
                if (Cloud.IsSignedIn) AskToSignOut(stage);
                else Cloud.SignIn();
            }),
        ];
        yield return
        [
            PanelButton.Switch(() => StringForKey(Cloud.AutoSyncEnabled ? "Auto Sync: ON" : "Auto Sync: OFF"),
                () => Cloud.AutoSyncEnabled = !Cloud.AutoSyncEnabled),
            new(() => StringForKey(AwaitsChoice ? "Choose An Option" : "Upload Now"), Cloud.UploadNow),
        ];
    }

    /// <summary>Below the buttons.</summary>
    public static void AddLastUpload(Node page, float top)
    {
        var icon = UIKit.AddImage(IconLeft, top + (TitleHeight + LineHeight - Icon) / 2, Icon, Icon, page);
        (icon.PictureName, icon.Colour, icon.TakesTouches) = ("Icon_Cloud", LMColors.LMColorBlueGlow, false);
        AddLine(page, top, TitleHeight, Lettering.SectionLine, LMColors.LMColorBlueGlow).Following(() => Parts().Title);
        AddLine(page, top + TitleHeight, LineHeight, Lettering.Dialog, Tint.White).Following(() => Parts().Value);
    }

    /// <summary>"Last Upload: Never" stands in two lines.</summary>
    private static (string Title, string Value) Parts()
    {
        var text = LastUpload();
        var end = text.IndexOfAny([':', '：']) + 1;
        return (text[..end], text[end..].Trim());
    }

    private static string LastUpload()
    {
        if (AwaitsChoice) return StringForKey("Not Combined Yet: Your Worlds Here And In The Cloud");
        if (Cloud.HasUploadFailed) return StringForKey("Last Upload: Failed");

        var clock = Cloud.Stage.Clock;
        return Cloud.LastUpload is { } last && (clock.UtcNow - last).Duration() < LongestAgo
            ? StringForKey("Last Upload: %@", TimeZoneInfo.ConvertTimeFromUtc(last, clock.Zone).ToLocalizedString())
            : StringForKey("Last Upload: Never");
    }

    private static Label AddLine(Node page, float top, float height, Lettering lettering, Tint colour)
    {
        var label = UIKit.AddLabel(TextLeft, top, page.Width() - TextLeft, height, page, lettering);
        (label.Colour, label.Align, label.TakesTouches) = (colour, Align.MiddleLeft, false);
        return label;
    }

    private static void AskToSignOut(Stage stage)
    {
        stage.Show(new Popup(
            StringForKey("Log Out"), StringForKey("Are you sure you want to log out?"), "", null,
            new PopupButton(StringForKey("Yes"), () => Leave(signsOut: true)), new PopupButton(StringForKey("No"), () => Leave(signsOut: false)))
        {
            Size = (QuestionWidth, QuestionHeight), ClosesBeside = false, IsCentred = true,
        });

        void Leave(bool signsOut)
        {
            if (signsOut) Cloud.SignOut();
            stage.First<ControlPanel>()?.DismissPopup();
        }
    }
}
