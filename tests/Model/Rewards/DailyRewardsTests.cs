namespace Oravine.Model.Tests;

public class DailyRewardsTests
{
    private readonly Shop shop = new();

    [Fact]
    public void Every_day_tells_how_long_the_boost_lasts()
    {
        shop.DailyRewards.UpcomingDeliveries.AddRange([5, 5, 5]);

        for (var tick = 0; tick < 10; tick++)
        {
            shop.Daily.DeliverDailyRewards();
            shop.Clock.Advance(TimeSpan.FromHours(12));
        }

        Assert.Equal(["5 LP bought", "5 LP bought", "5 LP bought"], shop.Received);
        Assert.Collection(shop.Popups,
            popup => Assert.Contains("2 days left", popup.Text),
            popup => Assert.Contains("1 day left", popup.Text),
            popup => Assert.Contains("the last day of your boost", popup.Text));

        shop.Popups[2].Buttons.Single(button => button.Caption == "Add 7 Days").Tapped!();
        Assert.Equal("a further pack", shop.Received[^1]);
    }

    /// <summary>The day's amount is about to arrive, and a point must be left.</summary>
    [Theory]
    [InlineData(71, true)]
    [InlineData(70, false)]
    public void Only_who_has_the_points_can_add_days(int points, bool canAdd)
    {
        shop.LumoraPoints = points;
        shop.DailyRewards.UpcomingDeliveries.Add(5);

        shop.Daily.DeliverDailyRewards();

        Assert.Equal(canAdd, !Assert.Single(shop.Popups).Buttons[1].IsOff);
    }

    [Fact]
    public void A_further_pack_tells_the_whole_length()
    {
        shop.DailyRewards.UpcomingDeliveries.AddRange([5, 5, 5]);

        shop.Daily.AddDailyRewards(5, days: 7, firstDayBonus: 50);

        Assert.Contains("another 7 days onto your LP Boost, for a total of 10 days", Assert.Single(shop.Popups).Text);
        Assert.Empty(shop.Received);
    }
}
