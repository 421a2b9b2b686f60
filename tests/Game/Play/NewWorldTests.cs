using Oravine.Model;
using Xunit;

namespace Oravine.Game.Tests;

public sealed class NewWorldTests
{
    /// <summary>From the running game to another world and back, by what the player reads.</summary>
    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public async Task The_way_from_Mars_to_a_game_on_Venus(string language)
    {
        using var game = new PlayedGame(language);
        game.World.TutorialStep = TutorialStep.Infinity;
        var mars = game.World;
        game.Wait(2);

        game.Hand.Tap(game.Stage.Find("headerButtonObject")!);
        game.Wait(1);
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
        Assert.Equal(("Venus", LMFaction.Horizon, LMGameDifficulty.Expert, true, 0),
            (game.World.PlanetName, game.World.FactionID, game.World.Difficulty, game.World.IsUsingBiospheres, game.World.Money));

        // Mars waits where it was.
        Assert.True(game.App.ContinueGame(mars.GameID));
        game.Wait(1);
        Assert.Equal("Mars", game.World.PlanetName);
    }

    [Fact]
    public void After_the_last_lesson_the_view_flies_to_the_Earth()
    {
        using var game = new PlayedGame("English");
        game.World.TutorialStep = TutorialStep.Infinity;

        game.App.StartLoadScene();
        game.Wait(6);

        Assert.Equal(nameof(OrbitSelectionViewController), game.Screen);
        Assert.True(game.Hand.Shows("Earth is the cradle"));
        Assert.Equal("Earth", game.App.Sky.Globe.PlanetName);
    }
}
