/*
 * Checks the physical figures of a planet: liquid water, ice, heat, habitability and population.
 * Tests set the base values of a game and read the derived figures, taking the natural heat of the
 * air off first so that the total heat is exact. Some figures are kept for a short time, so a test
 * that changes a value must move the clock or drop them before it sees the change.
 */
namespace Oravine.Model.Tests;

public class PlanetTests
{
    private readonly TestWorld world = new();

    /// <summary>
    /// The share is highest at 300,000 mK and falls evenly to zero 99,500 away on either side, so
    /// 250,000 gives 1 - 50/99.5 = 0.4975. Below 600 Pa there is none at any heat.
    /// </summary>
    [Theory]
    [InlineData(300_000, 600, 1)]
    [InlineData(250_000, 1000, 0.49748743718592964)] // 50 of the 99.5 degrees from all water to none
    [InlineData(200_500, 1000, 0)]
    [InlineData(399_500, 1000, 0)]
    [InlineData(300_000, 599.99, 0)]
    public void Water_is_liquid_only_where_it_is_mild_and_the_air_is_thick_enough(double heat, double air, double share)
    {
        var game = world.Game();
        game.AirPressure = air;
        game.BaseHeat = heat - LMGame.NaturalHeatFromPressure(air);
        game.BaseSeaLevel = 1_000_000;

        Assert.Equal(share * 1_000_000, game.SeaLevel(), 3);
        Assert.Equal(share / 3, game.OceanTotalRatio(), 6);
    }

    /// <summary>
    /// Ice grows as the heat falls below 300,000 mK, and 250,000 gives one half. The row with 500
    /// Pa is too thin for liquid water but still freezes over entirely.
    /// </summary>
    [Theory]
    [InlineData("Mars", 250_000, 1000, 0.5)]
    [InlineData("Mars", 300_001, 1000, 0)]
    [InlineData("Mars", 100_000, 500, 1)]
    [InlineData("Europa", 100_000, 1000, 0)] // its ground is ice
    public void Ice_covers_what_is_cold(string planet, double heat, double air, double share)
    {
        var game = world.Game(planet);
        game.AirPressure = air;
        game.BaseHeat = heat - LMGame.NaturalHeatFromPressure(air);
        // A sea as high as the elevation range makes full ice come out as exactly 1.
        game.BaseSeaLevel = game.ElevationRange;

        Assert.Equal(share, game.IceLevel(), 6);
    }

    [Fact]
    public void A_world_that_loses_its_air_never_gets_colder_than_absolute_zero()
    {
        var game = world.Game();
        game.AirPressure = 100_000;
        // Only 1000 mK are left in total, so losing half the air takes away more heat than there
        // is.
        game.BaseHeat = 1000 - game.NaturalHeatFromPressure();
        game.ChangeAirPressure(-50_000);
        var heat = game.Heat();
        // A tick must not push the stored heat below zero either, hence the second reading.
        game.IncrementResources(1, 1);

        Assert.Equal((0, 0), (heat, game.Heat()));
    }

    [Fact]
    public void A_world_that_suits_people_scores_one_and_a_dead_one_little()
    {
        var game = world.Game("Bacchus");
        Assert.InRange(game.HabitabilityScore(), 0, 0.3);

        game.AirPressure = 100_000;
        game.BaseHeat = 300_000 - game.NaturalHeatFromPressure();
        game.OxygenContent = 200_000;
        game.BaseSeaLevel = game.IdealSeaLevel;
        game.Biomass = 900_000;
        Assert.InRange(game.HabitabilityScore(), 0, 0.3); // still the old figure

        // Just longer than the two seconds for which the score is kept.
        world.Wait(2.1);
        Assert.Equal(1, game.HabitabilityScore(), 5);
    }

    [Fact]
    public void A_flat_world_without_an_ideal_sea_level_still_has_figures()
    {
        var game = world.Game();
        (game.ElevationRange, game.IdealSeaLevel) = (0, 0);

        // A division by zero would show up here: NaN sorts below every number in .NET, so InRange
        // rejects it as well as infinity.
        Assert.All([game.HabitabilityScore(), game.OceanTotalRatio(), game.IceLevel(), game.LavaRatio()], figure => Assert.InRange(figure, 0, 1));
    }

    [Fact]
    public void Figures_are_kept_for_two_seconds_unless_they_are_dropped()
    {
        var game = world.Game();
        game.Cities.Add(new LMCity { Population = 100 });
        game.Orbit.Moons.Add(new LMMoon { Population = 1 });
        Assert.Equal(101, game.Population());

        game.Cities[0].Population = 200;
        Assert.Equal(101, game.Population());
        game.ClearPopulationCaches();
        Assert.Equal(201, game.Population());

        // The kept figure is not part of the saved game, so a reopened one counts afresh: 300 + 1.
        game.Cities[0].Population = 300;
        Assert.Equal(301, world.Reopened(game).Population());
    }
}
