using Oravine.Core;

namespace Oravine.Model.Tests;

public class CityTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(0.5, 0, 0, 1)]
    [InlineData(0.5, 3, 0, 1)]
    [InlineData(24, 0, 0, 1)]
    [InlineData(24.2, 0, 0, 2)]
    [InlineData(25, 2, 0, 0)]
    [InlineData(50, 2, 0, 1)]
    [InlineData(50, 3, 2, 2)]
    public void People_open_places_for_facilities(double people, int built, int bought, int free)
    {
        var city = City(people);
        city.PurchasedFacilities = bought;
        for (var i = 0; i < built; i++) city.Facilities.Add(new LMFacility { Type = LMFacilityType.OxygenIncrease1OxygenPlant });

        Assert.Equal(free, city.FacilitySlotsAvailable());
    }

    [Theory]
    [InlineData(3, 0, 100)]
    [InlineData(4, 0, 250)]
    [InlineData(5, 2, 100)]
    [InlineData(1, 3, 100)]
    public void The_next_place_opens_at_the_same_population_whatever_was_bought(int built, int bought, double people)
    {
        var city = City(50);
        city.PurchasedFacilities = bought;
        for (var i = 0; i < built; i++) city.Facilities.Add(new LMFacility { Type = LMFacilityType.OxygenIncrease1OxygenPlant });

        Assert.Equal(people, city.FacilityNextThreshold());
    }

    [Fact]
    public void A_building_site_takes_the_only_place_of_an_empty_city()
    {
        var city = City(0);
        city.Facilities.Add(new LMFacility());

        Assert.Equal(0, city.FacilitySlotsAvailable());
    }

    [Fact]
    public void A_place_is_bought_in_full_or_not_at_all()
    {
        var game = world.Game();
        var city = City(10);
        for (var i = 0; i < 6; i++) city.Facilities.Add(new LMFacility());
        world.Surroundings.Account.LumoraPoints = 5;

        Assert.Equal(Purchase.Done, city.BuyFacilitySlot(game));
        Assert.Equal(Purchase.TooExpensive, city.BuyFacilitySlot(game));
        Assert.Equal((1, 2), (city.PurchasedFacilities, world.Surroundings.Account.LumoraPoints));

        city.ReturnFacilitySlot(game, 3);
        city.ReturnFacilitySlot(game, 3);
        Assert.Equal((0, 5), (city.PurchasedFacilities, world.Surroundings.Account.LumoraPoints));
    }

    [Fact]
    public void What_is_hurried_together_is_told_together()
    {
        var game = world.Game();
        var city = City(1000);
        game.Cities.Add(city);
        (game.Surroundings.Fleet.FleetData.TotalResources, game.Surroundings.Account.LumoraPoints) = (100_000, 1000);
        const LMFacilityType borehole = LMFacilityType.HeatIncrease2Borehole;
        foreach (var type in new[] { borehole, borehole, LMFacilityType.OxygenIncrease1OxygenPlant })
            city.AddFacilityOfLevel(game, type, 1).BeginUpgrade(game);
        world.Popups.Clear();

        Assert.Equal(Purchase.Done, city.HurryAll(game));

        Assert.All(city.Facilities, facility => Assert.Equal(2, facility.LevelMax));
        Assert.Equal(2, Assert.Single(world.Popups).Text.Split("\n\n").Length);
    }

    [Fact]
    public void Only_inhabited_cities_grow_and_an_absence_counts_like_its_days()
    {
        var game = world.Game();
        game.Orbit.HasBuiltSpaceElevator = true;
        game.Orbit.ElevatorBase = "socket";
        var (socket, other, empty) = (City(1000, "socket"), City(1000), City(0.5));

        foreach (var city in new[] { socket, other, empty }) city.IncrementPopulationValues(game, 3000);

        Assert.Equal(1000 + 100 * (250 + 0.5), socket.Population, 0.01);
        Assert.Equal(1000 + 100 * (100 + 0.5), other.Population, 0.01);
        Assert.Equal(0.5, empty.Population);
    }

    [Fact]
    public void Homes_are_counted_anew_and_losses_end_at_nobody()
    {
        var game = world.Game();
        var city = City(1000);
        city.Habitations = 5000;
        game.Effects.AddEntryWithEffects(game, "Shelter", new LMDictionary("habitations", "40"));
        city.Effects.AddEntryWithEffects(game, "Plague Outbreak", new LMDictionary("population", "-100000"));

        city.IncrementPopulationValues(game, 30);

        Assert.Equal((40, 0), (city.Habitations, city.Population));
    }

    [Fact]
    public void People_without_a_home_eat_biomass_unless_farms_in_orbit_feed_them()
    {
        var game = world.Game();
        var city = City(3_000_000);
        city.Habitations = 1_000_000;

        Assert.Equal(1, city.NaturalPopulationConsumptionRate(game), 1e-6);
        game.Orbit.HasBuiltSkyFarm = true;
        Assert.Equal(0, city.NaturalPopulationConsumptionRate(game));
    }

    [Theory]
    [InlineData(0.03, false, false)]
    [InlineData(0.01, true, false)]
    [InlineData(0.001, true, true)]
    public void A_city_near_a_rising_sea_is_warned_and_then_left(double elevation, bool isThreatened, bool isEvacuating)
    {
        var game = world.Game();
        (game.ElevationRange, game.BaseSeaLevel) = (3_000_000, 0);
        var city = City(1000);
        city.Elevation = elevation;
        Assert.False(city.IsThreatened(game));

        game.Effects.AddEntryWithEffects(game, "Melting Ice", new LMDictionary("water", "100"));
        world.Wait(3);

        Assert.Equal((isThreatened, isEvacuating), (city.IsThreatened(game), city.IsEvacuating(game)));
    }

    private static LMCity City(double people, string id = "city") => new() { SiteID = id, Name = "Corwick", Population = people };
}
