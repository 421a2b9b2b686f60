using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All that there is of a game that can't use the player's folder: it says why.</summary>
/// <param name="language">If it isn't the one that the player has chosen.</param>
/// <param name="close">Runs once the player has read it.</param>
public sealed class FolderNotice(Stage stage, string folder, string? language, Action close)
{
    private const string Scene = nameof(FolderNotice);

    /// <summary>The folder can't be written.</summary>
    public void Open() => Show(Text(
        "Your worlds and settings are kept in this folder, but Oravine can't write there:\n\n%@\n\nPlease check whether the "
        + "disk is full, and whether you may change the folder. Then start the game again.", folder));

    /// <summary>Another game holds the folder. Its window may be hidden behind others, and the player has started a second one.</summary>
    public void OpenSecond() => Show(Text("Oravine is already running. Please look for its other window."));

    /// <summary>Another game has closed its window and is still at work in the folder.</summary>
    public void OpenWaiting() => Show(
        Text("The game that you have just closed is still saving your worlds. Oravine opens as soon as that is done."),
        "Please Wait", "Icon_Cloud", "Cancel");

    /// <summary>In English, too, for whoever has chosen no language: he may not read the first one.</summary>
    private string Text(string key, params ReadOnlySpan<string> values)
    {
        var chosen = language ?? ChosenLanguage();
        LMLocalization.Open(Path.Combine(stage.Assets.Folder, "texts"), () => chosen, _ => { });
        string text = StringForKey(key, values), english = Placeholders.Fill(key, values);
        return chosen is null && text != english ? $"{text}\n\n{english}" : text;
    }

    private void Show(string text, string title = "Error", string picture = "Error", string answer = "Ok")
    {
        stage.Scenes.Add(Scene, root =>
        {
            root.AddChild("Canvas").Add<Canvas>();
            stage.Show(new Popup(StringForKey(title), text, picture, null, new PopupButton(StringForKey(answer), close)) { ClosesBeside = false });
        });
        stage.Scenes.Load(Scene);
    }

    /// <summary>Reads the file as it lies there, for nothing may be put in order now.</summary>
    private string? ChosenLanguage()
    {
        var saves = new SaveFolder(folder, stage.Clock, new Encryption());
        return saves.ReadFile<LMData>(saves.DataPath(""))?.ValueForKey(LMConstants.LMLanguageSelectionUDKey);
    }
}
