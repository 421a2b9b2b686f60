using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class FleetWatchTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_news_of_a_fleet_never_covers_a_question(bool isAsked)
    {
        game.CloseNews();
        game.StopDays();
        PlayedGame.MakeHabitable(game.Game);
        Assert.True(game.Hand.WaitFor(() => game.Stage.First<Comet>() is not null, 3));
        if (isAsked) game.Stage.Show(new Popup("Is it good?", "", Buttons: [new PopupButton("Yes"), new PopupButton("No")]));

        game.Hand.WaitFor(() => game.Stage.First<Comet>() is null, 30);
        game.Hand.Wait(1);
        Assert.Equal(!isAsked, game.Shows("Commander, you have a fleet of your own now."));
    }
}
