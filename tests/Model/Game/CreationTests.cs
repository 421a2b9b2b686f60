using Oravine.Core;

namespace Oravine.Model.Tests;

public class CreationTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void Every_world_has_one_row_with_possible_values()
    {
        Assert.Equal(WorldBundles.BuiltInPlanets.Order(), WorldRules.All.Select(rule => rule.Name).Order());
        Assert.All(WorldRules.All, rule =>
        {
            Assert.InRange(rule.IdealSeaLevel, 0.1 * rule.ElevationRange, 0.7 * rule.ElevationRange);
            Assert.InRange(rule.OxygenContent, 0, 1_000_000);
            Assert.InRange(rule.Biomass, 0, LMConstants.LMGameMaximumBiomass((int)rule.Size));
            Assert.True(rule is { BaseHeat: > 0, AirPressure: >= 0, BaseSeaLevel: >= 0 });
        });
    }

    [Theory]
    [InlineData("Mars", 218_000, 100_000, 3_000_000, LMPlanetSize.Small, 2)]
    [InlineData("Europa", 102_000, 1_800_000, 1_200_000, LMPlanetSize.Tiny, 2)]
    [InlineData("Asintmah", 219_000, 3_300_000, 2_200_000, LMPlanetSize.Normal, 2)]
    [InlineData("Lethe", 279_127, 750_847, 1_500_000, LMPlanetSize.Small, 1)]
    public void A_game_begins_with_the_world_as_it_is(
        string planet, double heat, double water, double range, LMPlanetSize size, int researched)
    {
        var game = new LMGame(world.Surroundings, planet);

        Assert.Equal((heat, water, range, size), (game.BaseHeat, game.BaseSeaLevel, game.ElevationRange, game.PlanetSize));
        Assert.Equal(researched, game.ResearchLog.Count);
        Assert.StartsWith($"{planet}-", game.GameID);
        Assert.Equal((10_000, TutorialStep.Infinity), (game.Money, game.TutorialStep));
    }

    [Fact]
    public void A_made_up_world_gets_its_relief_from_its_name()
    {
        LMGame one = new(world.Surroundings, "Ulorn"), again = new(world.Surroundings, "Ulorn"), other = new(world.Surroundings, "Vesta");
        foreach (var game in (LMGame[])[one, again, other]) game.SetupPlanetSpecifics();

        Assert.Equal(LMPlanetSize.Normal, one.PlanetSize);
        Assert.InRange(one.ElevationRange, 1_500_000, 6_000_000);
        Assert.Equal((one.ElevationRange, one.IdealSeaLevel), (again.ElevationRange, again.IdealSeaLevel));
        Assert.NotEqual(one.ElevationRange, other.ElevationRange);
    }

    [Fact]
    public void Earth_is_settled_and_warming_and_lethe_lies_in_ruins()
    {
        var earth = new LMGame(world.Surroundings, "Earth");
        earth.SetupPlanetSpecifics();
        Assert.Equal(12, earth.Cities.Count);
        Assert.Equal(7_162_119_000, earth.Population());
        Assert.Equal(10, earth.Effects.TotalEffectForZone(earth, "heat"));
        Assert.Equal(750, earth.Cities.Single(city => city.Name == "South America").Effects.TotalEffectForZone(earth, "biomass"));

        var lethe = new LMGame(world.Surroundings, "Lethe");
        lethe.SetupPlanetSpecifics();
        Assert.Equal((9, 0), (lethe.Cities.Count, lethe.Population()));
        var ruins = lethe.Cities.SelectMany(city => city.Facilities).ToList();
        Assert.NotEmpty(ruins);
        Assert.All(ruins, ruin => Assert.InRange(ruin.Level, 1, 3));
        Assert.Empty(world.Popups);
    }

    [Fact]
    public void Three_kinds_of_humans_live_on_chibania()
    {
        var game = new LMGame(world.Surroundings, "Chibania");
        game.SetupPlanetSpecifics();

        Assert.Equal((3, "Homo"), (game.Natives.OriginalVillageCount, game.Natives.SpeciesName));
        Assert.InRange(game.Natives.OriginalNativePopulation, 15_000, 30_000);
    }

    [Fact]
    public void The_sons_forget_how_to_change_a_world()
    {
        var game = new LMGame(world.Surroundings, "Venus");
        game.SetFaction(LMFaction.Sons);

        Assert.Equal([LMFacilityType.Habitations1HabUnit], game.ResearchLog);
        Assert.Equal((0.3, -0.6, 0, 0), (game.Economy, game.Environmentalism, game.Politics, game.Values));
    }

    [Fact]
    public void The_tutorial_begins_on_a_world_that_has_earned_nothing_yet()
    {
        var game = new LMGame(world.Surroundings, "Mars");
        game.ActivateTutorial();

        Assert.Equal((0, TutorialStep.WelcomeAndTapPopulation, false), (game.Money, game.TutorialStep, game.HasCompletedTutorial));
    }

    [Fact]
    public void A_reopened_game_goes_on_where_it_was()
    {
        var game = world.Game("Venus");
        game.SetupPlanetSpecifics();
        game.BirthrateBoostFactor = 7;
        world.Wait(5);

        var read = world.Reopened(game);

        Assert.Equal((game.LastIncrement, game.CreatedDate), (read.LastIncrement, read.CreatedDate));
        Assert.Equal(2, read.BirthrateBoostFactor);
        Assert.True(read.RetrogradeRotation);
        Assert.Equal(Json.Write(world.Reopened(read)), Json.Write(read));

        game.LastIncrementTimestamp = 0; // a stamp that got lost is now, not a century ago
        Assert.Equal(world.Clock.UtcNow, world.Reopened(game).LastIncrement);

        // No people goes further than to a pole, whatever a damaged file says.
        (game.Economy, game.Environmentalism, game.Politics, game.Values) = (int.MaxValue, int.MinValue, 7, -7);
        var damaged = world.Reopened(game);
        Assert.Equal((1, -1, 1, -1), (damaged.Economy, damaged.Environmentalism, damaged.Politics, damaged.Values));
    }
}
