namespace Oravine.Model.Tests;

public class SummaryTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(68, false, TimeRatio.Minute, "+68/min")]
    [InlineData(0.5, false, TimeRatio.Minute, "+30/hour")]
    [InlineData(-0.4, false, TimeRatio.Minute, "-24/hour")]
    [InlineData(-0.01, false, TimeRatio.Hour, "-14/day")]
    [InlineData(0.5, false, TimeRatio.Day, "+720/day")]
    [InlineData(0.0005, false, TimeRatio.Minute, "+0/min")]
    [InlineData(0.9, true, TimeRatio.Minute, "+900\u00A0Credits/min")]
    [InlineData(-0.9, true, TimeRatio.Minute, "-900\u00A0Credits/min")]
    [InlineData(-0.0009, true, TimeRatio.Minute, "-54\u00A0Credits/hour")]
    public void A_rate_takes_the_unit_in_which_there_is_something_to_read(double rate, bool isMoney, TimeRatio chosen, string expected)
    {
        var (amount, unit) = new GrowthRate(rate, isMoney).Text(chosen);
        Assert.Equal(expected, amount + unit);
    }

    [Theory]
    [InlineData(0.6, 0)]
    [InlineData(1, 0)]
    [InlineData(6, 1)]
    [InlineData(10, 2)]
    [InlineData(216, 3)]
    [InlineData(-216.1, -4)]
    public void Each_arrow_stands_for_six_times_as_much(double change, int arrows) =>
        Assert.Equal(arrows, new ZoneGauge(LMFacilityZone.Heat, 0, change, 0, 1).Reading.Arrows);

    [Fact]
    public void The_summary_tells_what_can_live_here()
    {
        var game = world.Game();
        game.SetupPlanetSpecifics();
        (game.AirPressure, game.BaseHeat, game.OxygenContent) = (60_000, 282_400, 170_000);

        var summary = StatsSummary.Of(game);

        Assert.Equal([true, false, false, false], summary.Plants.Select(gauge => gauge.IsParadise));
        Assert.Equal([false, false, false, true], summary.Plants.Select(gauge => gauge.Reading.IsOutside));
        Assert.Equal([false, false, true, true, true], summary.Animals.Select(gauge => gauge.Reading.IsOutside));
        Assert.Equal((0.1, 180_000, 600_000),
            (summary.Animals[1].Reading.Position, Math.Round(summary.Animals[4].Lowest), Math.Round(summary.Animals[4].Highest)));
        Assert.Equal(["BARREN", "0%", "0"], new[] { summary.Habitability, summary.Victory, summary.Population }.Select(sum => sum.Amount));
    }

    [Fact]
    public void Two_sides_compete_for_the_ages_of_the_Earth()
    {
        foreach (var (planet, faction) in new[] { ("Vaalbara", LMFaction.Gaians), ("Rodinia", LMFaction.Gaians), ("Cambria", LMFaction.Sons) })
            world.Surroundings.Account.VictoryHistory.Add(new LMVictory { GameID = planet, PlanetName = planet, Faction = faction });

        var game = world.Game("Dania");
        game.SetupPlanetSpecifics();
        var missions = OviruzMissions.Of(game);

        Assert.Equal(("ZODO'S MISSION", "1 world", "2 worlds", "Simulation 5 of 7"),
            (missions.Keeping.Heading, missions.Keeping.Won.Amount, missions.Changing.Won.Amount, missions.Simulation));
        Assert.All(missions.Keeping.Gauges, gauge => Assert.False(gauge.Reading.IsOutside));
        Assert.Equal("RED'S MISSION", OviruzMissions.Of(world.Game("Vaalbara")).Keeping.Heading);
        Assert.Equal((9, 8), (StatsPages.Of(game).Length, StatsPages.Of(world.Game()).Length));
    }
}
