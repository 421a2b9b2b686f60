/*
 * Tests what a standing facility yields once its level, the policies, the people, a governor and
 * the difficulty have acted on the catalogue's amounts. The first tests read single figures from
 * facilities placed in a Colony, and the last one reads the effect texts and their order. Policies
 * are mostly set to 0 first, so that the expected numbers show one influence at a time.
 */
using static Oravine.Model.FacilityFigure;
using static Oravine.Model.LMFacilityType;

namespace Oravine.Model.Tests;

public class FiguresTests
{
    private readonly Colony colony = new();

    /// <summary>
    /// A second level adds half the first: the mirror's biomass goes from -20 to -30 and the
    /// spaceport's money from 10 to 15. Full environmentalism then multiplies the harm by 1.5 and
    /// halves the homes from 100 to 50. A figure the facility lacks reads as 0.
    /// </summary>
    [Theory]
    [InlineData(HeatIncrease2Borehole, 3, Heat, 120)]
    [InlineData(HeatIncrease2Borehole, 3, Pressure, 20)]
    [InlineData(HeatIncrease3OrbitalMirror, 2, Biomass, -45)]  // -30, times 1.5 for the policy
    [InlineData(Population3Spaceport, 2, Money, 15)]
    [InlineData(Habitations1HabUnit, 1, Habitations, 50)]      // halved by the policy
    [InlineData(HeatDecrease1CoolingPlant, 1, Oxygen, 0)]
    public void Levels_and_policies_shape_a_figure(LMFacilityType type, int level, FacilityFigure figure, double expected)
    {
        var facility = colony.Facility(type, level);
        (colony.Game.Economy, colony.Game.Politics, colony.Game.Values, colony.Game.Environmentalism) = (0, 0, 0, 1);

        Assert.Equal(expected, facility.Figure(colony.Game, figure));
    }

    [Fact]
    public void Without_people_or_when_switched_off_little_is_left()
    {
        (colony.Game.Economy, colony.Game.Environmentalism, colony.Game.Politics) = (0, 0, 0);
        var homes = colony.Facility(Habitations3HabDome);
        var plant = colony.Facility(HeatDecrease1CoolingPlant);

        plant.IsDisabled = true;
        Assert.Equal((0, -4), (plant.Heat(colony.Game), plant.Heat(colony.Game, ignoreDisabling: true)));

        plant.IsDisabled = false;
        // Half a person counts as nobody. Plants stop and cost no upkeep, but homes keep their
        // room, otherwise nobody could move back in.
        colony.City.Population = 0.5;
        Assert.Equal((0, 0, 50_000), (plant.Heat(colony.Game), homes.SeaLevel(colony.Game), homes.Habitations(colony.Game)));
        Assert.Equal(0, plant.MaintenanceCost(colony.Game));
    }

    [Fact]
    public void A_moon_leaves_the_planet_alone()
    {
        var moon = colony.Game.Orbit.Moons[0];
        // The moon needs people, or its port could stand idle and the zero pressure would prove
        // nothing.
        moon.Population = 100;
        var port = colony.Facility(Population3Spaceport, city: moon);

        Assert.Equal(0, port.AirPressure(colony.Game));
        Assert.True(port.Population(colony.Game) > 0 && port.Money(colony.Game) > 0);
    }

    [Fact]
    public void A_governor_acts_by_the_direction_of_the_change()
    {
        var cooling = colony.Facility(HeatDecrease1CoolingPlant);
        var heating = colony.Facility(HeatIncrease1HeatingCluster);
        // Cooling doubles from its usual -4 to -8, while heating in the same city is not raised.
        colony.Governor(LMGovernorType.Common1, level: 7);

        Assert.Equal((-8, 4), (cooling.Heat(colony.Game), heating.Heat(colony.Game)));
    }

    /// <summary>
    /// The borehole is tier 2, so level 3 costs 0.5 x 3 x 2 = 3.
    /// </summary>
    [Theory]
    [InlineData(LMGameDifficulty.Normal, 3, -3)] // half a point for each level and tier
    [InlineData(LMGameDifficulty.Beginner, 3, 0)]
    [InlineData(LMGameDifficulty.Normal, 10, 0)] // a wonder looks after itself
    public void Upkeep_grows_with_level_and_tier(LMGameDifficulty difficulty, int level, double expected)
    {
        colony.Game.Difficulty = difficulty;

        Assert.Equal(expected, colony.Facility(HeatIncrease2Borehole, level).MaintenanceCost(colony.Game));
    }

    [Fact]
    public void Effects_read_from_species_down_to_the_weakest()
    {
        var game = colony.Game;
        (game.Economy, game.Environmentalism, game.Politics) = (0, 0, 0);

        // The larger amounts come first, whatever their sign.
        Assert.Equal("+240 heat/min, -40 biomass/min, -20 water/min", LMFacility.EffectsForType(
            game, HeatIncrease3OrbitalMirror, ", ", null, level: 3, addPerMin: true, isMoon: false, isUpgrading: false));
        // On a moon the dome's effects on the planet are left out, and habitations get no "/min"
        // even though it is asked for.
        Assert.Equal("+75,000 habitations (+25,000 change)", LMFacility.EffectsForType(
            game, Habitations3HabDome, ", ", null, level: 2, addPerMin: true, isMoon: true, isUpgrading: true));

        // From -25 to -37.5: the change is the one between the figures that are read.
        game.Environmentalism = 0.5f;
        // Taken by itself, the change is -12.5, which rounding to even would show as -12 and so
        // disagree with the -38 and -25 a player sees.
        Assert.Contains("-38 biomass/min (-13 change)", LMFacility.EffectsForType(
            game, HeatIncrease3OrbitalMirror, ", ", null, level: 2, addPerMin: true, isMoon: false, isUpgrading: true));

        game.IsUsingBiospheres = true;
        // Species lead the list regardless of the size of their amounts.
        Assert.Equal([AquaticSpecies, Water, Population],
            LMFacility.EffectsList(game, BiomassDecrease3CoralReef, null).Select(effect => effect.Figure));
    }
}
