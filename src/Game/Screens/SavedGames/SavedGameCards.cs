using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>How saved games look in every list of them, and what a tap on one asks.</summary>
public static class SavedGameCards
{
    private static AppDelegate App => AppDelegate.Instance;

    /// <param name="width">Of the card.</param>
    /// <param name="tellsWorld">For lists that hold games on several worlds.</param>
    public static ListRow Card(Stage stage, LMSavedGameSummary saved, float width, bool tellsWorld)
    {
        var day = TimeZoneInfo.ConvertTimeFromUtc(saved.SavedDate, stage.Clock.Zone).ToLocalizedString();
        var comma = LMLocalization.Language.Comma.Replace(" ", "  ");
        var line = tellsWorld ? StringForKey(saved.PlanetName) + comma + day : day;
        return new ListRow(() => Title(saved))
        {
            Key = saved.GameID, Length = width, IsCard = true, Subtitle = () => line, Icon = $"Faction_{(int)saved.FactionID}",
            Content = saved.IsLimitedTimeEventGame ? new ListContent("event", card => card.AddOutline(LMColors.LMParadiseGreen)) : null,
            Tapped = () => AskAbout(stage, saved),
        };
    }

    /// <summary>Load it or delete it.</summary>
    private static void AskAbout(Stage stage, LMSavedGameSummary saved)
    {
        // The open game's file may be minutes old.
        App.CurrentGame?.SaveGame();
        var game = App.Archive.LoadGame(saved.GameID)?.Game;
        var figures = (game?.SummaryNow(App.Services.Surroundings) ?? saved.PlanetDesc).Split("\n\n");

        var popup = Question(stage, saved, LMLocalization.Language.Upper(StringForKey(saved.PlanetName)), figures[0]);
        if (figures.Length > 1) popup.AddSecondColumn(figures[1]);
        popup.SetYesTitle(StringForKey("Load Game"));
        popup.SetYesBlock(() =>
        {
            if (!App.ContinueGame(saved.GameID)) stage.Show(new Popup(StringForKey("Error"), StringForKey("This world can't be read."), "Error"));
        });
        popup.SetNoTitle(StringForKey("Delete"));
        popup.SetNoBlock(() => AskToDelete(stage, saved));
        popup.AddCancelButton(null);
        popup.Show();
    }

    private static void AskToDelete(Stage stage, LMSavedGameSummary saved)
    {
        var popup = Question(stage, saved, StringForKey("Delete Game"), StringForKey("Are you sure you want to delete this game?"));
        popup.SetYesTitle(StringForKey("Confirm"));
        popup.SetYesBlock(() => App.DeleteGame(saved.GameID));
        popup.SetNoTitle(StringForKey("Cancel"));
        popup.Show();
    }

    private static LMPermissionPopup Question(Stage stage, LMSavedGameSummary saved, string title, string text)
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.Init();
        popup.CloseByAnswers();
        popup.SetTitle(title);
        popup.SetSummary(text);
        popup.SetImage($"Faction_{(int)saved.FactionID}");
        return popup;
    }

    /// <summary>The open game is asked itself.</summary>
    private static string Title(LMSavedGameSummary saved)
    {
        if (saved.EventTitle != "") return StringForKey(saved.EventTitle);

        var open = App.CurrentGame is { } game && game.GameID == saved.GameID ? game : null;
        var isPaused = open?.IsPaused ?? saved.IsPaused;
        if (!isPaused && App.Archive.LoadAll().VictoryHistory.Contains(saved.GameID)) return StringForKey("Victory Achieved");

        return StringForKey(isPaused ? "Game Paused (%.0f%%)" : "In Progress (%.0f%%)",
            NumberText.Of((open?.Independence ?? saved.Independence) * 100));
    }
}
