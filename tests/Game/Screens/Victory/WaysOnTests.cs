using Oravine.Engine;
using Oravine.Model;
using Xunit;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class WaysOnTests
{
    private const string NewGame = "NewGameFactionSelectionViewController";

    [Fact]
    public void The_next_world_can_be_begun_once_its_screen_is_there()
    {
        using var screen = new OpenGameScreen();
        var won = screen.Game;
        Win(screen);
        Assert.Equal(["Continue on Mars", "Main Menu"], Answers(screen));

        screen.Stage.Scenes.Add(NewGame, _ => { });
        Win(screen);
        var next = screen.App.Services.Games.NextWorld("Mars");
        Assert.Equal(["Continue on Mars", "Main Menu", $"Begin {next}"], Answers(screen));
        screen.Tap($"Begin {next}");
        screen.Answer("Yes");

        Assert.Equal((NewGame, next, true), (screen.Screen, screen.Game.PlanetName, won.Paused));
    }

    private static void Win(OpenGameScreen screen)
    {
        screen.Stage.Open<VictoryViewController>();
        screen.Hand.Wait(17);
    }

    private static IEnumerable<string> Answers(OpenGameScreen screen) =>
        screen.Stage.First<WaysOn>()!.Node.AllBelow<TRButton>().Select(button => button.Text);
}
