using Oravine.Core;

namespace Oravine.Model.Tests;

public class LMNativesTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_species_suits_its_world_and_is_made_once()
    {
        var game = world.Game();
        (game.baseHeatNative, game.airPressureNative) = (200_000, 0);
        (game.oxygenContentNative, game.baseSeaLevelNative) = (900_000, game.elevationRange);

        game.natives.PopulateNatives(game);
        var first = Json.Write(game.natives);
        game.natives.PopulateNatives(game);

        Assert.Equal(first, Json.Write(game.natives));
        Assert.True(game.startedWithNatives);
        Assert.Equal("Marsians", game.natives.speciesName);
        Assert.Matches("^[A-Z][a-z]* [a-z]+$", game.natives.speciesScientificName);
        Assert.InRange(game.natives.heatTolerance.x, 120_000, 160_000);
        Assert.Equal(400_000, game.natives.heatTolerance.x + game.natives.heatTolerance.y, 1);
        Assert.Equal(default, game.natives.pressureTolerance);
        Assert.Equal((1_000_000, (float)game.elevationRange), (game.natives.oxygenTolerance.y, game.natives.waterTolerance.y));
    }

    [Theory]
    [InlineData("Europa", "Europian")]
    [InlineData("Io", "Iian")]
    [InlineData("Venus", "Venusian")]
    [InlineData("oy", "oyian")]
    public void Species_are_named_after_their_world(string planet, string species) =>
        Assert.Equal(species, LMNatives.SpeciesNameOf(planet, isPlural: false));

    [Fact]
    public void A_village_is_as_large_as_its_crafts_allow()
    {
        world.Elevation = 0.7f;
        var game = world.Game();
        for (var i = 0; i < 50; i++)
        {
            var village = new LMVillage(game, " Dessel ", 0.25, 0.5);
            Assert.InRange(village.population / Math.Pow(10, (int)village.techLevel), 10, 25);
            Assert.Equal(("Dessel", 0.25, 0.7f), (village.name, village.x, (float)village.elevation));
            Assert.True(Enum.IsDefined(village.aggressionLevel) && Enum.IsDefined(village.governmentStructure));
        }
    }

    [Fact]
    public void A_running_mission_is_saved_with_its_village()
    {
        var mission = new LMNativeMission { title = "Gifts", type = NativeMissionType.Diplomacy, missionTimer = new(1800, () => { }, false) };
        mission.missionTimer.startCountdown();
        mission.missionTimer.incrementWithCount(300);
        var game = world.Game();
        game.natives.villages.Add(new LMVillage(game, "Dessel", 0, 0) { currentMission = mission });

        var read = world.Reopened(game).natives.villages[0];

        Assert.Equal(Json.Write(game.natives.villages[0]), Json.Write(read));
        Assert.Equal(1200, read.currentMission!.missionTimer.SecondsLeft());
    }
}
