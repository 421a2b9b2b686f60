using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All that there is of the game while the player's folder can't be written: it says so, and where.</summary>
public static class FolderNotice
{
    private const string Scene = nameof(FolderNotice);

    /// <param name="close">Runs once the player has read it.</param>
    public static void Open(Stage stage, string folder, string? language, Action close)
    {
        Core.LMLocalization.Open(Path.Combine(stage.Assets.Folder, "texts"), () => language, _ => { });
        stage.Scenes.Add(Scene, root =>
        {
            root.AddChild("Canvas").Add<Canvas>();
            stage.Show(new Popup(
                StringForKey("Error"),
                StringForKey("Your worlds and settings are kept in this folder, but Oravine can't write there:\n\n%@\n\nPlease check whether the "
                    + "disk is full, and whether you may change the folder. Then start the game again.", folder),
                "Error", null, new PopupButton(StringForKey("Ok"), close)));
        });
        stage.Scenes.Load(Scene);
    }
}
