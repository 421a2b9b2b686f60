using Oravine.Core;

namespace Oravine.Model.Tests;

public class SitesOverTimeTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public SitesOverTimeTests()
    {
        game = world.Game();
        (game.airPressure, game.baseHeat, game.baseSeaLevel) = (100_000, 295_400, 1_000_000); // 300 K, a third of all heights under water
        (game.oxygenContent, game.biomass) = (210_000, 300_000);
    }

    [Theory]
    [InlineData(0.2, 0, "Outpost Drowned")]
    [InlineData(0.5, 0, "Mine Drowned", "Mine Drowned")]
    [InlineData(0.5, 1_500_000, "Outpost Melted")] // no water is left, and lava covers more than half
    [InlineData(0.9, 1_500_000, "Mine Melted", "Mine Melted")]
    public void Sea_and_lava_take_outposts_and_mines(double elevation, double heat, params string[] news)
    {
        game.baseHeat += heat;
        var outpost = new LMOutpost { siteID = "outpost", elevation = elevation };
        foreach (var depth in (double[])[0.3, 0.1])
            outpost.modules.Add(new LMMine { outpostID = "outpost", elevation = depth, resourceQuantity = 1000 });
        game.outposts.Add(outpost);
        Pass();

        Assert.Equal(news, News());
        Assert.Equal(news.Length == 1 ? 0 : 1, game.outposts.Count);
        Assert.True(news.Length == 1 || outpost.modules.Count == 0);
    }

    [Fact]
    public void A_drowned_city_takes_the_elevator_with_it()
    {
        City(0.8, 100);
        var socket = City(0.2, 1000);
        (game.orbit.hasBuiltSpaceElevator, game.orbit.elevatorBase) = (true, socket.siteID);
        Pass();

        Assert.Equal((1, false, ""), (game.cities.Count, game.orbit.hasBuiltSpaceElevator, game.orbit.elevatorBase));
        Assert.Equal(["City Drowned"], News());
    }

    [Fact]
    public void Before_the_flood_comes_people_move_to_another_city()
    {
        var (low, high) = (City(1_005_000.0 / 3_000_000, 30_000), City(0.9, 0));
        game.effects.addEntryWithEffects(game, "Rain", new LMDictionary("water", "1"));
        Pass();
        Assert.Equal(["City Evacuating"], News());
        Assert.Equal(0, high.population);

        Pass();
        Pass();
        Assert.Equal(["City Evacuating"], News());
        Assert.InRange(high.population, 20, 21); // a hundredth a month
        Assert.InRange(low.population, 29_979, 29_983);
    }

    [Fact]
    public void Where_nobody_can_live_outside_people_need_a_roof()
    {
        game.oxygenContent = 0;
        var city = City(0.8, 5000);
        city.effects.addEntryWithEffects(game, "Festival", new LMDictionary("money", "10"));
        city.facilities.Add(LMFacility.facilityOfTypeAndLevelInCity(game, LMFacilityType.Habitations1HabUnit, 1, city));
        Pass();
        Assert.Equal(city.habitations, city.population);
        Assert.NotEqual(0, city.population);

        city.facilities.Clear();
        Pass();
        Pass();
        Assert.Equal((0, 0), (city.population, city.effects.countOfEffects()));
        Assert.Equal(["City Abandoned"], News());
    }

    [Fact]
    public void Only_inhabited_cities_change_their_planet_but_building_goes_on()
    {
        game.tutorialStep = TutorialStep.WelcomeAndTapPopulation; // no maintenance
        var city = City(0.8, 0.5);
        city.facilities.Add(LMFacility.facilityOfTypeAndLevelInCity(game, LMFacilityType.HeatIncrease2Borehole, 1, city));
        LMFacility.Build(game, city, LMFacilityType.HeatIncrease1HeatingCluster);
        var (heat, timer) = (game.baseHeat, city.facilities[1].constructionTimer);
        Pass();
        Assert.Equal((heat, 1), (game.baseHeat, timer.iterations));

        city.population = 1000;
        game.incrementResources(30, 30);
        Assert.Equal(heat + 60, game.baseHeat, 6);
    }

    private LMCity City(double elevation, double population)
    {
        var city = new LMCity { siteID = $"city {game.cities.Count}", name = "Corwick", elevation = elevation, population = population };
        game.cities.Add(city);
        return city;
    }

    private void Pass()
    {
        world.Wait(2.5);
        game.incrementResources(1, 1);
    }

    private IEnumerable<string?> News() => game.notificationHistory
        .Select(entry => entry.ValueForKey("title"))
        .Where(title => title!.StartsWith("City") || title.StartsWith("Outpost") || title.StartsWith("Mine"));
}
