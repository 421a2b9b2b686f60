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

    [Theory]
    [InlineData(LMPlanetSize.Tiny)]
    [InlineData(LMPlanetSize.Normal)]
    [InlineData(LMPlanetSize.Huge)]
    public void Villages_are_founded_where_there_is_dry_ground(LMPlanetSize size)
    {
        var game = world.Game();
        (game.PlanetSize, game.AirPressure, game.BaseHeat, game.BaseSeaLevel) = (size, 100_000, 295_400, game.ElevationRange * 0.4);
        game.Natives.PopulateNatives(game, shouldAddVillages: true);

        var villages = game.Natives.Villages;
        Assert.Contains(villages.Count / (double)size, new double[] { 1, 2, 3 });
        Assert.Equal((villages.Count, game.Natives.TotalPopulation()), (game.Natives.OriginalVillageCount, game.Natives.OriginalNativePopulation));
        Assert.Equal(villages.Count, villages.DistinctBy(village => (village.X, village.Y)).Count());

        game.BaseSeaLevel = game.ElevationRange;
        Assert.Null(game.Natives.AddVillage(game));
        Assert.Equal(villages.Count, game.Natives.OriginalVillageCount);
    }

    [Fact]
    public void The_first_humans_live_on_while_nobody_changes_their_world()
    {
        var game = world.Game("Chibania");
        game.SetupPlanetSpecifics();
        for (var hour = 0; hour < 24; hour++)
        {
            world.Wait(3600);
            game.IncrementResourcesFromLast();
        }

        Assert.Equal(3, game.Natives.Villages.Count);
    }

    [Fact]
    public void Another_game_meets_the_same_people_as_the_first_one_did()
    {
        var game = world.Game();
        game.Natives.PopulateNatives(game, shouldAddVillages: true);
        var first = game.Natives.Villages[0];
        (first.Population, first.BaseHappiness, first.HasBeenContacted, first.HasPlague) = (3, 0.9f, true, true);
        first.Missions.Add(new LMNativeMission());
        first.Remove(game);

        var copy = game.Natives.FreshCopy(world.Surroundings.Chance);

        Assert.Empty(copy.ExtinctVillages);
        Assert.Equal((game.Natives.OriginalVillageCount, game.Natives.OriginalNativePopulation), (copy.Villages.Count, copy.TotalPopulation()));
        Assert.Equal((game.Natives.SpeciesName, game.Natives.HeatTolerance), (copy.SpeciesName, copy.HeatTolerance));
        var again = copy.Villages.Single(village => village.Name == first.Name);
        Assert.Equal((first.X, first.TechLevel, first.GovernmentStructure), (again.X, again.TechLevel, again.GovernmentStructure));
        Assert.Equal((0.5f, false, false, 0), (again.BaseHappiness, again.HasBeenContacted, again.HasPlague, again.Missions.Count));
        Assert.NotEqual(first.SiteID, again.SiteID);
    }

    [Theory]
    [InlineData(200_000, 1)]
    [InlineData(170_000, 0.5)]
    [InlineData(140_000, 0)]
    [InlineData(290_000, 0)]
    public void The_worst_zone_decides_how_well_a_planet_suits_its_natives(double heat, double score)
    {
        var game = world.Game();
        (game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (100, 100, 0);
        game.BaseHeat = heat - game.NaturalHeatFromPressure();
        var natives = new LMNatives
        {
            HeatTolerance = new(140_000, 260_000), PressureTolerance = new(0, 200), OxygenTolerance = new(0, 200), WaterTolerance = new(-1, 1),
        };
        Assert.Equal(score, natives.TotalToleranceScore(game), 4);

        natives.WaterTolerance = default;
        Assert.Equal(0, natives.TotalToleranceScore(game));
    }

    [Theory]
    [InlineData(0, 1000, 1, "")]
    [InlineData(2, 1000, 0.4, "Our efforts")]
    [InlineData(2, 1000, 0.6, "In a triumph")]
    [InlineData(2, 2001, 0.6, "It has been a rough time")]
    [InlineData(3, 0, 0.6, "Unfortunately")]
    public void A_victory_remembers_the_natives(int villagesAtFirst, double peopleAtFirst, float happiness, string opening)
    {
        var valley = new Valley(villages: 2);
        var natives = valley.Game.Natives;
        (natives.OriginalVillageCount, natives.OriginalNativePopulation) = (villagesAtFirst, peopleAtFirst);
        foreach (var village in natives.Villages.ToList())
        {
            (village.HasDome, village.BaseHappiness) = (true, happiness);
            if (villagesAtFirst == 3) village.Remove(valley.Game);
        }

        Assert.StartsWith(opening, natives.VictoryPassage(valley.Game));
        Assert.Equal(opening == "", natives.VictoryPassage(valley.Game) == "");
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
