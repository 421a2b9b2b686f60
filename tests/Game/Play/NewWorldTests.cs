using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class NewWorldTests
{
    /// <summary>From the running game to another world and back, by what the player reads.</summary>
    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public Task The_way_from_Mars_to_a_game_on_Venus(string language) => Play(language, size: null);

    [Theory]
    [InlineData("English", 1280, 720)]
    [InlineData("ChineseSimplified", 1280, 720)]
    public async Task It_is_seen_from_the_title_to_the_first_day(string language, int width, int height)
    {
        PlayedGame.SkipWithoutPictures();
        await Play(language, (width, height));
    }

    private static async Task Play(string language, (int, int)? size)
    {
        using var game = new PlayedGame(language, size);
        game.World.TutorialStep = TutorialStep.Infinity;
        var mars = game.World;
        mars.Cities.Add(new LMCity { SiteID = "city", Name = "Dawnreach", X = 0.19, Y = 0.42, Elevation = 0.6, Population = 1000, Habitations = 2000 });
        game.Wait(2);

        game.TapSign("headerButtonObject");
        game.ReadNews();
        game.Photograph("Galaxies");
        game.Tap("preview");
        game.Photograph("Line");
        game.Tap("Venus");
        game.Wait(1);
        game.Photograph("Venus");
        game.Tap("NEW GAME");
        game.Hand.Tap(game.Stage.Find("Faction_3")!);
        game.Wait(1.5);
        game.Photograph("Faction");
        game.Tap("Choose Horizon");
        game.Tap("Expert");
        game.Photograph("Details");
        Assert.Same(mars, game.World);

        await game.App.Services.Planets.Maps.Of("Venus").Heights;
        game.Tap("Begin Game");
        Assert.Equal("GameViewController", game.Screen);
        game.Photograph("First day");
        Assert.Equal(("Venus", LMFaction.Horizon, LMGameDifficulty.Expert, true, 0),
            (game.World.PlanetName, game.World.FactionID, game.World.Difficulty, game.World.IsUsingBiospheres, game.World.Money));

        // Mars waits where it was.
        SwitchGamePopup.Open(game.Stage);
        game.Wait(1);
        game.Photograph("Saved games");
        game.Tap("Mars");
        game.Photograph("Load");
        game.Answer("Load Game");
        game.Wait(1);
        Assert.Equal(("Mars", mars.GameID, "Dawnreach"), (game.World.PlanetName, game.World.GameID, game.World.Cities.Single().Name));
        game.Photograph("Mars again");
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void The_title_leads_to_the_archives_and_back_to_the_game(string language)
    {
        using var game = new PlayedGame(language, PlayedGame.WantsPictures ? (1280, 720) : null);
        game.World.TutorialStep = TutorialStep.Infinity;
        game.Stage.Open<MainMenu>();
        game.Wait(1);
        game.Hand.Tap(game.Stage.Screen.Units / 2);
        Assert.True(game.Hand.WaitFor(() => game.Hand.Shows("ORAVINE"), 20));
        var planets = game.App.Services.Planets;
        if (PlayedGame.WantsPictures) game.WaitUntil(() => planets.Shared is not null && planets.Maps.Of("Mars").Maps.IsCompleted);
        game.Wait(8);
        game.Photograph("Title");
        game.Tap("Tap to Start");
        game.Wait(1);
        game.Photograph("Menu");
        game.Tap("ARCHIVES");
        game.Photograph("Archives");
        game.Hand.Strike(Key.Escape);
        game.Wait(1);
        game.Hand.Strike(Key.Escape);
        game.Wait(1);
        Assert.Equal(nameof(GameViewController), game.Screen);
    }

    [Fact]
    public void After_the_last_lesson_the_view_flies_to_the_Earth()
    {
        using var game = new PlayedGame("English");
        game.World.TutorialStep = TutorialStep.GoodLuck;

        game.Stage.Open<GameViewController>();
        game.Wait(2);
        game.Listen();
        game.Wait(5);

        Assert.Equal(nameof(OrbitSelectionViewController), game.Screen);
        Assert.True(game.Hand.Shows("Earth is the cradle"));
        Assert.Equal("Earth", game.App.Sky.Globe.PlanetName);
    }
}
