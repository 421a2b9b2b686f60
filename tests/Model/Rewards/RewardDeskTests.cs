using Oravine.Core;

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
        ["a day's cards for a film"] = desk => desk.CheckIn(isDoubled: true),
        ["a doubled day of the calendar"] = desk => desk.SignIn(isDoubled: true),
        ["a missed day of the calendar"] = desk => desk.MakeUp(1),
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
        if (gift.Contains("missed")) first.Account.Calendar.Open("2020-01-01");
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

    /// <summary>Cards, hours, points and galaxies lie in two files.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void A_crash_neither_loses_nor_repeats_a_gift_bag(int number)
    {
        var (first, bag) = (disk.Surroundings(), GiftBags.Of(number)!);
        new LMGame(first, "Mars") { HasStarted = true }.SaveGame();

        var before = Owned(first);
        foreach (var reopened in disk.Crashes(() => Assert.True(Codes(first).Pay("ABC-1", bag))))
        {
            var isPaid = Owned(reopened) != before;
            Assert.Equal(!isPaid, Codes(reopened).Pay(" abc-１ ", bag)); // typed in another way
            Assert.Equal(Owned(first), Owned(reopened));
            Assert.False(Codes(reopened).Pay("ABC-1", bag));
        }
    }

    [Fact]
    public void Gift_bags_hold_what_they_promise()
    {
        Assert.Equal("10000000 credits, 200 LP|20000000 credits, 400 LP|3312 hours, 5000 LP|", string.Join('|', GiftBags.All.Select(bag =>
            string.Join(", ", bag.Rewards.Select(reward => $"{reward.Amount} {reward.Kind switch
            {
                RewardKind.Credits => "credits", RewardKind.LumoraPoints => "LP", _ => "hours",
            }}")))));
        Assert.Equal([6, 7], GiftBags.Of(4)!.Galaxies.Select(galaxy => (int)galaxy));
        Assert.Null(GiftBags.Of(5));
    }

    /// <summary>A film doubles what can be doubled.</summary>
    [Theory]
    [InlineData(1, "1000000 Credits")]
    [InlineData(7, "3 GovernorCards")]
    [InlineData(12, "16 LumoraPoints")]
    [InlineData(14, "5 GovernorCards")]
    [InlineData(8, "")]
    public void A_film_doubles_a_day(int day, string expected)
    {
        var gift = ConfigurationTable.Days[day - 1];
        Assert.Equal(expected, gift.CanBeDoubled ? $"{gift.Rewards[0].Doubled.Amount} {gift.Rewards[0].Kind}" : "");
    }

    [Fact]
    public void Points_that_are_found_count_towards_the_days_limit_and_gifts_do_not()
    {
        var player = disk.Surroundings();
        var game = new LMGame(player, "Mars") { HasStarted = true };
        var (desk, before) = (Desk(player, game), player.Account.LumoraPoints);

        desk.Pay(() => true, [Reward.Points(5)]);
        Assert.Equal(0, game.LpAdsToday);
        while (game.LpAdsToday == 0)
        {
            player.Account.LastFind = BKDateTime.MinValue;
            var found = new SpecialAdvertisement(player, new Visits(player), desk).Result();
            found.Buttons[0].Tapped!();
            Assert.Equal(found.Picture == "LPTier_4", game.LpAdsToday > 0);
        }

        Assert.Equal(before + 5 + game.LpAdsToday, player.Account.LumoraPoints);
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

    private GiftCodes Codes(Surroundings surroundings) => new(
        surroundings, Desk(surroundings), new Galaxies(surroundings, Customer(surroundings)), new Askers(new DeviceSettings(disk.Archive)));

    private Customer Customer(Surroundings surroundings, LMGame? game = null) => new(surroundings, new SavedGameStatsController(disk.Archive), () => game);

    private RewardDesk Desk(Surroundings surroundings, LMGame? game = null)
    {
        var customer = Customer(surroundings, game);
        var daily = new DailyRewards(customer, surroundings.Screens, disk.Archive, surroundings.Epoch, () => { });
        return new RewardDesk(surroundings, new PurchaseController(
            customer, surroundings.Screens, disk.Archive, surroundings.Events, daily, surroundings.Chance));
    }

    private static string Owned(Surroundings surroundings)
    {
        var account = surroundings.Account;
        return $"{account.LumoraPoints} LP, {surroundings.Fleet.FleetData.TotalResources} credits, {account.GovernorRoster.Roster.Sum(governor => governor.Shards)} cards, "
            + $"{surroundings.Settings.LoadInt(LMConstants.LMFastForwardTokens)} hours, "
            + string.Join(' ', surroundings.Settings.LoadList("LMUnlockedGalaxies") ?? []);
    }
}
