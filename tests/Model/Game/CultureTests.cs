/*
 * Checks how a game earns culture points from its population, how policies spend them, and what
 * each faction is told about winning. A test sets the fields of a fresh game directly, calls one
 * culture method and compares the counters. Points earned by people, points spent and bonus points
 * are kept apart, and the tests fix how the three combine.
 */
namespace Oravine.Model.Tests;

public class CultureTests
{
    private readonly TestWorld world = new();

    /// <summary>
    /// Spent points are set against earned ones only, and the result stops at zero before the bonus
    /// is added. With 150,000 people ten points are earned: 12 spent leaves 0, and a bonus of 3
    /// then gives 3, not 1.
    /// </summary>
    [Theory]
    [InlineData(99, 0, 0, 0, 100)]
    [InlineData(99.2, 0, 0, 1, 250)] // people count as whole ones
    [InlineData(150_000, 0, 0, 10, 250_000)]
    [InlineData(150_000, 12, 0, 0, 1_000_000)] // points are owed: two more levels pay them back
    [InlineData(150_000, 12, 3, 3, 250_000)]
    [InlineData(2e15, 0, 0, 91, 0)]
    public void A_growing_people_earns_points(double people, int spent, int bonus, int available, double next)
    {
        var game = world.Game();
        game.Cities.Add(new LMCity { Population = people });
        (game.CultureSpent, game.CultureBonus) = (spent, bonus);

        Assert.Equal(available, game.CulturePointsAvailable());
        Assert.Equal(next, game.CultureNextThreshold());
    }

    [Fact]
    public void A_policy_costs_a_point_and_ends_at_its_pole()
    {
        var game = world.Game();
        game.CultureBonus = 1;

        // 0.95 + 0.1 would be 1.05, so the value stops at 1. The bonus point is used up before
        // CultureSpent rises.
        game.Economy = 0.95;
        game.ChangeCultureEconomy(0.1);
        Assert.Equal((1, 0, 0), (game.Economy, game.CultureBonus, game.CultureSpent));

        game.ChangeCulturePolitics(-3);
        Assert.Equal((-1, 1), (game.Politics, game.CultureSpent));

        game.ChangeCultureValuesSpendPoint(0.1, yesno: false);
        Assert.Equal(1, game.CultureSpent);
    }

    [Fact]
    public void With_an_academy_in_orbit_only_independence_costs_points()
    {
        var game = world.Game();
        game.Orbit.HasBuiltAcademy = true;
        game.Increments = 5000;

        game.ChangeCultureValues(0.1);
        Assert.Equal(0, game.CultureSpent);

        // The tick of the change is remembered too, here 5000.
        game.ChangeCultureIndependence(0.5);
        Assert.Equal((1, 5000, 10), (game.CultureSpent, game.LastIndependenceIncrement, game.CulturePointsUntilIndependence()));
    }

    [Theory]
    [InlineData(LMFaction.UNSA, "Mars", "-- VICTORY: Achieve Independence, and reach 500,000,000 population")]
    [InlineData(LMFaction.Gaians, "Lethe", "-- VICTORY: Repopulate Lethe, and achieve Paradise habitability")]
    [InlineData(LMFaction.Gaians, "Damu", "-- VICTORY: Decrypt Artifact")]
    [InlineData(LMFaction.Horizon, "Ultima", "-- VICTORY: Achieve Independence")]
    public void A_faction_tells_how_it_wins_on_a_world(LMFaction faction, string planet, string victory) =>
        Assert.Equal(victory, LMGame.FactionDescriptions(faction, planet).Split('\n')[^1]);
}
