using static Oravine.Model.AdReward;

namespace Oravine.Model.Tests;

public sealed class AdManagerTests
{
    private const int AlmostTwelveHours = 41_400, TwelveHours = 43_200;

    private readonly TestWorld world = new();
    private readonly Shop shop = new();

    [Theory]
    [InlineData(AdLocation.IncomingTransmission, 0, 0, 0, 0, new[] { FreeLPs, AdLPs, CreditBoostMines, CreditBoostCulture, CreditBoostBoth, BirthrateBoost })]
    [InlineData(AdLocation.IncomingTransmission, 100, 0, 0, 0, new[] { CreditBoostMines, CreditBoostCulture, CreditBoostBoth, BirthrateBoost })]
    [InlineData(AdLocation.IncomingTransmission, 100, AlmostTwelveHours - 1, AlmostTwelveHours, AlmostTwelveHours, new[] { CreditBoostMines, CreditBoostBoth })]
    [InlineData(AdLocation.IncomingTransmission, 100, AlmostTwelveHours, 0, AlmostTwelveHours, new[] { CreditBoostCulture })]
    [InlineData(AdLocation.IncomingTransmission, 100, TwelveHours, TwelveHours, TwelveHours, new[] { CreditBoostMines, CreditBoostCulture, CreditBoostBoth, BirthrateBoost })]
    [InlineData(AdLocation.RadioButton, 0, TwelveHours, 0, 0, new[] { CreditBoostBoth })]
    public void Nobody_is_offered_what_he_can_not_use(AdLocation location, int pointsToday, int mines, int culture, int births, AdReward[] expected)
    {
        var game = world.Game();
        game.RefreshLPPerDayTracker();
        (game.LpAdsToday, game.MineBoostSecondsRemaining, game.CultureBoostSecondsRemaining, game.BirthrateBoostSecondsRemaining) =
            (pointsToday, mines, culture, births);
        var strangers = new AdManager(game, shop.Purchases);

        Assert.Equal(expected, Enumerable.Range(0, 3000).Select(_ => strangers.RandomAdReward(location)).Distinct().Order());
    }

    [Fact]
    public void What_is_accepted_arrives_and_boosts_end_at_twelve_hours()
    {
        var game = world.Game();
        game.MineBoostSecondsRemaining = AlmostTwelveHours;
        var strangers = new AdManager(game, shop.Purchases);
        strangers.Accept(new AdOffer(CreditBoostBoth, 0));
        strangers.Accept(new AdOffer(BirthrateBoost, 0));
        strangers.Accept(new AdOffer(FreeLPs, 20));
        strangers.Accept(new AdOffer(AdLPs, 3));

        Assert.Equal((TwelveHours, 3600, 3600),
            (game.MineBoostSecondsRemaining, game.CultureBoostSecondsRemaining, game.BirthrateBoostSecondsRemaining));
        Assert.Equal(["20 LP", "3 LP bought"], shop.Received);
        Assert.Equal(3, game.VideosWatched);
        Assert.Equal(2, world.Popups.Count(popup => popup.Title == "Boost Received"));
        Assert.Equal(["ad_watched CreditBoostBoth 2", "ad_watched BirthrateBoost 2", "ad_watched AdLPs 3"], world.Reports);
    }

    [Fact]
    public void Without_a_mine_its_boost_becomes_points()
    {
        var strangers = new AdManager(world.Game(), shop.Purchases);

        Assert.DoesNotContain(Enumerable.Range(0, 1000).Select(_ => strangers.Draw(AdLocation.IncomingTransmission)),
            offer => offer.Reward == CreditBoostMines || offer.Amount is < 0 or > 30);
    }
}
