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
        var heating = game.updateHeatGrowthStatus();
        Assert.True(heating > 0);

        Build(game, city, LMFacilityType.PressureIncrease1ThermalDust);
        world.Wait(3);
        game.effects.addEntryWithEffects(game, "Storm", new("heat", "-3"));
        var dust = city.facilities[1];
        Assert.Equal(
            heating + dust.heat(game) - 3 + LMGame.naturalHeatFromPressure(dust.airPressure(game)), game.updateHeatGrowthStatus(), 9);

        dust.isDisabled = true;
        world.Wait(3);
        Assert.Equal(heating - 3, game.updateHeatGrowthStatus(), 9);
    }

    [Fact]
    public void What_is_gone_shrinks_no_further()
    {
        var game = world.Game();
        Build(game, Settled(game, 1000), LMFacilityType.PressureDecrease1SequestrationPlant);
        Assert.True(game.updatePressureGrowthStatus() < 0);

        game.airPressure = 0;
        Assert.Equal(0, game.updatePressureGrowthStatus());
    }

    [Fact]
    public void The_elevator_brings_people_to_every_city_and_money_to_its_own()
    {
        var game = world.Game();
        for (var i = 0; i < 3; i++) Settled(game, 1000);
        var (people, money) = (game.updatePopulationGrowthStatus(), game.updateMoneyGrowthStatus());

        game.orbit.hasBuiltSpaceElevator = true;
        game.orbit.elevatorBase = game.cities[1].siteID;

        Assert.Equal(people + 450, game.updatePopulationGrowthStatus(), 6);
        Assert.Equal(money + 50, game.updateMoneyGrowthStatus(), 6);
    }

    [Fact]
    public void Warming_frees_water_until_it_boils_away()
    {
        var game = world.Game();
        Build(game, Settled(game, 1000), LMFacilityType.HeatIncrease1HeatingCluster);

        game.baseHeat = 250_000;
        Assert.True(game.seaLevelChangeFromHeatChange() > 0);
        game.baseHeat = 350_000;
        Assert.True(game.seaLevelChangeFromHeatChange() < 0);
        game.baseHeat = 450_000;
        Assert.Equal(0, game.seaLevelChangeFromHeatChange());
    }

    private static LMCity Settled(LMGame game, double people)
    {
        var city = new LMCity { siteID = $"{game.cities.Count}", population = people, habitations = people, elevation = 1 };
        game.cities.Add(city);
        return city;
    }

    private static void Build(LMGame game, LMCity city, LMFacilityType type) =>
        city.facilities.Add(LMFacility.facilityOfTypeAndLevelInCity(game, type, 1, city));
}
