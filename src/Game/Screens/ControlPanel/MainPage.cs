using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The control panel's first page: where else one can go, and whether time passes.</summary>
internal static class MainPage
{
    private const string GalaxyList = "BundleListViewController";

    public static IEnumerable<PanelButton[]> Rows(Stage stage)
    {
        if (stage.HasStore()) yield return [new("Oravine Store", () => stage.ShowStore(StorePage.Featured))];
        yield return
        [
            PanelButton.Switch(() => StringForKey(stage.OpenGame()?.Paused == true ? "Paused: ON" : "Paused: OFF"), stage.TogglePause),
            new("Switch Games", () => SwitchGamePopup.Open(stage)),
        ];

        List<PanelButton> ways = [];
        if (stage.Scenes.Knows(GalaxyList)) ways.Add(new("Main Menu", () => stage.Scenes.Load(GalaxyList)));
        if (ConnectPaletteTable.HasPages) ways.Add(new("Connect", () => ConnectPopup.Open(stage)));
        if (ways.Count > 0) yield return [.. ways];
    }
}
