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
        game = new LMGame(surroundings, "Mars") { HasStarted = true };
        customer = new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => game);
    }

    public void Dispose() => disk.Dispose();

    [Fact]
    public void Goods_arrive_in_the_open_game_the_wallet_and_the_account()
    {
        customer.ChangeLumoraPoints(50, wasPurchase: true, fromAds: false);
        customer.ChangeMoney(500);
        customer.ChangeCultureBonus(2);

        Assert.Equal((150, 50), (surroundings.Account.LumoraPoints, game!.LumoraPointsPurchased));
        Assert.Equal((10_000, 2), (game.Money, game.CultureBonus));
        Assert.Equal(10_500, surroundings.Fleet.FleetData.TotalResources);
    }

    [Fact]
    public void Without_an_open_game_nothing_of_the_accounts_own_is_lost()
    {
        game = null;
        customer.ChangeLumoraPoints(50, wasPurchase: true, fromAds: false);
        customer.ChangeMoney(500);
        disk.Reopen();

        Assert.Equal(150, disk.Archive.LoadAll().LumoraPoints);
        Assert.Equal(10_500, disk.Surroundings().Fleet.FleetData.TotalResources);
    }

    [Fact]
    public void Event_packs_count_for_the_event_that_is_played()
    {
        customer.CountEventPack();
        Assert.Empty(surroundings.Account.LtePackPurchases);

        game!.IsLTE = true;
        game.LimitedTimeEvent = new LMLimitedTimeEvent { LeanplumEventId = "spring" };
        customer.CountEventPack();
        customer.CountEventPack();
        Assert.Equal(2, surroundings.Account.LtePackPurchases["spring"]);
    }

    [Fact]
    public void The_account_keeps_each_achievement_once_whoever_reports_it()
    {
        surroundings.Achievements.Report("Achievement_18", 100);
        customer.StorageStatu(1);
        surroundings.Achievements.Report("Achievement_1", 100);
        surroundings.Achievements.Report("moon_city", 100);
        disk.Reopen();

        Assert.Equal([1, 18], disk.Archive.LoadAll().AchievementsReached.Order());
    }
}
