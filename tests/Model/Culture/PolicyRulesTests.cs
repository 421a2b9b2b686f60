/*
 * Policy rules turn culture points into steps along four scales that run from -1 to 1, and these
 * tests check who may step where and what it costs. A step towards First adds 0.1 and one towards
 * Second takes 0.1 away. The constructor hands the FFI faction a single point, so a second paid
 * step has nothing left to spend.
 */
namespace Oravine.Model.Tests;

public class PolicyRulesTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public PolicyRulesTests()
    {
        game = world.Game();
        (game.FactionID, game.CultureBonus) = (LMFaction.FFI, 1);
    }

    [Theory]
    [InlineData(0, LMFaction.UNSA, -1, true, false)]
    [InlineData(0, LMFaction.UNSA, 1, false, true)]
    [InlineData(0, LMFaction.Gaians, 0, false, true)] // no industrial economy
    [InlineData(0, LMFaction.Gaians, -0.1, true, true)]
    [InlineData(1, LMFaction.Sons, 0, false, true)]
    [InlineData(2, LMFaction.UNSA, 0, false, true)]
    [InlineData(3, LMFaction.Horizon, 0, false, true)]
    [InlineData(3, LMFaction.FFI, 0, true, false)]
    [InlineData(3, LMFaction.None, 0, true, true)]
    public void A_policy_ends_at_its_poles_and_where_the_faction_refuses(int policy, LMFaction faction, double value, bool first, bool second)
    {
        // All four scales get the same value, so the row's index alone decides which rule is
        // tested.
        var rule = PolicyRules.All[policy];
        (game.FactionID, game.Economy, game.Environmentalism, game.Politics, game.Values) = (faction, value, value, value, value);

        Assert.Equal((first, second), (rule.CanLeanTo(game, rule.First), rule.CanLeanTo(game, rule.Second)));
        Assert.Equal(first ? Purchase.Done : Purchase.NotPossible, rule.LeanTo(game, rule.First));
        Assert.Equal(first ? value + 0.1 : value, rule.Value(game), 6);
        // A refused step must leave the point unspent.
        Assert.Equal(first ? 0 : 1, game.CultureBonus);
    }

    [Fact]
    public void A_point_that_is_gone_is_refused()
    {
        Assert.Equal(Purchase.Done, PolicyRules.Economy.LeanTo(game, PolicyRules.Economy.First));
        Assert.Equal(Purchase.TooExpensive, PolicyRules.Economy.LeanTo(game, PolicyRules.Economy.First));

        Assert.Equal((0, "+5% construction speed, -5% biomass growth"), (game.CultureSpent, PolicyRules.Economy.EffectsText(game)));
        // The purchase also has to save the game, and the last save must hold this very instance.
        Assert.Same(game, world.Saved[^1].Game);
    }

    [Fact]
    public void The_academys_slider_is_free_and_comes_back_to_the_very_middle()
    {
        Assert.Equal(Purchase.NotPossible, PolicyRules.Values.SetMark(game, 14));

        (game.Orbit.HasBuiltAcademy, game.FactionID) = (true, LMFaction.Horizon);
        // Mark 14 stands for 0.4, four steps of 0.1 from the middle.
        Assert.Equal(Purchase.Done, PolicyRules.Values.SetMark(game, 14));
        Assert.Equal((0.4, 14), (Math.Round(game.Values, 6), PolicyRules.Values.Mark(game)));
        Assert.Equal(PolicyRules.Values.First, PolicyRules.Values.Leaning(game));

        // Plain double subtraction would end near 2.8e-17 instead of 0, and Leaning would then
        // still name a side. The single point survives all four steps, so with the academy LeanTo
        // costs nothing either.
        for (var i = 0; i < 4; i++) PolicyRules.Values.LeanTo(game, PolicyRules.Values.Second);
        Assert.Null(PolicyRules.Values.Leaning(game));
        Assert.Equal(1, game.CultureBonus);
    }

    [Fact]
    public void The_first_point_of_all_belongs_to_independence()
    {
        game.TutorialStep = TutorialStep.ExitCultureSection;

        // At this tutorial step the policy refuses although a point is there, which leaves it for
        // the victory track.
        Assert.Equal(Purchase.NotPossible, PolicyRules.Politics.LeanTo(game, PolicyRules.Politics.Second));
        Assert.Equal(Purchase.Done, new VictoryTrack(game).Spend());
    }
}
