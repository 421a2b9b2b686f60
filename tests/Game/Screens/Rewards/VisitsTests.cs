using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>What waits beside the resting planet, and for how long.</summary>
[Collection("Languages")]
public sealed class VisitsTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public VisitsTests() => game.CloseNews();

    public void Dispose()
    {
        OVRemoteResources.Instance.DefineResources();
        game.Dispose();
    }

    [Theory]
    [InlineData("IncomingTransmission", 20)]
    [InlineData("DriftingFind", 60)]
    public void They_come_after_a_while_and_only_show_at_rest(string visitor, int minutes)
    {
        Assert.False(IsSeen());

        game.Skip(TimeSpan.FromMinutes(minutes));
        game.CloseNews();
        Assert.True(IsSeen());
        game.OpenPanel("Sites");
        Assert.False(IsSeen());
        game.Planet.ClosePanel();
        game.Hand.Wait(1);
        Assert.True(IsSeen());

        // Who closes its question finds it where it was; a call has come through.
        game.Hand.Tap(game.Stage.Find(visitor)!);
        game.Hand.Wait(0.6);
        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(1);
        Assert.Null(game.Stage.First<TRPopupView>());
        Assert.Equal(visitor == "DriftingFind", IsSeen());
        if (!IsSeen()) return;

        game.Hand.Tap(game.Stage.Find(visitor)!);
        game.Answer("Let it drift");
        game.Hand.Wait(1);
        Assert.False(IsSeen());

        bool IsSeen() => game.Stage.Find(visitor)!.Get<Group>() is { Opacity: > 0.9f, TakesTouches: true };
    }

    [Fact]
    public void No_call_comes_while_the_game_stands_still()
    {
        game.Skip(TimeSpan.FromMinutes(20));
        game.CloseNews();
        game.Game.Paused = true;
        game.Hand.Wait(1);
        Assert.False(IsCalled());

        game.Game.Paused = false;
        game.Hand.Wait(1);
        Assert.True(IsCalled());

        bool IsCalled() => game.Stage.Find("IncomingTransmission")!.Get<Group>() is { Opacity: > 0.9f, TakesTouches: true };
    }

    [Theory]
    [InlineData(600)]
    [InlineData(1500)]
    public void The_call_waits_beside_the_plates_however_large_the_interface_is(int units)
    {
        game.Stage.Screen.WantedUnits = units;
        game.Return();
        Assert.InRange(PlaceOf("SideStrip").X - PlaceOf("IncomingTransmission").Right, 0, 10);

        Rect PlaceOf(string part) => game.Stage.Find(part)!.Frame.OnCanvas;
    }

    [Fact]
    public void A_ship_can_call_in_place_of_the_button()
    {
        OVRemoteResources.Instance.Set("rewards.incoming_transmission_ship", "ship");
        var ships = 0;
        Action tap = () => { }, leave = () => { };
        Node? sky = null;
        game.Planet.Add(new IncomingTransmission((place, tapped, gone) => (ships, sky, tap, leave) = (ships + 1, place, tapped, gone)), "Sky");
        game.Skip(TimeSpan.FromMinutes(20));
        game.CloseNews();
        Assert.Equal(1, ships);

        foreach (var isPaused in new[] { true, false })
        {
            game.Game.Paused = isPaused;
            game.Hand.Wait(1);
            Assert.Equal(isPaused, !sky!.IsOn);
        }

        tap();
        game.Answer("Decline");
        leave();
        game.Hand.Wait(2);
        Assert.Equal(1, ships);

        game.Skip(TimeSpan.FromMinutes(20));
        game.Hand.Wait(2);
        Assert.Equal(2, ships);
    }
}
