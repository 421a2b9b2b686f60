using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The control panel's second page. What is chosen here holds for all games, at once and after the next start.</summary>
internal static class SettingsPage
{
    private static AppDelegate App => AppDelegate.Instance;

    public static IEnumerable<PanelButton[]> Rows(Stage stage)
    {
        PanelButton size = new("Resolution", () => InterfaceSize.Ask(stage));
        yield return App.ClearCache is { } clear ? [size, new("Clear Cache", () => AskToClear(stage, clear))] : [size];
        yield return
        [
            PanelButton.Switch(() => StringForKey(IsOn(LMConstants.LMMusicPreferenceUDKey) ? "Music: ON" : "Music: OFF"), App.ToggleMusic),
            PanelButton.Switch(() => StringForKey(IsOn(LMConstants.LMBeepsPreferenceUDKey) ? "Beeps: ON" : "Beeps: OFF"), App.ToggleBeeps),
        ];
        yield return [PanelButton.Switch(() => StringForKey("Performance: %@", StringForKey(NameOf(App.GlobeDetail))), App.ChangeGlobeDetail)];
        yield return
        [
            PanelButton.Switch(() => StringForKey(IsOn(LMConstants.LMSpaceshipsEnabledUDKey) ? "Ships: ON" : "Ships: OFF"), App.ToggleShips),
            new("Terms & Privacy", () => AgreedTexts.Open(stage)),
        ];
    }

    private static bool IsOn(string setting) => App.Archive.LoadBool(setting);

    private static string NameOf(GlobeDetail detail) => detail switch
    {
        GlobeDetail.Low => "Fastest",
        GlobeDetail.Middle => "Simple",
        _ => "Fantastic",
    };

    private static void AskToClear(Stage stage, Action clear) => stage.Show(new Popup(
        StringForKey("Clear Cache"),
        StringForKey("Oravine saves planet textures for faster performance, but these textures can build up over time, especially after you've "
            + "stopped playing on a given world. Deleting these textures can free up storage space on your device, at the cost of temporarily "
            + "slowing Oravine's performance.\n\nAre you sure you want to clear the cache?"),
        stage.OpenGame()?.FactionIcon() ?? "", null,
        new PopupButton(StringForKey("Confirm"), clear), new PopupButton(StringForKey("Cancel"))));
}
