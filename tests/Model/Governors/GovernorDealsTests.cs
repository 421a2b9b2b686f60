/*
 * Checks the daily offers for governors: the free pack, the card whose price rises with each
 * purchase, and the daily choice of the governor on it. A Colony supplies the game, account, clock
 * and shop, and the deals buy through a PurchaseController built on them. Tests move the clock
 * from day to day and compare shards and points. They also change the rules, which the whole
 * process shares, so Dispose defines these anew after each test.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>
/// Tests of one collection do not run side by side, which keeps others in it from seeing the
/// changed rules.
/// </summary>
[Collection(nameof(Configuration))]
public sealed class GovernorDealsTests : IDisposable
{
    private static readonly Tuning.Governors Rules = OVRemoteResources.Instance.Governors;

    private readonly Colony colony = new();
    private readonly GovernorDeals deals;

    public GovernorDealsTests()
    {
        var customer = new Customer(colony.Game.Surroundings, null!, () => colony.Game);
        deals = new(colony.Game.Surroundings, new PurchaseController(customer, colony.Shop, colony.Shop.Settings, colony.Shop, colony.Shop.Daily, new Chance(1)));
        // A round balance, from which the tests subtract what was paid.
        colony.Account.LumoraPoints = 1000;
    }

    private LMGovernorRoster Roster => colony.Account.GovernorRoster;

    public void Dispose() => OVRemoteResources.Instance.DefineResources();

    [Fact]
    public void Three_cards_are_free_each_day()
    {
        for (var day = 1; day <= 3; day++)
        {
            Assert.True(deals.CanTakeFreePack());
            Assert.Equal(Purchase.Done, deals.BuyPack(GovernorDeals.DailyPack, Price.Points(0)));
            // Shards are added up over the whole roster, since the pack may spread its three cards
            // over several governors.
            Assert.Equal((3 * day, 1000), (Roster.Roster.Sum(governor => governor.Shards), colony.Account.LumoraPoints));

            colony.Clock.Advance(TimeSpan.FromMinutes(1));
            Assert.False(deals.CanTakeFreePack());
            Assert.Equal(Purchase.NotPossible, deals.BuyPack(GovernorDeals.DailyPack, Price.Points(0)));
            colony.Clock.Advance(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void The_price_of_a_governor_rises_until_midnight()
    {
        Rules["daily_card_count"] = 2;
        var first = deals.Today()!;
        foreach (var price in new[] { 10, 12, 14 })
        {
            Assert.Equal(Price.Points(price), deals.Today()!.Price);
            // The first card still carries the price of 10. It is accepted once; afterwards the
            // price has moved, so the purchase is refused and a fresh card has to be fetched.
            Assert.Equal(price > 10 ? Purchase.PriceChanged : Purchase.Done, deals.BuyDailyCards(first));
            if (price > 10) deals.BuyDailyCards(deals.Today()!);
        }

        // Three purchases of two cards make 6 shards and cost 10 + 12 + 14 = 36. The refused
        // attempts cost nothing.
        Assert.Equal((6, 1000 - 36), (first.Governor.Shards, colony.Account.LumoraPoints));
    }

    [Fact]
    public void After_midnight_the_governor_on_the_card_is_asked_for_anew()
    {
        var yesterday = deals.Today()!;
        colony.Clock.Advance(TimeSpan.FromDays(1));

        Assert.Equal(Purchase.PriceChanged, deals.BuyDailyCards(yesterday));
        // Neither the old governor nor the new one has gained a shard, so the refusal did not
        // quietly buy the other card.
        Assert.Equal((0, 1000), (yesterday.Governor.Shards + deals.Today()!.Governor.Shards, colony.Account.LumoraPoints));
    }

    /// <summary>Excluded are all rare governors. Without weights nobody can follow, so the same one stays.</summary>
    [Theory]
    [InlineData("", 90, 10, 0, true)]
    [InlineData("20,21,22,23,24,25,26,27,28,29,30,31,32,33,34", 0, 10, 0, true)]
    [InlineData("", 0, 0, 10, true)]
    [InlineData("", 0, 0, 0, false)]
    public void For_a_thousand_days_nobody_comes_twice_running(string excluded, int common, int rare, int legendary, bool changes)
    {
        // In the second row only rare governors have weight and all of them are excluded, yet the
        // card must still change daily and show none of them.
        Rules["exclude_governors_from_packs"] = excluded;
        (Rules["daily_ratio_common"], Rules["daily_ratio_rare"], Rules["daily_ratio_legendary"]) = (common, rare, legendary);

        // Read after the rules are set, so the first comparison already follows them.
        var before = deals.Today()!;
        for (var day = 0; day < 1000; day++)
        {
            colony.Clock.Advance(TimeSpan.FromDays(1));
            var today = deals.Today()!;
            // Only neighbouring days are compared; a governor may return after a day's break.
            Assert.Equal(changes, today.Governor != before.Governor);
            Assert.DoesNotContain(today.Governor.Type, LMGovernorRoster.ExcludedGovernors());
            before = today;
        }
    }
}
