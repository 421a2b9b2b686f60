namespace Oravine.Model.Tests;

public class LMMissionTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public LMMissionTests() => game = world.Game();

    [Theory]
    [InlineData(LMMissionType.ConstructCity, 0, 1, "Construct City", 1, "1 / 1")]
    [InlineData(LMMissionType.ConstructCity, 0, 4, "Construct Cities", 0.25, "1 / 4")]
    [InlineData(LMMissionType.ChangePressure, 510, 1510, "Increase Pressure", 0.1, "610 / 1,510")]
    [InlineData(LMMissionType.ChangePressure, 660, 560, "Decrease Pressure", 0.5, "610 / 560")]
    [InlineData(LMMissionType.ChangePressure, 600, 605, "Increase Pressure", 2, "610 / 605")] // beyond the goal
    [InlineData(LMMissionType.ChangePressure, 700, 1000, "Increase Pressure", 0, "610 / 1,000")] // further away than at first
    [InlineData(LMMissionType.ChangeIndependence, 0, 1, "", 0.35, "35% / 100%")]
    [InlineData(LMMissionType.ChangeCredits, 0, 40_000, "Increase Revenue", 0.25, "10,000,000 / 40,000,000")]
    [InlineData(LMMissionType.ConstructSatellite, 0, 1, "Construct Soletta", 1, "1 / 1")]
    [InlineData(LMMissionType.ResearchFacility, 0, 1, "", 0, "0 / 1")]
    [InlineData(LMMissionType.AchieveHabitability, 0, 2, "Achieve Habitability", 0, "0 / 2")]
    public void A_mission_measures_the_game(LMMissionType type, double from, double to, string title, double done, string progress)
    {
        game.Independence = 0.35;
        game.Cities.Add(new LMCity());
        game.Orbit.HasBuiltSoletta = true;
        var mission = new LMMission(game, "", type, from, to) { SatelliteType = LMSatelliteType.Soletta };
        if (type == LMMissionType.ConstructSatellite) mission.GetMissionTitle(game);

        Assert.Equal(title, mission.Title);
        Assert.Equal(done, mission.PercentComplete(game), 6);
        Assert.Equal(progress, mission.ProgressString(game));
    }

    [Fact]
    public void A_mission_pays_once_and_its_kind_again_after_six_hours()
    {
        var first = City();
        Assert.Equal("credits.20000", first.RewardSKUs);
        first.CompleteMission(game);
        first.CompleteMission(game);
        Assert.Equal(["credits.20000"], world.Delivered);
        Assert.Equal(
            "Congratulations! You've completed your mission:\n\nCONSTRUCT CITY\n\nReward:\n+20,000\u00A0Credits",
            game.NotificationHistory.Single().ValueForKey("message"));

        Assert.Equal("", City().RewardSKUs);
        Assert.Equal("credits.40000", new LMMission(game, "", LMMissionType.ConstructOutpost, 0, 1).RewardSKUs);
        world.Wait(6 * 3600);
        Assert.Equal("credits.40000", City().RewardSKUs);

        LMMission City() => new(game, "", LMMissionType.ConstructCity, 0, 1);
    }

    /// <summary>Or one would believe that the game is won.</summary>
    [Fact]
    public void A_step_towards_independence_tells_how_far_it_leads()
    {
        var mission = new LMMission(game, "Achieve Independence", LMMissionType.ChangeIndependence, 0, 0.05f);
        mission.CompleteMission(game);

        Assert.Equal("Achieve Independence", mission.Title);
        Assert.Contains("\n\nACHIEVE INDEPENDENCE: 5%", game.NotificationHistory.Single().ValueForKey("message"));
    }

    [Fact]
    public void Ice_is_no_trouble_once_it_is_warm()
    {
        game.BaseSeaLevel = 3_000_000;
        var mission = new LMMission(game, "", LMMissionType.ReduceIce, 2_000_000, 1_000_000);
        Assert.False(mission.ShouldComplete(game));

        game.BaseHeat = 301_000;
        Assert.True(mission.ShouldComplete(game));
    }

    [Fact]
    public void The_pinned_mission_is_let_go_when_it_is_done_even_after_a_load()
    {
        game.AddMission(new LMMission(game, "", LMMissionType.ConstructCity, 0, 1));
        game.PriorityMission = game.CurrentMissions[0];
        var reopened = world.Reopened(game);
        reopened.CurrentMissions[0].CompleteMission(reopened);

        Assert.Null(reopened.PriorityMission);
    }
}
