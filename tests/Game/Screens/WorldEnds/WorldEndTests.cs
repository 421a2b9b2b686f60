using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>Pictures as for the first colony.</summary>
[Collection("Languages")]
public sealed class WorldEndTests
{
    [Fact]
    public void Who_lets_his_world_drown_sees_it_once()
    {
        using var ui = new OpenGameScreen();
        ui.CloseNews();
        Drown(ui.Game);
        Assert.True(ui.Hand.WaitFor(() => ui.Screen == nameof(WorldEndViewController), 5));

        ui.Hand.Wait(1.5);
        Assert.True(ui.Shows("The planet has been completely submerged"));
        ui.Tap("Return");
        Assert.True(ui.Hand.WaitFor(() => ui.Screen == nameof(GameViewController), 2));
        ui.CloseNews();
        ui.Hand.Wait(3);
        Assert.Equal(nameof(GameViewController), ui.Screen);
    }

    [Theory]
    [InlineData(WorldEnd.Flood, "English")]
    [InlineData(WorldEnd.Snow, "English")]
    [InlineData(WorldEnd.Snow, "ChineseSimplified")]
    [InlineData(WorldEnd.LavaScene, "ChineseSimplified")]
    public void Each_end_is_seen_in_its_window(WorldEnd end, string language)
    {
        PlayedGame.SkipWithoutPictures();
        using var game = new PlayedGame(language, (1280, 720));
        (game.World.TutorialStep, game.World.OxygenContent) = (TutorialStep.Infinity, 200_000);
        switch (end)
        {
            case WorldEnd.Flood: Drown(game.World); break;
            case WorldEnd.Snow: (game.World.BaseHeat, game.World.AirPressure, game.World.BaseSeaLevel) = (180_000, 60_000, game.World.ElevationRange); break;
            default: game.World.BaseHeat = 2_000_000; break;
        }

        game.Stage.Open(() => new WorldEndViewController(end));
        game.Wait(2);
        Assert.True(game.Hand.Shows(StringForKey("Return")));
        game.Photograph($"End {end}");
    }

    private static void Drown(LMGame game) => (game.BaseHeat, game.AirPressure, game.BaseSeaLevel) = (295_400, 100_000, game.ElevationRange * 1.1);
}
