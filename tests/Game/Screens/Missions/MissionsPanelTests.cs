using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class MissionsPanelTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public MissionsPanelTests()
    {
        game.CloseNews();
        game.Game.CurrentMissions = [Mission("Increase Pressure"), Mission("Increase Oxygen")];
        game.Game.CompletedMissions.Clear();
        game.Game.AirPressure = 50_000;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_pinned_mission_stands_below_the_date_and_leads_back()
    {
        game.OpenPanel("Missions");
        Assert.True(game.Shows("Do what Increase Oxygen says.")); // the newest one

        game.Tap("Increase Pressure");
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("Do what Increase Pressure says."));
        game.Hand.Tap(game.Stage.Find("pinButton")!);
        game.Planet.ClosePanel();
        game.Hand.Wait(1);
        game.Tap("Increase Pressure  50%");

        game.Hand.Wait(1);
        Assert.Equal("Missions", game.App.LastPanel);
        game.Tap("Increase Pressure");
        game.Hand.Wait(0.5);
        game.Hand.Tap(game.Stage.Find("pinButton")!);
        game.Planet.ClosePanel();
        game.Hand.Wait(1);
        Assert.False(game.Shows("Increase Pressure"));
    }

    [Fact]
    public void A_mission_that_is_reached_while_one_reads_it_is_told_of_as_completed()
    {
        game.OpenPanel("Missions");
        Assert.False(game.Shows("Completed Missions"));

        game.Game.CurrentMissions[1].CompleteMission(game.Game);
        game.Answer("Ok");
        game.Hand.Wait(3);

        Assert.True(game.Shows("Completed Missions"));
        Assert.True(game.Shows("COMPLETED"));
        Assert.Null(game.Stage.Find("pinButton"));
    }

    private LMMission Mission(string title) =>
        new(game.Game, title, LMMissionType.ChangePressure, 0, 100_000) { Description = $"Do what {title} says.", RewardSKUs = "" };
}
