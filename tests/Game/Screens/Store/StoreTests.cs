using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class StoreTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public StoreTests() => game.StopDays();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(StorePage.Governors, "SILVER CARD PACK")]
    [InlineData(StorePage.Credits, "+5,000,000Credits")]
    [InlineData(StorePage.Merchandise, "+5,000,000Credits")]
    public void Every_way_leads_to_a_page(StorePage page, string offer)
    {
        Open(page);
        Assert.True(game.Shows(offer));
        Assert.False(game.Shows("Merch"));

        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(0.5);
        Assert.Equal(nameof(GameViewController), game.Screen);
    }

    [Fact]
    public void Whoever_lacks_credits_finds_them()
    {
        game.Wallet = 0;
        game.Stage.InsufficientMoneyPopupWithSummaryAndIcon("Too poor", "");
        game.Answer("Get More Credits");
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("+100,000Credits"));

        game.Points = 20;
        game.Tap("20 LP");
        game.Answer("Confirm");
        Assert.Equal((5000, 0), (game.Wallet, game.Points));
        Assert.True(game.Shows("Credits Obtained"));

        game.Answer("Credits Obtained");
        game.Tap("30 LP");
        Assert.True(game.Shows("Not Enough Lumora Points"));
    }

    [Fact]
    public void After_midnight_the_question_names_the_new_governor()
    {
        var roster = game.Game.Surroundings.Account.GovernorRoster;
        Open(StorePage.Governors);
        game.Tap($"{roster.LpPerCard} LP");
        var (yesterday, points) = (roster.DailyDealGovernorType, game.Points);
        Assert.True(game.Shows($"1 card for {NameOf(yesterday)}"));

        game.Skip(TimeSpan.FromDays(1));
        game.Answer("Confirm");
        Assert.Equal(points, game.Points);
        Assert.True(game.Shows($"1 card for {NameOf(roster.DailyDealGovernorType)}"));

        game.Answer("Confirm");
        Assert.True(game.Shows("Governor Cards Received"));
        Assert.Equal((0, 1), (Shards(yesterday), Shards(roster.DailyDealGovernorType)));

        int Shards(LMGovernorType type) => LMGovernor.GovernorForType(roster, type).Shards;
        string NameOf(LMGovernorType type) => LMLocalization.StringForKey(type.Rule().Name);
    }

    [Fact]
    public void The_free_pack_needs_no_question_and_is_gone_until_tomorrow()
    {
        Open(StorePage.Governors);
        game.Tap("FREE");
        Assert.True(game.Shows("Governor Cards Received"));
        game.Answer("Ok");
        game.Hand.Wait(1.1);
        Assert.False(game.Shows("FREE"));

        game.Skip(TimeSpan.FromDays(1));
        game.Hand.Wait(1.1);
        Assert.True(game.Shows("FREE"));
    }

    [Fact]
    public void A_boost_of_points_is_extended_at_its_price()
    {
        game.Skip(TimeSpan.FromDays(1));
        game.Points = 76;
        game.Game.Surroundings.Account.DailyRewards.UpcomingDeliveries.Add(5);
        game.App.Services.DailyRewards.DeliverDailyRewards();
        game.Hand.Wait(0.2);
        game.Answer("Add 7 Days");
        Assert.True(game.Shows("for 75 Lumora Points?"));

        game.Answer("Confirm");
        Assert.Equal(76 + 5 - 75 + 5 + 50, game.Points);
        Assert.Equal(6, game.Game.Surroundings.Account.DailyRewards.UpcomingDeliveries.Count);
    }

    [Theory]
    [InlineData(76, 76 - 75 + 5 + 50)]
    [InlineData(75, 75)]
    public void A_first_boost_is_on_sale_while_none_runs_and_a_point_must_be_left(int points, int left)
    {
        game.Points = points;
        game.Stage.Screen.WantedUnits = 1500;
        Open(StorePage.Credits);
        game.Tap("75 LP");
        Assert.True(game.Shows("Would you like to get 55 LP now, and 5 LP on each of the next 6 days on which you play, for 75 Lumora Points?"));

        game.Answer("Confirm");
        Assert.Equal(left, game.Points);
        Assert.True(game.Shows(points > 75 ? "Congratulations!" : "This would take all that you have, and something must be left."));
        game.Answer("Ok");
        game.Hand.Wait(1.1);
        Assert.Equal(points == 75, game.Shows("75 LP"));
    }

    private void Open(StorePage page)
    {
        game.Stage.ShowStore(page);
        game.Hand.Wait(0.5);
    }
}
