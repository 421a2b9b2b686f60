/*
 * Named background effects are added to a game as amounts per zone and read back as totals or as
 * entries for one zone. A running culture boost changes what is read for money.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

public class BackgroundEffectsTests
{
    private readonly LMGame game = new Colony().Game;

    [Fact]
    public void A_culture_boost_lifts_money_only()
    {
        game.Effects.AddEntryWithEffects(game, "Festival", new LMDictionary("money", "2500"));
        var taxes = new LMDictionary("money", "-0.5");
        taxes.Add("population", "3");
        game.Effects.AddEntryWithEffects(game, "Taxes", taxes);
        // Any time left doubles money, losses included: (2500 - 0.5) x 2 = 4999. Population stays
        // at 3.
        game.CultureBoostSecondsRemaining = 1;

        Assert.Equal((4999, 3, 0), (Total("money"), Total("population"), Total("heat")));
        Assert.Equal([new BackgroundEffect("Festival", 2035, 5000)],
            game.Effects.EntriesForZoneAndIsPositive(game, "money", positive: true));
        Assert.Equal([new BackgroundEffect("Taxes", 2035, 3)], game.Effects.EntriesForZone(game, "population"));
    }

    [Fact]
    public void An_exclusive_name_is_taken_once()
    {
        Assert.True(Add(exclusive: true));
        Assert.False(Add(exclusive: true));
        // Only an exclusive request looks for the name, so this one adds a second "Festival".
        Assert.True(Add(exclusive: false));
        Assert.Equal(2, game.Effects.CountOfEffects());

        bool Add(bool exclusive) =>
            game.Effects.AddEntryWithEffectsIsExclusive(game, "Festival", new LMDictionary("money", "1"), exclusive);
    }

    private double Total(string zone) => game.Effects.TotalEffectForZone(game, zone);
}
