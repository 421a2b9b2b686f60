using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>An event's rewards, as they stand on the disk.</summary>
public sealed class EventRewardsTests : IDisposable
{
    private readonly Disk disk = new();
    private Surroundings surroundings;
    private LMGame game;

    public EventRewardsTests()
    {
        surroundings = disk.Surroundings(goods => Purchases().DeliverProduct(goods, isPurchase: false));
        game = EventDefinition.Read("""
            event_id = spring
            start_date = 2030_01_01_00_00_00
            end_date = 2031_01_01_00_00_00
            planet_name = Mars
            total_reward = lp.500,Credits.1000000,GovernorCards.Rare.3,fastforward.2
            milestones = Air/Do it/Done/ChangePressure_1/credits.50000,LP.100,culturepoints.2
            """).Begin(surroundings);
        game.HasStarted = true;
        game.LimitedTimeEvent!.Milestones[0].IsComplete = true;
        game.SaveGame();
    }

    public void Dispose() => disk.Dispose();

    /// <summary>Account, wallet and game are written one after the other, and the program may be killed after any of them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_reward_is_paid_once_wherever_the_program_is_killed(bool isLast)
    {
        if (isLast) Collect(isLast: false);
        var (before, older) = (Owned(), disk.Files());
        Collect(isLast);
        var (after, most) = (Owned(), 0);
        Assert.NotEqual(before, after);

        foreach (var spared in disk.Crashes(older))
        {
            most = Math.Max(most, spared.Length);
            surroundings = disk.Surroundings(goods => Purchases().DeliverProduct(goods, isPurchase: false));
            game = disk.Archive.LoadGame(game.GameID)!.Game;
            game.Attach(surroundings);

            Assert.Contains(Owned(), new[] { before, after });
            Collect(isLast);
            Assert.Equal(after, Owned());
        }

        Assert.Equal(3, most);
    }

    private void Collect(bool isLast)
    {
        if (isLast) game.LimitedTimeEvent!.CollectTotalReward(game);
        else game.LimitedTimeEvent!.Milestones[0].CollectReward(game);
    }

    private string Owned()
    {
        var (account, running) = (surroundings.Account, game.LimitedTimeEvent!);
        return $"{account.LumoraPoints} LP, {surroundings.Fleet.FleetData.TotalResources} credits, {game.CultureBonus} culture points, "
            + $"{account.GovernorRoster.Roster.Sum(governor => governor.Shards)} cards, {disk.Archive.LoadInt(LMConstants.LMFastForwardTokens)} hours, "
            + $"{running.Milestones[0].RewardCollected}, {running.TotalRewardCollected}, "
            + $"{disk.Archive.LoadList(LMConstants.CompletedLimitedTimeEvents)?.Count ?? 0} completed";
    }

    private PurchaseController Purchases()
    {
        var customer = new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => game);
        var daily = new DailyRewards(customer, surroundings.Screens, disk.Archive, surroundings.Epoch, () => { });
        return new PurchaseController(customer, surroundings.Screens, disk.Archive, surroundings.Events, daily, surroundings.Chance);
    }
}
