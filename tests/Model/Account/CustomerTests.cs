namespace Oravine.Model.Tests;

public sealed class CustomerTests : IDisposable
{
    private readonly Disk disk = new();
    private readonly Surroundings surroundings;
    private readonly Customer customer;
    private LMGame? game;

    public CustomerTests()
    {
        surroundings = disk.Surroundings();
        game = new LMGame(surroundings, "Mars") { hasStarted = true };
        customer = new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => game);
    }

    public void Dispose() => disk.Dispose();

    [Fact]
    public void Goods_arrive_in_the_open_game_and_the_account()
    {
        customer.changeLumoraPoints(50, wasPurchase: true, fromAds: false);
        customer.changeMoney(500, sharedWallet: false);
        customer.changeCultureBonus(2);

        Assert.Equal((150, 50), (surroundings.Account.lumoraPoints, game!.lumoraPointsPurchased));
        Assert.Equal((10_500, 2), (game.money, game.cultureBonus));
        Assert.Equal(10_000, surroundings.Fleet.fleetData.TotalResources);
    }

    [Fact]
    public void Without_an_open_game_nothing_of_the_accounts_own_is_lost()
    {
        game = null;
        customer.changeLumoraPoints(50, wasPurchase: true, fromAds: false);
        customer.changeMoney(500, sharedWallet: true);
        disk.Reopen();

        Assert.Equal(150, disk.Archive.LoadAll().lumoraPoints);
        Assert.Equal(10_500, disk.Surroundings().Fleet.fleetData.TotalResources);
    }

    [Fact]
    public void Event_packs_count_for_the_event_that_is_played()
    {
        customer.CountEventPack();
        Assert.Empty(surroundings.Account.ltePackPurchases);

        game!.isLTE = true;
        game.limitedTimeEvent = new LMLimitedTimeEvent { leanplumEventId = "spring" };
        customer.CountEventPack();
        customer.CountEventPack();
        Assert.Equal(2, surroundings.Account.ltePackPurchases["spring"]);
    }
}
