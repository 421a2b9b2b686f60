/*
 * Checks the growth figures of a planet: heat, pressure, people, money and the sea level that
 * follows from heat. Settled and Build put cities and facilities straight into a game, and each
 * test then compares a figure before and after one change. Expected values are mostly built from
 * an earlier result, so the tests do not depend on the exact output of a facility.
 */
namespace Oravine.Model.Tests;

public class GrowthTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void Facilities_effects_and_thicker_air_warm_the_planet()
    {
        var game = world.Game();
        var city = Settled(game, 1000);
        Build(game, city, LMFacilityType.HeatIncrease1HeatingCluster);
        var heating = game.UpdateHeatGrowthStatus();
        Assert.True(heating > 0);

        Build(game, city, LMFacilityType.PressureIncrease1ThermalDust);
        // Figures may be kept for two seconds, so three seconds pass before the new facility is
        // counted.
        world.Wait(3);
        game.Effects.AddEntryWithEffects(game, "Storm", new("heat", "-3"));
        var dust = city.Facilities[1];
        // The dust counts twice: by its own heat, and by the natural heat of the air it adds.
        Assert.Equal(
            heating + dust.Heat(game) - 3 + LMGame.NaturalHeatFromPressure(dust.AirPressure(game)), game.UpdateHeatGrowthStatus(), 9);

        // A disabled facility must lose both shares, which leaves the first heating and the
        // storm's -3.
        dust.IsDisabled = true;
        world.Wait(3);
        Assert.Equal(heating - 3, game.UpdateHeatGrowthStatus(), 9);
    }

    [Fact]
    public void What_is_gone_shrinks_no_further()
    {
        var game = world.Game();
        Build(game, Settled(game, 1000), LMFacilityType.PressureDecrease1SequestrationPlant);
        Assert.True(game.UpdatePressureGrowthStatus() < 0);

        // The plant still runs, but with no air left its negative growth must become zero.
        game.AirPressure = 0;
        Assert.Equal(0, game.UpdatePressureGrowthStatus());
    }

    [Fact]
    public void The_elevator_brings_people_to_every_city_and_money_to_its_own()
    {
        var game = world.Game();
        for (var i = 0; i < 3; i++) Settled(game, 1000);
        var (people, money) = (game.UpdatePopulationGrowthStatus(), game.UpdateMoneyGrowthStatus());

        game.Orbit.HasBuiltSpaceElevator = true;
        game.Orbit.ElevatorBase = game.Cities[1].SiteID;

        // Each of the three cities gains 150 people, while the 50 credits come once, for the base
        // city.
        Assert.Equal(people + 450, game.UpdatePopulationGrowthStatus(), 6);
        Assert.Equal(money + 50, game.UpdateMoneyGrowthStatus(), 6);
    }

    [Fact]
    public void Warming_frees_water_until_it_boils_away()
    {
        var game = world.Game();
        Build(game, Settled(game, 1000), LMFacilityType.HeatIncrease1HeatingCluster);

        // Water is most liquid at 300,000 mK and gone at 399,500. Warming therefore raises the sea
        // at 250,000, lowers it at 350,000 and does nothing at 450,000.
        game.BaseHeat = 250_000;
        Assert.True(game.SeaLevelChangeFromHeatChange() > 0);
        game.BaseHeat = 350_000;
        Assert.True(game.SeaLevelChangeFromHeatChange() < 0);
        game.BaseHeat = 450_000;
        Assert.Equal(0, game.SeaLevelChangeFromHeatChange());
    }

    /// <summary>
    /// The number of cities so far serves as SiteID, which keeps the IDs in a game distinct as long
    /// as no city is removed.
    /// </summary>
    private static LMCity Settled(LMGame game, double people)
    {
        var city = new LMCity { SiteID = $"{game.Cities.Count}", Population = people, Habitations = people, Elevation = 1 };
        game.Cities.Add(city);
        return city;
    }

    private static void Build(LMGame game, LMCity city, LMFacilityType type) =>
        city.Facilities.Add(LMFacility.FacilityOfTypeAndLevelInCity(game, type, 1, city));
}
