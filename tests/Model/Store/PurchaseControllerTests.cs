using Oravine.Core;

namespace Oravine.Model.Tests;

public class PurchaseControllerTests
{
    private readonly Shop shop = new();

    private List<string>? History => shop.Settings.LoadList("LMPurchaseHistoryUDKey");

    [Theory]
    [InlineData("Lp.25", "25 LP")]
    [InlineData("credits.2500999", "2500 credits")]
    [InlineData("culturepoints.2", "2 culture")]
    [InlineData("CulturePoints.2", "")]
    [InlineData("governor.7.3", "3 of governor 7")]
    [InlineData("governorcards.mythic.2", "GovernorCards { Common = 2, Rare = 0, Epic = 0, Legendary = 0 }")]
    [InlineData("credits.50000, LP.100", "50 credits;100 LP")]
    [InlineData("LP.1,LP.x,LP.3", "1 LP")]
    [InlineData("LP.1,LP,LP.3", "1 LP")]
    [InlineData("pack.lte", "event pack;700 LP bought;2000 credits")]
    [InlineData("pack.fastforward.20", "75 LP bought")]
    [InlineData("pack.fastforward.21", "")]
    public void Goods_reach_the_player(string productID, string received)
    {
        shop.Purchases.DeliverProduct(productID, isPurchase: false);

        Assert.Equal(received, string.Join(';', shop.Received));
    }

    [Fact]
    public void During_the_tutorial_goods_arrive_without_a_word()
    {
        shop.HasCompletedTutorial = false;

        shop.Purchases.DeliverProduct("credits.2000,fastforward.2,LP.5", isPurchase: false);

        Assert.Equal(["2 credits", "5 LP"], shop.Received);
        Assert.Equal(2, shop.Settings.LoadInt("LMFastForwardTokens"));
        Assert.Empty(shop.Popups);
    }

    [Fact]
    public void Popups_count_up_to_what_was_delivered()
    {
        shop.Purchases.DeliverProduct("credits.2000,fastforward.2,LP.5,LP.0", isPurchase: false);

        Assert.Equal([2000, 2, 5], shop.Popups.Select(popup => popup.CountsTo));
        Assert.All(shop.Popups, popup => Assert.Contains("&value", popup.Text));
    }

    [Fact]
    public void What_the_player_reads_elsewhere_needs_no_popup()
    {
        shop.Purchases.DeliverProduct("credits.2000,fastforward.2,LP.5", isPurchase: false, isTold: true);

        Assert.Equal(["2 credits", "5 LP"], shop.Received);
        Assert.Empty(shop.Popups);
    }

    [Fact]
    public void Fast_forward_hours_never_fall_below_zero()
    {
        shop.Purchases.ChangeFastForwardHours(5);
        shop.Purchases.ChangeFastForwardHours(-7);

        Assert.Equal(0, shop.Settings.LoadInt("LMFastForwardTokens"));
    }

    [Fact]
    public void A_pack_is_recorded_after_its_items()
    {
        shop.Purchases.DeliverProduct("pack.starterpack", isPurchase: true);

        Assert.Equal(["Planets.Pluto", "LP.50", "credits.5000000", "pack.starterpack"], History);
        Assert.Equal(4, shop.Posted.Count(name => name == LMConstants.LMNotificationPurchaseComplete));
    }

    [Fact]
    public void A_governor_pack_shows_only_its_own_cards()
    {
        shop.Purchases.DeliverProduct("LP.1,pack.governor.3", isPurchase: false);
        Assert.Equal("achievement 1", shop.Received[0]);
        Assert.StartsWith("GovernorCards", shop.Received[1]);
        Assert.Equal("Receipts", shop.Popups[^1].Title);

        shop.Purchases.DeliverProduct("pack.governor.4", isPurchase: false);
        Assert.Empty(shop.Received);
    }

    [Fact]
    public void Flat_planets_are_unlocked_once()
    {
        shop.Purchases.DeliverProduct("mode.flatplanet,mode.flatplanet", isPurchase: false);

        Assert.Equal("Flat Planet Mode", Assert.Single(shop.Popups).Title);
        Assert.True(shop.Settings.LoadBool("LMPurchaseFlatPlanetMode"));
    }

    [Fact]
    public void A_daily_pack_pays_its_first_day_and_the_bonus_at_once()
    {
        shop.Purchases.DeliverProduct("dailylp.14", isPurchase: true);

        Assert.Equal(["5 LP bought", "50 LP bought"], shop.Received);
        Assert.Equal(6, shop.DailyRewards.UpcomingDeliveries.Count);
        Assert.Contains("(a total of 55 LP today)", Assert.Single(shop.Popups).Text);
    }
}
