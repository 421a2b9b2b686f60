namespace Oravine.Model.Tests;

/// <summary>What is given for nothing, as it stands on the disk.</summary>
public sealed class RewardDeskTests : IDisposable
{
    private static readonly Dictionary<string, Func<RewardDesk, bool>> Gifts = new()
    {
        ["credits"] = desk => desk.Receive(AchievementRules.All[0]),
        ["points and hours"] = desk => desk.Receive(AchievementRules.All[8]),
        ["points and cards of two governors"] = desk => desk.Receive(AchievementRules.All.Single(rule => rule.Number == 13)),
        ["a day's card"] = desk => desk.CheckIn(),
        ["a day of the calendar"] = desk => desk.SignIn(),
    };

    private readonly Disk disk = new();

    public static TheoryData<string> AllGifts => [.. Gifts.Keys];

    public void Dispose() => disk.Dispose();

    [Theory]
    [MemberData(nameof(AllGifts))]
    public void A_crash_neither_loses_nor_repeats_a_reward(string gift)
    {
        var first = disk.Surroundings();
        first.Account.AchievementsReached.UnionWith([0, 8, 13]);
        first.Account.Calendar.Open(first.Epoch.CurrentDateString());
        new LMGame(first, "Mars") { HasStarted = true }.SaveGame();

        var before = Owned(first);
        foreach (var reopened in disk.Crashes(() => Assert.True(Gifts[gift](Desk(first)))))
        {
            var isPaid = Owned(reopened) != before;
            Assert.Equal(!isPaid, Gifts[gift](Desk(reopened)));
            Assert.Equal(Owned(first), Owned(reopened));
            Assert.False(Gifts[gift](Desk(reopened)));
        }
    }

    [Fact]
    public void The_first_players_have_their_achievements_and_each_pays_once()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Account", "FirstSaves")))
            File.Copy(file, Path.Combine(disk.Folder, Path.GetFileName(file)));
        disk.Reopen();
        var surroundings = disk.Surroundings();
        var account = surroundings.Account;

        account.AchievementsReached.UnionWith(new EarlierAchievements(disk.Archive).In(account.GameIDEntries));
        Assert.Equal([12], account.AchievementsReached.Order());
        var desk = Desk(surroundings);
        Assert.Single(AchievementRules.All, desk.Receive);
        Assert.DoesNotContain(AchievementRules.All, desk.Receive);
        Assert.Equal(142 + 20, account.LumoraPoints);
    }

    private RewardDesk Desk(Surroundings surroundings)
    {
        var customer = new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => null);
        var daily = new DailyRewards(customer, surroundings.Screens, disk.Archive, surroundings.Epoch, () => { });
        return new RewardDesk(surroundings, new PurchaseController(
            customer, surroundings.Screens, disk.Archive, surroundings.Events, daily, surroundings.Chance));
    }

    private static string Owned(Surroundings surroundings)
    {
        var account = surroundings.Account;
        return $"{account.LumoraPoints} LP, {surroundings.Fleet.FleetData.TotalResources} credits, {account.GovernorRoster.Roster.Sum(governor => governor.Shards)} cards, "
            + $"{surroundings.Settings.LoadInt(Core.LMConstants.LMFastForwardTokens)} hours";
    }
}
