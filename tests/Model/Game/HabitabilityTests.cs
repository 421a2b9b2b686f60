/*
 * Checks which word describes how livable a planet is, and when each faction has met its goal.
 * Shaped gives a world an exact heat, air and oxygen, and the tests add water, biomass or a sky
 * farm to it. The faction test instead changes one game step by step and asks about several
 * factions after each step.
 */
namespace Oravine.Model.Tests;

public class HabitabilityTests
{
    private readonly TestWorld world = new();

    /// <summary>
    /// Each row spoils one condition of the first. The limit for air is exclusive: 104,999.99 is
    /// still Paradise, 105,000 is not. In the last row even nine times the ideal sea does not help
    /// against the heat.
    /// </summary>
    [Theory]
    [InlineData(287_000, 100_000, 210_000, 1, 1, "Paradise")]
    [InlineData(287_000, 105_000, 210_000, 1, 1, "Habitable")]
    [InlineData(287_000, 104_999.99, 210_000, 1, 1, "Paradise")]
    [InlineData(287_000, 100_000, 210_000, 1, 0.3, "Plantlife")]
    [InlineData(350_000, 100_000, 210_000, 1, 1, "Plantlife")]
    [InlineData(287_000, 100_000, 210_000, 0.25, 1, "Barren")]
    [InlineData(374_001, 100_000, 210_000, 9, 1, "Barren")]
    public void Life_needs_warmth_air_and_water(double heat, double air, double oxygen, double sea, double biomass, string word)
    {
        var game = Shaped(heat, air, oxygen);
        // Dividing by the modifier cancels the effect of heat, so the liquid sea is exactly the
        // wanted share of the ideal. The heat must be set before, and a row whose modifier is zero
        // would give no finite level.
        game.BaseSeaLevel = sea * game.IdealSeaLevel / game.SeaLevelHeatModifier();
        game.Biomass = biomass * 900_000;

        Assert.Equal(word, game.HabitabilityDesc());
    }

    [Fact]
    public void A_sky_farm_feeds_people_on_a_dry_world()
    {
        var game = Shaped(287_000, 100_000, 210_000);
        game.BaseSeaLevel = 0;
        Assert.False(game.CanSupportFauna());

        game.Orbit.HasBuiltSkyFarm = true;
        Assert.Equal((true, false, "Habitable"), (game.CanSupportFauna(), game.CanSupportFlora(), game.HabitabilityDesc()));
    }

    [Fact]
    public void Every_faction_has_a_goal_of_its_own()
    {
        var game = world.Game("Venus");
        game.SetupPlanetSpecifics();
        Assert.True(Wins(LMFaction.Sons)); // they wish it to stay as it is
        Assert.False(Wins(LMFaction.Gaians));
        Assert.False(Wins(LMFaction.UNSA) || Wins(LMFaction.FFI) || Wins(LMFaction.Horizon));

        game.ChangeHeat(14_351);
        game.Cities.Add(new LMCity { Population = 500_000_000 });
        // The population may have been read and kept by the checks above, so the clock must pass
        // two seconds.
        world.Wait(3);
        Assert.False(Wins(LMFaction.Sons));
        Assert.True(Wins(LMFaction.UNSA));

        game.Money = 2_000_000;
        // Money alone is not enough for Horizon; the resources of the fleet must be there as well.
        Assert.False(Wins(LMFaction.Horizon));
        world.Surroundings.Fleet.FleetData.TotalResources = 1_000_000;
        Assert.True(Wins(LMFaction.Horizon));

        // Changes the faction of the shared game and leaves it changed, so all factions are judged
        // on the same state of the world.
        bool Wins(LMFaction faction)
        {
            game.FactionID = faction;
            return game.MeetsFactionVictoryRequirement();
        }
    }

    private LMGame Shaped(double heat, double air, double oxygen)
    {
        var game = world.Game("Bacchus");
        game.AirPressure = air;
        // NaturalHeatFromPressure reads the current pressure, so AirPressure must be set first.
        // Subtracting it makes the total heat equal the argument.
        game.BaseHeat = heat - game.NaturalHeatFromPressure();
        game.OxygenContent = oxygen;
        return game;
    }
}
