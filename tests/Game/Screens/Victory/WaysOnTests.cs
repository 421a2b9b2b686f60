using Oravine.Model;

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

    /// <summary>It waits among the saved games.</summary>
    [Fact]
    public void The_way_to_the_title_leaves_the_world()
    {
        using var screen = new OpenGameScreen();
        var mars = screen.Game.GameID;
        Win(screen);
        screen.Tap("Main Menu");
        screen.Answer("No");

        Assert.Equal((nameof(MainMenu), null), (screen.Screen, screen.App.CurrentGame));
        Assert.True(screen.App.ContinueGame(mars));
        screen.Hand.Wait(1);
        Assert.Equal((nameof(GameViewController), mars), (screen.Screen, screen.Game.GameID));
        Assert.True(screen.Game.HasBeenVictorious);
    }

    private static void Win(OpenGameScreen screen)
    {
        screen.Stage.Open<VictoryViewController>();
        screen.Hand.Wait(17);
    }

    private static IEnumerable<string> Answers(OpenGameScreen screen) =>
        screen.Stage.First<WaysOn>()!.Node.AllBelow<TRButton>().Select(button => button.Text);
}
