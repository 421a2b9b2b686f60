namespace Oravine.Model.Tests;

/// <summary>Everything that is sold for points, as it stands on the disk.</summary>
public sealed class PurchasesTests : IDisposable
{
    private static readonly Dictionary<string, Func<LMGame, PurchaseController, Purchase>> Sold = new()
    {
        ["credits"] = (game, purchases) => new CreditExchange(purchases).Buy(CreditExchange.Tiers[2], Price.Points(20)),
        ["the free pack"] = (game, purchases) => new GovernorDeals(game.Surroundings, purchases).BuyPack(1, Price.Points(0)),
        ["the silver pack"] = (game, purchases) => new GovernorDeals(game.Surroundings, purchases).BuyPack(2, Price.Points(75)),
        ["the gold pack"] = (game, purchases) => new GovernorDeals(game.Surroundings, purchases).BuyPack(3, Price.Points(650)),
        ["the governor of the day"] = (game, purchases) =>
        {
            var deals = new GovernorDeals(game.Surroundings, purchases);
            return deals.BuyDailyCards(deals.Today()!);
        },
        ["a daily boost"] = (game, purchases) => new DailyPack(purchases).Buy(Price.Points(75)),
    };

    private readonly Disk disk = new();
    private Surroundings surroundings;
    private LMGame game;

    public PurchasesTests()
    {
        surroundings = disk.Surroundings();
        surroundings.Account.LumoraPoints = 700;
        game = new LMGame(surroundings, "Mars") { HasStarted = true };
        new GovernorDeals(surroundings, Purchases).Today();
        game.SaveGame();
    }

    public static TheoryData<string> Goods => [.. Sold.Keys];

    private PurchaseController Purchases
    {
        get
        {
            var customer = new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => game);
            var daily = new DailyRewards(customer, surroundings.Screens, disk.Archive, surroundings.Epoch, () => { });
            return new PurchaseController(customer, surroundings.Screens, disk.Archive, surroundings.Events, daily, surroundings.Chance);
        }
    }

    public void Dispose() => disk.Dispose();

    /// <summary>Three files are written. Whichever of them a crash spares, the player has paid and got it all, or neither.</summary>
    [Theory]
    [MemberData(nameof(Goods))]
    public void A_crash_between_two_files_neither_loses_nor_repeats_a_purchase(string goods)
    {
        var (before, after) = (Owned(), "");
        foreach (var reopened in disk.Crashes(() =>
        {
            Assert.Equal(Purchase.Done, Sold[goods](game, Purchases));
            after = Owned();
        }))
        {
            surroundings = reopened;
            Assert.NotEqual(before, after);
            Assert.Contains(Owned(), new[] { before, after });
        }
    }

    [Theory]
    [MemberData(nameof(Goods))]
    public void Who_can_not_pay_keeps_everything(string goods)
    {
        surroundings.Account.LumoraPoints = 0;
        surroundings.Account.GovernorRoster.FreePacksRedeemedToday = 1;
        surroundings.Account.GovernorRoster.LastFreePackDate = surroundings.Epoch.CurrentDateString();
        var before = Owned();

        Assert.NotEqual(Purchase.Done, Sold[goods](game, Purchases));
        Assert.Equal(before, Owned());
    }

    [Fact]
    public void A_lost_file_takes_no_credits_with_it()
    {
        Sold["credits"](game, Purchases);
        var wallet = surroundings.Fleet.FleetData.TotalResources;
        disk.Archive.Flush();
        foreach (var file in Directory.GetFiles(disk.Folder, "data*").Where(file => !file.Contains(game.GameID[^32..]))) File.Delete(file);
        disk.Reopen();

        Assert.Equal(wallet, disk.Surroundings().Fleet.FleetData.TotalResources);
    }

    private string Owned()
    {
        var (account, roster) = (surroundings.Account, surroundings.Account.GovernorRoster);
        return $"{account.LumoraPoints} LP, {surroundings.Fleet.FleetData.TotalResources} credits, {roster.Roster.Sum(governor => governor.Shards)} cards, "
            + $"{roster.FreePacksRedeemedToday} free packs, {roster.LpPerCard} LP a card, {account.DailyRewards.UpcomingDeliveries.Count} days";
    }
}
