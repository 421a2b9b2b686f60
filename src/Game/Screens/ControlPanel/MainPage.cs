using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The control panel's first page: where else one can go, and whether time passes.</summary>
internal static class MainPage
{
    public static IEnumerable<PanelButton[]> Rows(Stage stage)
    {
        yield return [new("Oravine Store", () => stage.ShowStore(StorePage.Featured))];
        yield return
        [
            PanelButton.Switch(() => StringForKey(stage.OpenGame()?.Paused == true ? "Paused: ON" : "Paused: OFF"), stage.TogglePause),
            new("Switch Games", () => SwitchGamePopup.Open(stage)),
        ];

        PanelButton galaxies = new("Main Menu", stage.Open<BundleListViewController>);
        yield return ConnectPaletteTable.HasPages ? [galaxies, new("Connect", () => ConnectPopup.Open(stage))] : [galaxies];
    }
}
