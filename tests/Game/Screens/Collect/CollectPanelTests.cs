using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class CollectPanelTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public CollectPanelTests() => game.CloseNews();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tap_on_the_credits_brings_the_earnings_home_once()
    {
        (game.Wallet, game.Game.Money) = (100, 400_000);
        game.Game.Paused = true; // nothing is earned meanwhile
        OpenList();
        Assert.True(game.Shows("400,000,000"));
        Assert.True(game.Shows("Mercury"));
        Assert.False(game.Shows("RESEARCH"));

        game.Tap("Collect");
        Assert.True(game.Shows("Received in total: 200,000,000"));
        Assert.Equal((200_100, 0), (game.Wallet, game.Game.Money));
        game.Answer("Ok");
        game.Hand.Wait(1);
        Assert.True(game.Shows("RESEARCH"));

        OpenList();
        game.Tap("Collect");
        Assert.True(game.Shows("There are no resources to collect at the moment"));
        Assert.Equal(200_100, game.Wallet);
    }

    [Fact]
    public void Collecting_starts_after_the_tutorial()
    {
        game.Game.TutorialStep = TutorialStep.GoodLuck;
        OpenList();
        Assert.True(game.Shows("Not Yet"));
    }

    /// <summary>Each time the screen opens, but once a day.</summary>
    [Fact]
    public void Who_has_nothing_left_gets_the_days_gift()
    {
        (game.Wallet, game.Points, game.Game.Money) = (0, 0, 0);
        game.Return();
        Assert.Equal((10_000, 30), (game.Wallet, game.Points));
        Assert.True(game.Shows("Commander, please pay attention to the allocation of resources"));

        (game.Wallet, game.Points) = (0, 0);
        game.Return();
        Assert.Equal((0, 0), (game.Wallet, game.Points));
    }

    private void OpenList()
    {
        game.Hand.Tap(game.Stage.Find("Collect")!);
        game.Hand.Wait(1);
    }
}
