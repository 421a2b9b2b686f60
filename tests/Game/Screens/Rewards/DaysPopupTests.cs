using Oravine.Engine;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class DaysPopupTests
{
    [Theory]
    [InlineData("ChineseSimplified", 600)]
    [InlineData("English", 600)]
    [InlineData("English", 1500)]
    public void Check_in_and_calendar_fit_however_large_the_interface_is(string language, int units)
    {
        using var game = new OpenGameScreen(language, services: "bridge = http://127.0.0.1:1/"); // films bring more buttons
        game.StopDays();
        game.App.Services.Online.IsAllowed = true;
        game.Stage.Screen.WantedUnits = units;
        game.Return();
        foreach (var open in new Action<Stage>[] { CheckInPopup.Open, SignInPopup.Open })
        {
            game.CloseNews();
            open(game.Stage);
            game.Hand.Wait(1);
            Assert.Equal([], GalleryFaults.In(game.Stage));
        }
    }
}
