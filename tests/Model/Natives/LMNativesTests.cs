using Oravine.Core;

namespace Oravine.Model.Tests;

public class LMNativesTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_species_suits_its_world_and_is_made_once()
    {
        var game = world.Game();
        (game.BaseHeatNative, game.AirPressureNative) = (200_000, 0);
        (game.OxygenContentNative, game.BaseSeaLevelNative) = (900_000, game.ElevationRange);

        game.Natives.PopulateNatives(game);
        var first = Json.Write(game.Natives);
        game.Natives.PopulateNatives(game);

        Assert.Equal(first, Json.Write(game.Natives));
        Assert.True(game.StartedWithNatives);
        Assert.Equal("Marsians", game.Natives.SpeciesName);
        Assert.Matches("^[A-Z][a-z]* [a-z]+$", game.Natives.SpeciesScientificName);
        Assert.InRange(game.Natives.HeatTolerance.X, 120_000, 160_000);
        Assert.Equal(400_000, game.Natives.HeatTolerance.X + game.Natives.HeatTolerance.Y, 1);
        Assert.Equal(default, game.Natives.PressureTolerance);
        Assert.Equal((1_000_000, (float)game.ElevationRange), (game.Natives.OxygenTolerance.Y, game.Natives.WaterTolerance.Y));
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
            Assert.InRange(village.Population / Math.Pow(10, (int)village.TechLevel), 10, 25);
            Assert.Equal(("Dessel", 0.25, 0.7f), (village.Name, village.X, (float)village.Elevation));
            Assert.True(Enum.IsDefined(village.AggressionLevel) && Enum.IsDefined(village.GovernmentStructure));
        }
    }

    [Fact]
    public void A_running_mission_is_saved_with_its_village()
    {
        var mission = new LMNativeMission { Title = "Gifts", Type = NativeMissionType.Diplomacy, MissionTimer = new(1800, () => { }, false) };
        mission.MissionTimer.StartCountdown();
        mission.MissionTimer.IncrementWithCount(300);
        var game = world.Game();
        game.Natives.Villages.Add(new LMVillage(game, "Dessel", 0, 0) { CurrentMission = mission });

        var read = world.Reopened(game).Natives.Villages[0];

        Assert.Equal(Json.Write(game.Natives.Villages[0]), Json.Write(read));
        Assert.Equal(1200, read.CurrentMission!.MissionTimer.SecondsLeft());
    }
}
