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
                Assert.True(SpinWait.SpinUntil(() =>
                {
                    game.Hand.Wait(0.2);
                    return game.App.Payments.Prices is not null;
                }, TimeSpan.FromSeconds(20)));
                game.Hand.Wait(0.5);
                Assert.Equal([], GalleryFaults.In(game.Stage));
                Assert.InRange(game.Stage.First<LMSegmentedControl>()!.Frame.Width, 0, width);
            }

            game.Stage.Open<ExchangePage>();
            game.Hand.Wait(0.5);
            Assert.Equal([], GalleryFaults.In(game.Stage));
        }
    }
}
