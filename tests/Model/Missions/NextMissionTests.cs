using Oravine.Core;

namespace Oravine.Model.Tests;

public class NextMissionTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public NextMissionTests() => game = world.Game("Bacchus");

    [Fact]
    public void The_tutorial_leads_to_cities_outposts_and_culture()
    {
        game.TutorialStep = TutorialStep.WelcomeAndTapPopulation;
        Expect("Establish a City", "credits.2500000,culturepoints.1");

        game.Cities.Add(new LMCity());
        Expect("Establish an Outpost", "credits.2500000");

        game.Outposts.Add(new LMOutpost());
        game.IncrementResources(1, 1);
        Expect("Achieve Independence", "");

        game.Independence = 0.05;
        Expect("Complete the Tutorial", "credits.5000000");

        void Expect(string title, string reward)
        {
            var mission = game.NewCurrentMission()!;
            Assert.Equal((title, reward), (mission.Title, mission.RewardSKUs));
        }
    }

    /// <summary>So begins free play: the homes cost more than the first mine brings.</summary>
    [Fact]
    public void A_colony_at_a_loss_has_to_earn_before_it_shapes_its_planet()
    {
        var city = new LMCity { SiteID = "city", Elevation = 0.9, Population = 170 };
        game.Cities.Add(city);
        for (var homes = 0; homes < 2; homes++) city.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 1);
        game.IncrementResources(1, 1);
        var mission = Assert.Single(game.CurrentMissions);
        Assert.Equal(("Increase Revenue", -1000, 1000, ""), (mission.Title, mission.BeginningThreshold, mission.SuccessThreshold, mission.RewardSKUs));

        game.Effects.AddEntryWithEffects(game, "Trade", new LMDictionary("money", "2"));
        world.Wait(2.5);
        game.IncrementResources(1, 1);
        Assert.True(mission.IsComplete);
        Assert.Equal(["Increase Pressure"], game.CurrentMissions.Select(next => next.Title));
    }

    [Fact]
    public void With_the_last_city_goes_what_it_was_to_do()
    {
        var city = new LMCity { SiteID = "city", Elevation = 0.9, Population = 170 };
        game.Cities.Add(city);
        city.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 1);
        game.IncrementResources(1, 1);
        Assert.Equal(["Increase Revenue"], game.CurrentMissions.Select(mission => mission.Title));

        city.Remove(game);
        game.IncrementResources(1, 1);
        Assert.Equal(["Establish a City"], game.CurrentMissions.Select(mission => mission.Title));
    }

    [Fact]
    public void Where_no_land_is_left_the_mission_says_what_still_helps()
    {
        game.AirPressure = 100_000;
        game.BaseHeat = 300_000 - game.NaturalHeatFromPressure();
        game.IncrementResources(1, 1);
        var mission = Assert.Single(game.CurrentMissions);
        Assert.Contains("Tap on the Population button", mission.Description);

        game.BaseSeaLevel = 0.6 * game.ElevationRange;
        game.IncrementResources(1, 1);
        Assert.Same(mission, Assert.Single(game.CurrentMissions));
        Assert.Contains("set its goal to 200,000 mK", mission.Description);
        Assert.Contains("this world is lost", mission.Description);

        game.Orbit.HasBuiltAcademy = true;
        game.IncrementResources(1, 1);
        Assert.DoesNotContain("this world is lost", mission.Description);
    }

    [Fact]
    public void The_end_of_its_last_people_doesnt_count_as_a_colonys_success()
    {
        var city = new LMCity { SiteID = "city", Elevation = 0.9, Population = 170 };
        game.Cities.Add(city);
        city.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 1);
        game.IncrementResources(1, 1);
        Assert.Equal(["Increase Revenue"], game.CurrentMissions.Select(mission => mission.Title));

        game.Effects.AddEntryWithEffects(game, "Trade", new LMDictionary("money", "2"));
        city.Population = 0;
        world.Wait(2.5);
        game.IncrementResources(1, 1);
        Assert.Equal((0, "Build a New Hab"), (game.CompletedMissions.Count, Assert.Single(game.CurrentMissions).Title));
    }

    [Fact]
    public void A_ghost_town_needs_settlers_however_many_people_live_on_the_moons()
    {
        var city = new LMCity { SiteID = "city", Elevation = 0.9 };
        game.Cities.Add(city);
        var moon = new LMMoon { SiteID = "moon", Population = 90 };
        game.Orbit.Moons.Add(moon);
        moon.AddFacilityOfLevel(game, LMFacilityType.Habitations3HabDome, 1);
        game.IncrementResources(1, 1);
        Assert.Equal(["Build a New Hab"], game.CurrentMissions.Select(mission => mission.Title));

        for (var month = 0; month < 60; month++) game.IncrementResources(30, 30);
        Assert.True(moon.Population > 91);
        Assert.Empty(game.CompletedMissions);

        city.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 1);
        city.Population = 100;
        game.IncrementResources(1, 1);
        Assert.Equal(["Build a New Hab"], game.CompletedMissions.Select(mission => mission.Title));
    }

    [Theory]
    [InlineData(250_000, 5000, 210_000, "Increase Pressure", 5000, 10_000)]
    [InlineData(250_000, 20_000, 210_000, "Increase Pressure", 10_000, 50_000)] // plants are content, people aren't
    [InlineData(150_000, 20_000, 210_000, "Increase Temperature", 150_000, 200_000)]
    [InlineData(287_000, 100_000, 330_000, "Decrease Oxygen", 330_000, 320_000)]
    [InlineData(287_000, 100_000, 250_000, "Decrease Oxygen", 320_000, 240_000)]
    [InlineData(287_000, 105_000, 210_000, "Decrease Pressure", 105_000, 104_000)]
    [InlineData(287_000, 100_000, 210_000, "Achieve Independence", 0, 100)]
    public void The_planet_is_shaped_step_by_step(double heat, double air, double oxygen, string title, double from, double to)
    {
        Shape(heat, air, oxygen);
        game.FactionID = LMFaction.Gaians;

        var mission = game.NewCurrentMission()!;
        Assert.Equal((title, from, to), (mission.Title, Math.Round(mission.BeginningThreshold), mission.SuccessThreshold));
    }

    [Fact]
    public void Those_who_love_their_world_as_it_is_only_keep_it()
    {
        Shape(100_000, 0, 0);
        game.SetupPlanetSpecifics();
        game.FactionID = LMFaction.Sons;
        Assert.Equal("Achieve Independence", game.NewCurrentMission()!.Title);

        game.AirPressure += 20_000;
        Assert.Equal("Decrease Pressure", game.NewCurrentMission()!.Title);
    }

    [Theory]
    [InlineData(LMFaction.Gaians, false, null)]
    [InlineData(LMFaction.Gaians, true, "Start a New World")]
    [InlineData(LMFaction.UNSA, false, "Increase Population")]
    [InlineData(LMFaction.Horizon, false, "Increase Revenue")]
    [InlineData(LMFaction.FFI, false, "Research All Technologies")]
    public void A_free_world_still_has_its_factions_goal(LMFaction faction, bool hasWon, string? title)
    {
        Shape(287_000, 100_000, 210_000);
        (game.Independence, game.FactionID, game.HasBeenVictorious) = (1, faction, hasWon);

        Assert.Equal(title, game.NewCurrentMission()?.Title);
    }

    [Fact]
    public void Each_tick_completes_what_is_reached_and_gives_one_mission_of_a_kind()
    {
        game.IncrementResources(1, 1);
        Assert.Equal(["Establish a City"], game.CurrentMissions.Select(mission => mission.Title));

        game.IncrementResources(1, 1);
        game.Cities.Add(new LMCity { Population = 10 });
        game.IncrementResources(1, 1);
        Assert.Equal(["Establish a City"], game.CompletedMissions.Select(mission => mission.Title));
        Assert.DoesNotContain(game.CurrentMissions, mission => mission.Title == "Establish a City");
    }

    /// <summary>A world with contented people, enough water and plants.</summary>
    private void Shape(double heat, double air, double oxygen)
    {
        game.AirPressure = air;
        game.BaseHeat = heat - game.NaturalHeatFromPressure();
        game.OxygenContent = oxygen;
        game.BaseSeaLevel = heat < 200_500 ? 0 : game.IdealSeaLevel / game.SeaLevelHeatModifier();
        game.Biomass = 900_000;
        game.Cities.Add(new LMCity { Population = 1000, Habitations = 5000 });
        game.Effects.AddEntryWithEffects(game, "Trade", new LMDictionary("money", "5"));
    }
}
