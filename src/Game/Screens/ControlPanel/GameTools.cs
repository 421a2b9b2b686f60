using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What a player reaches for beside the game itself, whatever button leads there.</summary>
public static class GameTools
{
    public static void ShowControlPanel(this Stage stage) => ControlPanel.Open(stage);

    public static void ShowMap(this Stage stage) => MapPopup.Open(stage);

    /// <summary>Asks before the world stands still. Whether it does, <see cref="PauseSwitch.IsOn"/> tells.</summary>
    public static void TogglePause(this Stage stage)
    {
        if (stage.OpenGame() is { } game && new PauseSwitch(game).Toggle() is { } popup) stage.Show(popup);
    }
}
