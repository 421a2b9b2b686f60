using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>Where everything is on sale, for points, for money, for codes and for films.</summary>
[Collection("Languages")]
public sealed class StorePagesTests
{
    [Theory]
    [InlineData("ChineseSimplified")]
    [InlineData("English")]
    public void All_pages_fit_at_every_size(string language)
    {
        using var server = new StandInServer();
        using var game = new OpenGameScreen(language, services: server.Settings);
        game.StopDays();
        game.App.Services.Online.IsAllowed = true;
        foreach (var width in new[] { 600, 720, 1500 })
        {
            game.Stage.Screen.WantedUnits = width;
            foreach (var page in new[] { StorePage.Credits, StorePage.Governors, StorePage.LumoraPoints })
            {
                game.Stage.ShowStore(page);
                WaitForPrices(game);
                game.Hand.Wait(0.5);
                Assert.Equal([], GalleryFaults.In(game.Stage));
                Assert.InRange(game.Stage.First<LMSegmentedControl>()!.Frame.Size.X, 0, width);
            }

            game.Stage.Open<ExchangePage>();
            game.Hand.Wait(0.5);
            Assert.Equal([], GalleryFaults.In(game.Stage));
        }
    }

    [Fact]
    public void Who_lacks_points_for_a_galaxy_buys_there_without_a_game_and_comes_back()
    {
        using var server = new StandInServer();
        using var game = new OpenGameScreen(services: server.Settings);
        game.App.Services.Online.IsAllowed = true;
        var account = game.Game.Surroundings.Account;
        account.LumoraPoints = 99;
        game.App.ReturnToMainMenu();
        game.Hand.Wait(0.5);
        game.Stage.Open<BundleListViewController>();
        game.Hand.Wait(0.5);
        foreach (var wayBack in new Action[] { () => game.Hand.Strike(Key.Escape), () => game.Tap("<") })
        {
            game.Tap("X100");
            game.Answer("Get More Lumora Points");
            WaitForPrices(game);
            wayBack();
            game.Hand.Wait(0.5);
            Assert.Equal(nameof(BundleListViewController), game.Screen);
        }

        game.Stage.ShowStore(StorePage.Governors);
        game.Hand.Wait(0.5);
        game.Tap("FREE");
        Assert.True(game.Shows("Governor Cards Received"));
        game.Answer("Ok");
        game.Tap("Credits");
        game.Tap("5 LP");
        game.Answer("Confirm");
        Assert.Equal((94, 1_001_000), (account.LumoraPoints, game.App.Services.Fleet.FleetData.TotalResources));
    }

    [Theory]
    [InlineData("ChineseSimplified")]
    [InlineData("English")]
    public void Beside_the_gift_of_the_day_stands_that_the_prices_are_on_their_way(string language)
    {
        using var server = new StandInServer(utcNow: () => new DateTime(2030, 1, 1));
        var prices = new TaskCompletionSource();
        server.Faults.Set("/bridge/products", new Fault(Reply.Usual) { Wait = prices.Task });
        using var game = new OpenGameScreen(language, services: server.Settings);
        game.StopDays();
        game.App.Services.Online.IsAllowed = true;
        game.Stage.ShowStore(StorePage.LumoraPoints);
        game.Hand.Wait(1);

        var wait = LMLocalization.StringForKey("Busy, please wait.");
        Assert.Equal((true, true), (game.Shows(LMLocalization.StringForKey("FREE")), game.Shows(wait)));
        Assert.Equal([], GalleryFaults.In(game.Stage));
        prices.SetResult();
        WaitForPrices(game);
        Assert.False(game.Shows(wait));
    }

    private static void WaitForPrices(OpenGameScreen game) => Assert.True(SpinWait.SpinUntil(() =>
    {
        game.Hand.Wait(0.2);
        return game.App.Payments.Prices is not null;
    }, TimeSpan.FromSeconds(20)));
}
