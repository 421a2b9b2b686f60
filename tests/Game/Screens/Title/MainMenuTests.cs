using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public sealed class MainMenuTests : IDisposable
{
    private OpenGameScreen ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void The_planet_awakes_once_then_the_title_leads_to_the_archives_and_back_to_the_planet()
    {
        ui.StopDays();
        ui.Hand.Tap(new Vector2(300, 200)); // where the button lies that leads there
        ui.Stage.Open<MainMenu>();
        ui.Hand.Wait(0.2);
        ui.Hand.Tap(new Vector2(300, 200)); // the second of two clicks
        ui.Hand.Wait(4.5);
        Assert.Empty(ui.Stage.All<TitleWords>());
        ui.Hand.Tap(new Vector2(300, 200));
        ui.Hand.Wait(4.5);
        Assert.True(ui.Shows("ORAVINE"));

        Open();
        Assert.True(ui.Shows("ORAVINE"));
        ui.Hand.Tap(new Vector2(300, 200));
        ui.Hand.Wait(1.2);
        Assert.False(ui.Shows("Tap to Start"));

        ui.Tap("Coming soon");
        ui.Tap("ARCHIVES");
        ui.Hand.Wait(0.5);
        ui.Tap("3. Ethics of Terraforming");
        ui.Tap("5. Portrayals in Fiction");
        Assert.Single(ui.Stage.All<ScrollTextView>());
        Assert.Single(ui.Hand.Texts(), text => text == "PORTRAYALS IN FICTION");

        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(1.2);
        Assert.False(ui.Shows("THE ARCHIVES"));
        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(0.5);
        Assert.Equal(nameof(GameViewController), ui.Screen);
    }

    [Fact]
    public void Without_a_game_the_title_is_where_the_player_stays()
    {
        var game = ui.Game;
        ui.App.ReturnToMainMenu();
        ui.Hand.Wait(5);
        Assert.Null(ui.App.CurrentGame);
        Assert.Single(ui.App.Services.Games.SavedGamesList(), saved => saved.GameID == game.GameID);

        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(0.5);
        Assert.Equal(nameof(MainMenu), ui.Screen);
    }

    [Fact]
    public void Pages_about_the_game_are_listed_where_there_are_any()
    {
        ui.Dispose();
        ui = new OpenGameScreen(services: "game_page = https://oravine.example/\nencyclopedia_page = https://wiki.example/item?id=5");
        ui.CloseNews();
        ui.StopDays();
        ui.Stage.ShowControlPanel();
        ui.Hand.Wait(0.6);
        ui.Tap("Connect");
        ui.Hand.Wait(0.6);
        Check();
        ui.Answer("Done");

        ui.App.Archive.Save(true, "HasSeenAwakening");
        Open();
        ui.Hand.Tap(new Vector2(300, 200));
        ui.Hand.Wait(1.2);
        Assert.False(ui.Shows("Coming soon"));
        ui.Tap("CONNECT");
        ui.Hand.Wait(0.5);
        Check();
        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(1.2);
        Assert.True(ui.Shows("CONNECT") && !ui.Shows("STAY CONNECTED"));

        void Check() => Assert.True(
            ui.Shows("https://wiki.example/item?id=5") && ui.Shows("Halvorn official website") && !ui.Shows("Taptap community"));
    }

    private void Open()
    {
        ui.Stage.Open<MainMenu>();
        ui.Hand.Wait(0.5);
    }
}
