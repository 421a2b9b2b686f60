using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The game's languages, each under its own name. The choice is confirmed in the chosen language.</summary>
public static class LanguageSelectionTable
{
    private const float Margin = 10, Top = 44, Foot = 50, Widest = 400;

    private static readonly ImmutableArray<string> languages =
        [.. Core.Language.All.Select(language => language.Name).Order(StringComparer.Ordinal)];

    /// <summary>Opens the list in a popup.</summary>
    public static void SelectLanguageTapped(Stage stage)
    {
        var popup = TRPopupView.New<LMPopup>(stage);
        var rows = languages.Length * (ListRow.UsualLength + TableView.Gap) - TableView.Gap;
        popup.InitWithSize(Length.Min(stage.ScreenWidth("SafeArea") / 2, Widest),
            Length.Min(stage.ScreenHeight("SafeArea") - Margin, Top + rows + Foot));
        popup.SetTapToDismiss(false);
        popup.SetTitle(StringForKey("Select Language"));
        popup.ImageView.Node.Destroy();
        popup.ScrollView.Node.Destroy();

        var panel = popup.PopupView;
        var frame = new Area(Margin, Foot, panel.Width() - 2 * Margin, panel.Height() - Top - Foot);
        PaletteTable.AddVerticalTable(frame, panel, () => [[.. languages.Select(language => Row(stage, language))]])
            .Controller.InitForTutorial(); // nothing is decided yet
        var cancel = UIKit.AddLMButton((panel.Width() - 150) / 2, panel.Height() - 40, 150, 30, panel);
        cancel.Text = StringForKey("Cancel");
        cancel.InitForTutorial();
        cancel.Clicked += popup.DismissPopup;
        popup.Show();
    }

    private static ListRow Row(Stage stage, string language) => new(StringForKeyAndLanguage(language, language))
    {
        Key = language,
        Subtitle = () => EnglishName(language),
        IsChosen = () => CurrentLanguage() == language,
        Tapped = () => Confirm(stage, language),
    };

    private static string EnglishName(string language) => language switch
    {
        "ChineseSimplified" => "Simplified Chinese",
        "ChineseTraditional" => "Traditional Chinese",
        _ => language,
    };

    private static void Confirm(Stage stage, string language) => stage.Show(new Popup(
        StringForKeyAndLanguage(language, language), StringForKeyAndLanguage("Are you sure you want to change the in-game language?", language),
        AppDelegate.Instance.CurrentGame?.FactionIcon() ?? "", null,
        new PopupButton(StringForKeyAndLanguage("Confirm", language), () => SetSelectedLanguage(stage, language)),
        new PopupButton(StringForKeyAndLanguage("Cancel", language)))
    {
        ClosesBeside = false, EscapeCloses = true,
    });

    /// <summary>Builds the open screen anew in that language. From now on it goes before one given at the start.</summary>
    public static void SetSelectedLanguage(Stage stage, string language)
    {
        var settings = AppDelegate.Instance.Archive;
        settings.Save(language, LMConstants.LMLanguageSelectionUDKey);
        Open(Path.Combine(stage.Assets.Folder, "texts"),
            () => settings.Load(LMConstants.LMLanguageSelectionUDKey),
            chosen => settings.Save(chosen, LMConstants.LMLanguageSelectionUDKey));
        if (AppDelegate.Instance.CurrentGame is { } game) game.Orbit.NameMoons(game);
        stage.RepeatOpenLesson();
        stage.Scenes.Load(stage.Scenes.Active);
    }
}
