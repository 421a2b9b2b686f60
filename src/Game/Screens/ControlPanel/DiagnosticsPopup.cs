using System.Reflection;
using System.Runtime.InteropServices;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the support staff ask for first: whose game it is, which version, and on what computer.</summary>
internal static class DiagnosticsPopup
{
    private const float Width = 440, Height = 196, Margin = 24, CaptionHeight = 17, IDTop = 48, VersionTop = 96, VersionHeight = 40;
    private const double SecondsToTell = 2;

    private static AppDelegate App => AppDelegate.Instance;

    /// <summary>By which the makers find what was changed since.</summary>
    private static string Build
    {
        get
        {
            var assembly = typeof(DiagnosticsPopup).Assembly;
            var change = assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+') ?? [];
            return change is [_, { Length: >= 7 } name] ? name[..7] : $"{assembly.GetName().Version?.Revision}";
        }
    }

    public static void Open(Stage stage)
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.InitWithSize(Width, Height);
        popup.CloseByAnswers();
        popup.SetTitle(StringForKey("Diagnostics"));
        popup.ImageView.Node.IsOn = popup.ScrollView.Node.IsOn = false;
        AddPlayer(popup.PopupView);
        AddVersion(popup.PopupView);

        popup.SetNoTitle(StringForKey("Cancel"));
        popup.SetYesTitle(StringForKey(stage.HasSupport() ? "Send Diagnostics" : "View Report"));
        popup.SetYesBlock(() => App.OfferSupportReport("Diagnostics"));
        popup.Show();
    }

    /// <summary>A tap copies the id, which nobody likes to type.</summary>
    private static void AddPlayer(Node panel)
    {
        var caption = AddLine(IDTop, CaptionHeight, panel);
        (caption.Text, caption.Colour) = (StringForKey("Player ID"), LMColors.LMColorBlueGlow);

        var id = UIKit.AddButton(Margin, IDTop + CaptionHeight, Width - 2 * Margin, CaptionHeight + 4, panel);
        id.Node.Name = "PlayerID";
        UIKit.SetLabelFont(id.Label!, "FiraCode-Light");
        UIKit.SetLabelSize(id.Label!, 13);
        (id.Label!.Align, id.Label.Spacing, id.Label.IsPlain, id.Label.Colour) = (Align.MiddleLeft, 0, true, Tint.White);
        id.Text = App.PlayerID;
        id.Clicked += () =>
        {
            Clipboard.Text = App.PlayerID;
            caption.Text = StringForKey("Copied");
            id.After(SecondsToTell, () => caption.Text = StringForKey("Player ID"), nameof(Clipboard));
        };
    }

    private static void AddVersion(Node panel) => AddLine(VersionTop, VersionHeight, panel).Text = StringForKey(
        "Oravine %@ (%@)\n%@, %@", App.Services.Surroundings.Version, Build, $"{RuntimeInformation.OSArchitecture}", RuntimeInformation.OSDescription);

    private static Label AddLine(float top, float height, Node panel)
    {
        var label = UIKit.AddLabel(Margin, top, Width - 2 * Margin, height, panel, Lettering.RowLine);
        (label.Align, label.Colour, label.TakesTouches) = (Align.UpperLeft, Tint.White, false);
        return label;
    }
}
