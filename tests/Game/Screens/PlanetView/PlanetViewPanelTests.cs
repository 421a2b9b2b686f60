using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class PlanetViewPanelTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public PlanetViewPanelTests()
    {
        game.CloseNews();
        game.StopDays();
        Tap("WorldButton");
    }

    private WorldSphere Globe => game.App.Sky.Globe;
    private Vector2 Middle => game.Stage.Screen.Units / 2;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_planet_turns_in_the_hand_comes_near_and_glides_back()
    {
        Assert.Equal((GameState.PlanetView, Vector3.Zero), (game.Planet.State, Globe.Node.Pose.Position));
        var (longitude, latitude, size) = (Globe.Longitude, Globe.Latitude, Globe.Node.Pose.Scale.Y);

        game.Hand.Drag(Middle, Middle + new Vector2(60, -30));
        Assert.InRange(MathF.IEEERemainder(longitude - Globe.Longitude, 360), 10, 40);
        Assert.InRange(Globe.Latitude - latitude, 3, 20);

        game.Hand.Wheel(Middle, 3);
        game.Hand.Wait(1);
        Assert.InRange(Globe.Node.Pose.Scale.Y, size * 1.5f, size * 2);
        var held = Globe.Longitude;
        game.Hand.Wait(1);
        Assert.Equal(held, Globe.Longitude);

        // The drag has switched free rotation on: a tap on its button ends it.
        Tap("Button_Touch_Off");
        Assert.Equal((latitude, size), (Globe.Latitude, Globe.Node.Pose.Scale.Y));
        Assert.Equal(GlobePlace.PlanetView.Spin, Globe.RotationSpeed);
    }

    [Theory]
    [InlineData(1280, 1024)]
    [InlineData(1720, 720)]
    public void The_planet_keeps_to_the_middle_of_any_window_and_its_buttons_to_the_corners(int width, int height)
    {
        // As when the player drags the window's edge.
        game.Stage.Screen.Resize(width, height);
        game.Hand.Wait(0.1);

        var window = game.Stage.Screen.WindowInUnits;
        var (gear, hand) = (PlaceOf("Icon_Gear"), PlaceOf("Button_Touch_Off"));
        Assert.Equal((window.X, window.Top, window.Right), (gear.X, gear.Top, hand.Right));
        Assert.InRange(hand.Y, window.Y, window.Y + 5);
        var globe = game.Stage.First<Camera>()!.Look().ToPixel(Globe.Node.Pose.InWorld);
        Assert.Equal(0, Vector2.Distance(new Vector2(width, height) / 2, globe), 0.1f);

        Rect PlaceOf(string button) => game.Stage.Find(button)!.Frame.OnCanvas;
    }

    [Fact]
    public void Cross_and_back_key_lead_home_and_a_popup_goes_first()
    {
        Tap("LeavePlanetView");
        Assert.Equal(GameState.Rest, game.Planet.State);

        Tap("WorldButton");
        Tap("Icon_Gear");
        Assert.NotNull(game.Stage.First<TRPopupView>());
        Back();
        Assert.Equal((null, GameState.PlanetView), (game.Stage.First<TRPopupView>(), game.Planet.State));

        // Hours have passed; the menu's planet lies in the morning again.
        const float morning = -100;
        game.Hand.Wait(20);
        Assert.NotInRange(game.App.Sky.SunAngle, morning - 10, morning + 10);
        Back();
        Assert.Equal((GameState.Rest, GlobePlace.RightHalf.Position.X), (game.Planet.State, Globe.Node.Pose.Position.X));
        Assert.InRange(game.App.Sky.SunAngle, morning - 2, morning + 2);
    }

    [Fact]
    public void The_diary_leads_back_to_the_planet_and_a_flat_one_stays_flat()
    {
        Tap("Button_FlatPlanet");
        Tap("Button_History");
        Assert.Equal(nameof(HistoryViewController), game.Screen);
        Back();
        Assert.Equal((GameState.PlanetView, true), (game.Planet.State, Globe.FlatPlanetEnabled));
        Tap("Button_FlatPlanet");
        Assert.False(Globe.FlatPlanetEnabled);
    }

    private void Tap(string button)
    {
        game.Hand.Tap(game.Stage.Find(button)!);
        game.Hand.Wait(1.5);
    }

    private void Back()
    {
        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(1.5);
    }
}
