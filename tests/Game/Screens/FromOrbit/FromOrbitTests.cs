using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public sealed class FromOrbitTests
{
    [Fact]
    public void ASiteIsSeenFromOrbitAndItsScreenComesBack()
    {
        using var colony = new Colony();
        colony.Visit(colony.City);
        colony.Hand.Tap("DAWNREACH");
        colony.Hand.Wait(1);
        var sun = colony.App.Sky.SunAngle;
        colony.Hand.Tap("View from Orbit");
        colony.Hand.Wait(1.5);
        Assert.Equal("FromOrbitViewController", colony.Screen);
        var globe = colony.App.Sky.Globe;
        Assert.Equal((colony.City.X - 0.5) * 360, globe.Longitude, 1.0);
        Assert.Equal((0.5 - colony.City.Y) * 180, globe.Latitude, 0.1);
        Assert.InRange(colony.App.Sky.SunAngle, 30, 80);

        // A second tap just before the controls would go keeps them for its own two seconds.
        var controls = colony.Stage.First<FromOrbitViewController>()!.Node.FindBelow("Controls")!.Get<Group>()!;
        TapThePlanet();
        colony.Hand.Wait(1.5);
        Assert.Equal(1, controls.Opacity);
        colony.Hand.Wait(2);
        Assert.Equal(0, controls.Opacity);

        // Where "X" was, a tap only brings it back.
        var corner = colony.Stage.Screen.Units - new Vector2(22);
        colony.Hand.Tap(corner);
        colony.Hand.Wait(0.1);
        Assert.Equal(("FromOrbitViewController", 1), (colony.Screen, controls.Opacity));
        colony.Hand.Tap("X");
        colony.Hand.Wait(0.5);
        Assert.Same(colony.City, colony.Stage.First<ExamineCityViewController>()!.Site);

        // Nobody comes home to a planet in the dark because a day passed here.
        colony.Hand.Wait(1);
        Assert.Equal(sun, colony.App.Sky.SunAngle, 3f);

        void TapThePlanet() => colony.Hand.Tap(new Vector2(colony.Stage.Screen.Units.X / 2, colony.Stage.Screen.Units.Y / 2));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void ItIsSeenInItsWindow(string language)
    {
        PlayedGame.SkipWithoutPictures();
        using var game = new PlayedGame(language, (1280, 720));
        game.Terraform();
        game.Stage.Open(() => new ExamineCityViewController(game.World.Cities[0]));
        game.Wait(1);
        game.Hand.Tap("DAWNREACH");
        game.Wait(1);
        game.Tap("View from Orbit");
        game.Photograph("From orbit");
        Assert.Equal(nameof(FromOrbitViewController), game.Screen);
    }
}
