using Oravine.Core;

namespace Oravine.Model.Tests;

public class SolettaTests
{
    private readonly LMGame game = new Colony("Earth").Game;

    public SolettaTests() => game.Orbit.HasBuiltSoletta = true;

    [Theory]
    [InlineData(13_000, 1)]
    [InlineData(13_000, 1000)]
    [InlineData(-13_000, 100_000)]
    [InlineData(0.6, 100)]
    [InlineData(0.3, 20)]
    [InlineData(0.04, 20)]
    public void Many_ticks_at_once_are_many_single_ticks(double gap, int ticks)
    {
        game.Orbit.SolettaGoal = game.Heat() + gap;
        var expected = gap;
        for (var i = 0; i < ticks; i++)
        {
            var size = Math.Abs(expected);
            expected -= size > 0.5 ? expected / 300 : size > 0.05 ? expected / 30 : 0;
        }

        game.Orbit.IncrementSolettaWithCount(game, ticks);

        Assert.Equal(expected, game.Orbit.SolettaGoal - game.Heat(), precision: 6);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(1800)]
    public void A_temperature_that_it_holds_is_promised_no_growth(int days)
    {
        game.Effects.AddEntryWithEffects(game, "Sun", new LMDictionary("heat", "3000"));
        game.Orbit.SolettaGoal = game.Heat();
        game.IncrementResources(days, days);
        Assert.Equal(days < 1800, game.UpdateHeatGrowthStatus() > 1000);

        for (var passed = 0; passed < 3600; passed += days) game.IncrementResources(days, days);
        Assert.Equal(0, game.UpdateHeatGrowthStatus());
    }

    [Theory]
    [InlineData("250,000", 250_000, true)]
    [InlineData("250 000", 250_000, true)]
    [InlineData("250.000", 250_000, true)]
    [InlineData("387001", 287_000, false)]
    [InlineData("warm", 287_000, false)]
    [InlineData("", 287_000, false)]
    [InlineData("1000", 0, false)]
    public void The_typed_goal_has_limits(string text, double goal, bool isFine)
    {
        game.Orbit.SolettaGoal = 287_000;

        Assert.Equal(isFine, game.Orbit.OnEndEdit(game, text) is null);
        Assert.Equal(goal, game.Orbit.SolettaGoal);
    }

    [Theory]
    [InlineData(736_800)]
    [InlineData(300_000)]
    [InlineData(44_000)]
    public void Every_way_of_switching_it_off_remembers_the_goal(double goal)
    {
        var orbit = game.Orbit;
        orbit.SolettaGoal = goal;
        Action[] ways = [() => orbit.SwitchSoletta(game), () => orbit.OnEndEdit(game, "0"), () => orbit.SolettaSliderChanged(game, 0)];
        foreach (var switchOff in ways[..(goal < 187_000 ? 2 : 3)])
        {
            // Slider and field that are left as they were set nothing.
            orbit.SolettaSliderChanged(game, orbit.SolettaCurrentSliderValue());
            Assert.Null(orbit.OnEndEdit(game, orbit.SolettaGoalText()));
            Assert.Equal(goal, orbit.SolettaGoal);

            switchOff();
            Assert.Null(orbit.OnEndEdit(game, orbit.SolettaGoalText()));
            Assert.Equal((false, 0), (orbit.IsSolettaOn(), orbit.SolettaOutput(game)));

            orbit.SwitchSoletta(game);
            Assert.Equal(goal, orbit.SolettaGoal);
        }
    }

    [Fact]
    public void Without_a_goal_it_steers_towards_a_mild_day()
    {
        game.Orbit.SolettaGoal = 0;

        game.Orbit.SwitchSoletta(game);

        Assert.Equal(287_000, game.Orbit.SolettaGoal);
    }

    [Fact]
    public void It_ends_the_warming_of_Earth_and_holds_the_heat()
    {
        game.Effects.Effects.Clear();
        game.Effects.AddEntryWithEffects(game, "Climate Change", new LMDictionary("heat", "10"));

        game.Orbit.FinishConstruction(game, LMSatelliteType.Soletta);

        Assert.Empty(game.Effects.Effects);
        Assert.Equal((game.Heat(), 0), (game.Orbit.SolettaGoal, game.Orbit.SolettaOutput(game)));
    }
}
