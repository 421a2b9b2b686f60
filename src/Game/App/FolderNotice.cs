using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All that there is of a game that can't use the player's folder: it says why.</summary>
public static class FolderNotice
{
    private const string Scene = nameof(FolderNotice);

    /// <summary>The folder can't be written.</summary>
    /// <param name="close">Runs once the player has read it.</param>
    public static void Open(Stage stage, string folder, string? language, Action close) => Open(stage, language, close, () => StringForKey(
        "Your worlds and settings are kept in this folder, but Oravine can't write there:\n\n%@\n\nPlease check whether the "
        + "disk is full, and whether you may change the folder. Then start the game again.", folder));

    /// <summary>Another game holds the folder. Its window may be hidden behind others, and the player has started a second one.</summary>
    public static void OpenSecond(Stage stage, string? language, Action close) =>
        Open(stage, language, close, () => StringForKey("Oravine is already running. Please look for its other window."));

    private static void Open(Stage stage, string? language, Action close, Func<string> text)
    {
        Core.LMLocalization.Open(Path.Combine(stage.Assets.Folder, "texts"), () => language, _ => { });
        stage.Scenes.Add(Scene, root =>
        {
            root.AddChild("Canvas").Add<Canvas>();
            stage.Show(new Popup(StringForKey("Error"), text(), "Error", null, new PopupButton(StringForKey("Ok"), close)));
        });
        stage.Scenes.Load(Scene);
    }
}
