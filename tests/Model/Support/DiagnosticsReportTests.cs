namespace Oravine.Model.Tests;

public class DiagnosticsReportTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void Tells_how_the_game_stands_but_no_name_that_the_player_gave()
    {
        var game = world.Game();
        game.Cities.Add(new LMCity { SiteID = "city", Name = "Annville", Population = 1234, Habitations = 2000 });
        (game.Independence, game.Economy, game.Increments) = (0.5, 0.25, 3600);
        (game.Orbit.HasBuiltSoletta, game.Orbit.SolettaGoal) = (true, 2);
        world.Settings.Save(7200L, "LMHighestEpochOffset"); // today the clock is right
        var report = DiagnosticsReport.Of(world.Surroundings, game);

        Assert.StartsWith("\nPLAYER STATS\nFirst Installed: ", report);
        Assert.EndsWith("\n\nCLOUD SAVE STATS\nSynced Devices: 0\n", report);
        foreach (var line in new[]
        {
            "Max Epoch Offset: 2h", "Planet Name: Mars", "Satellites: Soletta (2)", "Increments: 3,600 (Play Time: 2h)", "Independence: 50%",
            "City Count: 1",
        }) Assert.Contains($"\n{line}\n", report);
        Assert.Matches(@"\nPopulation: 1,234 \([+-]\d+\.\d\d/min\)\n", report);
        Assert.DoesNotContain("Annville", report);
        Assert.DoesNotContain("\n\n\n", report);
    }

    [Theory]
    [InlineData(true, "BIOSPHERE STATS", "\nBiomass: ")]
    [InlineData(false, "\nBiomass: ", "BIOSPHERE STATS")]
    public void Life_is_told_in_one_way_or_the_other(bool hasBiospheres, string there, string missing)
    {
        var game = world.Game();
        game.IsUsingBiospheres = hasBiospheres;
        var report = DiagnosticsReport.Of(world.Surroundings, game);

        Assert.Contains(there, report);
        Assert.DoesNotContain(missing, report);
    }

    [Fact]
    public void Without_a_game_the_account_is_left()
    {
        var report = DiagnosticsReport.Of(world.Surroundings, null, new CloudStanding(IsSignedIn: true, 1.254f));

        Assert.Contains("\nSatellites: \n\nCURRENT STATUS\n\nPLANET STATS\n", report);
        Assert.Contains("\nLumora Points: 100\n", report);
        Assert.EndsWith("\nSynced Devices: 0\nConnected to Firebase: True\nLast Upload Size: 1.25 MB\n", report);
    }
}
