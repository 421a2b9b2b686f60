using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class WorldScreensTests : IDisposable
{
    private const double UntilTheViewArrives = 1.2;

    private readonly OpenGameScreen ui = new();

    /// <summary>Or the running game would tell of its missions meanwhile.</summary>
    public WorldScreensTests() => new PauseSwitch(ui.Game).Pause();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_galaxy_is_unlocked_once_the_player_agrees_even_without_an_open_game()
    {
        ui.Points = 100;
        var account = ui.App.Services.Surroundings.Account;
        ui.App.DeleteGame(ui.Game.GameID);
        Open<BundleListViewController>();

        ui.Tap("X200");
        Assert.True(ui.Shows("This would cost 200 Lumora Points"));
        ui.Answer("Ok");
        ui.Hand.Wait(1);
        ui.Tap("X100");
        ui.Answer("Ok");
        ui.Hand.Wait(1.5);

        Assert.Equal((0, false), (account.LumoraPoints, ui.Shows("X100")));
        ui.Hand.Tap(ui.Stage.All<TRButton>().Last(button => button.Text == "Preview").Node);
        ui.Hand.Wait(1);
        Assert.True(ui.Shows("Ganymede"));
    }

    [Fact]
    public void Going_back_is_possible_from_everywhere_but_not_in_mid_flight()
    {
        ui.Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial));
        ui.Hand.Wait(1);
        ui.Tap("Earth");
        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(UntilTheViewArrives);
        Assert.True(ui.Shows("NEW GAME"));

        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(0.6);
        ui.Tap("Venus");
        ui.Hand.Wait(UntilTheViewArrives);
        Assert.False(ui.Shows("NEW GAME"));

        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(1);
        Assert.Equal(nameof(BundleListViewController), ui.Screen);
        ui.Hand.Strike(Key.Escape);
        ui.Hand.Wait(1);
        Assert.Equal(nameof(GameViewController), ui.Screen);
        Assert.Equal("Mars", ui.App.Sky.Game?.PlanetName);
    }

    [Fact]
    public void A_saved_game_is_opened_or_deleted_by_what_it_is_not_by_where_it_stands()
    {
        var mars = ui.Game;
        mars.Money = 500;
        mars.SaveGame();
        ui.App.Begin(new NewGame("Venus") { Faction = LMFaction.FFI });
        ui.Hand.Wait(1);
        var venus = ui.Game;
        new PauseSwitch(venus).Pause();
        mars.Money = 0; // as if its file were older

        OpenWorld("Mars");
        ui.Tap("Game Paused (0%)");
        ui.Answer("Load Game");
        ui.Hand.Wait(1);
        Assert.Equal((mars.GameID, 500), (ui.Game.GameID, ui.Game.Money));

        // The open game comes back as it is, not as it was saved.
        ui.Game.Money = 700;
        OpenWorld("Mars");
        ui.Tap("Game Paused (0%)");
        ui.Answer("Load Game");
        ui.Hand.Wait(1);
        Assert.Equal(700, ui.Game.Money);

        OpenWorld("Mars");
        ui.Tap("Game Paused (0%)");
        ui.Answer("Delete");
        ui.Answer("Confirm");
        ui.Hand.Wait(1.5);
        Assert.False(ui.Shows("Game Paused"));
        Assert.Null(ui.App.CurrentGame);
        Assert.Equal([venus.GameID], ui.App.Archive.LoadAll().GameIDEntries);
    }

    [Fact]
    public void Earlier_eras_are_closed_and_know_three_factions()
    {
        ui.Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.HistoricalEarths, "Rodinia"));
        ui.Hand.Wait(2.5);
        Assert.Equal(ButtonState.Disabled, ui.Stage.Find("startGameButton")!.Get<TRButton>()!.State);
        Assert.True(ui.Shows("COMPLETE VAALBARA"));

        ui.Stage.Open(() => new NewGameFactionSelectionViewController(new NewGame("Rodinia")));
        ui.Hand.Wait(1);
        Assert.Equal(3, ui.Stage.All<LMHexButton>().Count());
    }

    [Theory]
    [InlineData("Expert", "Expert", "Biospheres")]
    [InlineData("Expert Biomass", "Expert", "Biomass")]
    [InlineData("Biospheres Beginner", "Beginner", "Biomass")]
    [InlineData("Beginner Biospheres", "Normal", "Biospheres")]
    public void Difficulty_and_ecosystem_follow_each_other(string taps, string difficulty, string ecosystem)
    {
        ui.Stage.Open(() => new NewGameDetailsViewController(new NewGame("Mars")));
        ui.Hand.Wait(1);
        foreach (var choice in taps.Split(' ')) ui.Tap(choice);

        var chosen = ui.Stage.First<NewGameDetailsViewController>()!.Chosen;
        Assert.Equal((difficulty, ecosystem), (chosen.Difficulty.ToString(), chosen.HasBiospheres ? "Biospheres" : "Biomass"));
    }

    [Fact]
    public void A_new_game_asks_before_it_takes_the_place_of_another_but_never_of_an_events()
    {
        ui.Game.IsLTE = true;
        ui.Game.LimitedTimeEvent = new LMLimitedTimeEvent { EndDate = new BKDateTime(ui.Stage.Clock.UtcNow.AddDays(1)) };
        ui.Game.SaveGame();
        Assert.Null(ui.App.FormerGameOn("Mars"));

        ui.App.Begin(new NewGame("Mars"));
        ui.Hand.Wait(1);
        Assert.Equal(ui.Game.GameID, ui.App.FormerGameOn("Mars")!.GameID);

        ui.Stage.Open(() => new NewGameDetailsViewController(new NewGame("Mars")));
        ui.Hand.Wait(1);
        ui.Tap("Begin Game");
        Assert.True(ui.Shows("There is an archive on the current planet"));
    }

    private void OpenWorld(string world)
    {
        ui.Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial, world));
        ui.Hand.Wait(2.5);
    }

    private void Open<T>() where T : ViewController, new()
    {
        ui.Stage.Open<T>();
        ui.Hand.Wait(1);
    }
}
