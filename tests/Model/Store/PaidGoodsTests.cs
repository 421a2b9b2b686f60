namespace Oravine.Model.Tests;

/// <summary>What money buys, day after day.</summary>
public sealed class PaidGoodsTests : IDisposable
{
    private readonly Disk disk = new();
    private int receipts;

    public void Dispose() => disk.Dispose();

    [Fact]
    public void Packs_come_one_after_the_other_and_some_again_on_the_next_day()
    {
        var goods = Goods();
        Assert.Equal((1, 1, 4, 1), CountOffers());

        Buy(goods, "conspiracy_pack_energyOne", "oravine.pack.oneyuan.1");
        Assert.Equal("conspiracy_pack_energyTwo", goods.OnOffer().Single(product => product.Kind == PaidKind.Supplies).Id);
        Buy(goods, "conspiracy_pack_energyTwo", "conspiracy_pack_energyThree", "conspiracy_pack_energyFour");
        Assert.Equal((0, 1, 3, 1), CountOffers());

        disk.Reopen();
        disk.Clock.Advance(TimeSpan.FromDays(1));
        goods = Goods();
        Assert.Equal((0, 1, 4, 1), CountOffers());

        (int, int, int, int) CountOffers() => (Count(PaidKind.Supplies), Count(PaidKind.Time), Count(PaidKind.Daily), Count(PaidKind.MonthlyCard));
        int Count(PaidKind kind) => goods.OnOffer().Count(product => product.Kind == kind);
    }

    [Fact]
    public void A_monthly_card_pays_on_thirty_days_however_far_apart()
    {
        var goods = Goods();
        Buy(goods, "oravine.card.monthly");
        var before = Account.LumoraPoints;
        for (var day = 1; day <= 30; day++)
        {
            Assert.DoesNotContain(goods.OnOffer(), product => product.Kind == PaidKind.MonthlyCard);
            goods.PayCardDay();
            goods.PayCardDay();
            Assert.Equal(before + 10 * day, Account.LumoraPoints);
            disk.Clock.Advance(TimeSpan.FromDays(day == 3 ? 365 : 31)); // mostly the same day of another month
        }

        goods.PayCardDay();
        Assert.Equal(before + 300, Account.LumoraPoints);
        Assert.Contains(goods.OnOffer(), product => product.Kind == PaidKind.MonthlyCard);
    }

    [Fact]
    public void Windows_open_and_close_on_their_days()
    {
        var today = DateOnly.FromDateTime(disk.Clock.LocalNow);
        var goods = Goods(
            new OfferWindow(PaidKind.Holiday, today.AddDays(1), today.AddDays(2)), new OfferWindow(PaidKind.Gift, today, today.AddDays(9)));
        var gift = PaidProducts.All.Single(product => product.Kind == PaidKind.Gift);
        var (points, holidayPacks, promised) = (Account.LumoraPoints, new List<int>(), new List<(int, int)>());
        for (var day = 0; day < 12; day++)
        {
            holidayPacks.Add(goods.OnOffer().Count(product => product.Kind == PaidKind.Holiday));
            if (day == 1) Buy(goods, "oravine.pack.holiday.10");
            if (goods.HasGift) promised.Add(goods.StepOf(gift));
            goods.TakeGift(gift);
            goods.TakeGift(gift);
            disk.Clock.Advance(TimeSpan.FromDays(1));
        }

        Assert.Equal([0, 6, 5, 0, 0, 0, 0, 0, 0, 0, 0, 0], holidayPacks);
        Assert.Equal([(1, 5), (2, 5), (3, 5), (4, 5), (5, 5)], promised);
        Assert.Equal(points + 10 + 5 * gift.Rewards[0].Amount, Account.LumoraPoints);
    }

    [Fact]
    public void A_crash_neither_loses_nor_repeats_what_was_paid_for()
    {
        var first = disk.Surroundings();
        new LMGame(first, "Mars") { HasStarted = true }.SaveGame();
        var before = Owned(first);
        Assert.False(Goods(first).Deliver("0", "a pack of a later version"));
        foreach (var reopened in disk.Crashes(() => Assert.True(Goods(first).Deliver("1", "conspiracy_pack_energyOne"))))
        {
            Assert.True(Goods(reopened).Deliver("1", "conspiracy_pack_energyOne"));
            Assert.Equal((before.Points + 15, before.Credits + 1500), Owned(reopened));
        }
    }

    private LMData Account => disk.Archive.LoadAll();

    private void Buy(PaidGoods goods, params string[] products)
    {
        foreach (var product in products) Assert.True(goods.Deliver($"{++receipts}", product));
    }

    private PaidGoods Goods(params OfferWindow[] windows) => Goods(disk.Surroundings(), windows);

    private PaidGoods Goods(Surroundings surroundings, params OfferWindow[] windows)
    {
        var customer = new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => null);
        var daily = new DailyRewards(customer, surroundings.Screens, disk.Archive, surroundings.Epoch, () => { });
        var purchases = new PurchaseController(customer, surroundings.Screens, disk.Archive, surroundings.Events, daily, surroundings.Chance);
        return new PaidGoods(surroundings, new RewardDesk(surroundings, purchases), purchases, [.. windows]);
    }

    private static (int Points, double Credits) Owned(Surroundings surroundings) =>
        (surroundings.Account.LumoraPoints, surroundings.Fleet.FleetData.TotalResources);
}
