using Oravine.Core;

namespace Oravine.Model.Tests;

public class FastForwardTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(5, 3, 0)]
    [InlineData(0, 12, 56)]
    [InlineData(2, 14, 56)]
    [InlineData(0, 40, 120)] // 8 hours each at 5, 4, 3 and 2 points, then 1
    public void Free_hours_come_first_and_many_are_cheaper(int free, int hours, int points)
    {
        world.Surroundings.Settings.Save(free, LMConstants.LMFastForwardTokens);
        Assert.Equal(points, world.Game().FastForwardLPCost(hours));
    }

    [Fact]
    public void The_planet_goes_on_as_it_was_going_and_nothing_else_does()
    {
        world.Surroundings.Settings.Save(5, LMConstants.LMFastForwardTokens);
        var game = world.Game();
        game.Biomass = 500;
        game.Effects.AddEntryWithEffects(game, "Wind", new LMDictionary("pressure", "10"));
        var (heat, air, money) = (game.BaseHeat, game.AirPressure, game.Money);
        game.FastForward(3, watchedAd: false);

        Assert.Equal((air + 1800, 0, money, 5400), (game.AirPressure, game.Biomass, game.Money, game.Increments));
        Assert.Equal(heat, game.BaseHeat); // that thicker air is warmer counts by itself
        Assert.Equal((2, 3), (Setting(LMConstants.LMFastForwardTokens), Setting(LMConstants.LMFastForwardHours)));

        game.FastForward(1, watchedAd: true);
        Assert.Equal((2, 4, 4), (Setting(LMConstants.LMFastForwardTokens), Setting(LMConstants.LMFastForwardHours), game.FastForwardHours));
    }

    [Theory]
    [InlineData("Mars")]
    [InlineData("Earth")] // its seas freeze and thaw as it warms, which makes no water
    [InlineData("Chibania")]
    public void A_day_forward_is_like_a_day_waited(string planet)
    {
        LMGame skipped = Colony(planet), waited = Colony(planet);
        skipped.FastForward(24, watchedAd: true);
        waited.IncrementResources(43_200, 43_200);

        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Oxygen; zone++)
            Assert.Equal(1, skipped.ValueForZone(zone) / waited.ValueForZone(zone), tolerance: 1e-6);
        Assert.Equal(1, skipped.BaseSeaLevel / waited.BaseSeaLevel, tolerance: 1e-6);
    }

    [Fact]
    public void On_old_Earths_the_planet_says_whose_victory_it_was()
    {
        var game = world.Game("Chibania");
        game.SetupPlanetSpecifics();
        game.FactionID = LMFaction.UNSA;
        game.RecordVictory(isRecovery: true); // nothing has changed: the Sons' wish

        var victory = Assert.Single(world.Surroundings.Account.VictoryHistory.History);
        Assert.Equal((LMFaction.Sons, true), (victory.Faction, victory.WasRecovered));
        Assert.Equal((1, 0), (game.ProjectOviruzPreviousWorldCount(LMFaction.Sons), game.ProjectOviruzPreviousWorldCount(LMFaction.UNSA)));
    }

    /// <summary>High above any flood.</summary>
    private LMGame Colony(string planet)
    {
        var game = world.Game(planet);
        game.SetupPlanetSpecifics();
        var city = new LMCity(game, "North", 0.3, 0.5) { Population = 1000, Elevation = 0.99 };
        game.Cities.Add(city);
        city.AddFacilityOfLevel(game, LMFacilityType.Habitations3HabDome, level: 5);
        city.AddFacilityOfLevel(game, LMFacilityType.PressureIncrease1ThermalDust, level: 3);
        city.AddFacilityOfLevel(game, LMFacilityType.WaterIncrease1CloudSeeder, level: 3);
        return game;
    }

    private int Setting(string key) => world.Surroundings.Settings.LoadInt(key);
}
