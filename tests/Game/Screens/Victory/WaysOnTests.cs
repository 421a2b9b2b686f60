using Oravine.Engine;
using Oravine.Model;
using Xunit;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class WaysOnTests
{
    [Fact]
    public void The_next_world_can_be_begun()
    {
        using var screen = new OpenGameScreen();
        var next = screen.App.Services.Games.NextWorld("Mars");
        Win(screen);

        Assert.Equal(["Continue on Mars", "Main Menu", $"Begin {next}"], Answers(screen));
        screen.Tap($"Begin {next}");
        screen.Answer("Yes");

        Assert.Equal(("NewGameFactionSelectionViewController", "Mars", true), (screen.Screen, screen.Game.PlanetName, screen.Game.Paused));
    }

    private static void Win(OpenGameScreen screen)
    {
        screen.Stage.Open<VictoryViewController>();
        screen.Hand.Wait(17);
    }

    private static IEnumerable<string> Answers(OpenGameScreen screen) =>
        screen.Stage.First<WaysOn>()!.Node.AllBelow<TRButton>().Select(button => button.Text);
}
