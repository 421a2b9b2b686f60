using System.Numerics;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>What comes by itself must not come between two movements of the player's hand.</summary>
[Collection("Languages")]
public sealed class WaitingPopupsTests : IDisposable
{
    private readonly OpenGameScreen screen = new();
    private readonly Popup fire = new("Fire", "A fire has broken out!", "", null, new PopupButton("Ok")) { Waits = true };

    public WaitingPopupsTests() => screen.CloseNews();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void An_event_comes_once_the_hand_lies_still()
    {
        screen.Game.Surroundings.Screens.Show(fire);
        for (var i = 0; i < 8; i++)
        {
            screen.Hand.Tap(new Vector2(200 + i, 20));
            screen.Hand.Wait(0.4);
            Assert.False(screen.Shows("Fire"));
        }

        Assert.True(screen.Game.Surroundings.Notices.IsOpen(fire));
        screen.Hand.Wait(1);
        Assert.True(screen.Shows("Fire"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void News_that_comes_while_other_news_is_read_is_read_after_it(bool leaves)
    {
        foreach (var titles in new[] { new[] { "Built" }, ["Later", "Reached"], ["Last"] })
        {
            foreach (var title in titles) screen.Game.Surroundings.Screens.Show(new Popup(title, "", "", null, new PopupButton("Ok")));
            screen.Hand.Wait(1);
        }

        foreach (var title in new[] { "Built", "Reached", "Later", "Last" })
        {
            Assert.Equal(title, screen.Stage.All<LMContentPopup>().MaxBy(popup => popup.Node.Place)!.Source!.Title);
            screen.Hand.Strike(Engine.Key.Escape);
            if (leaves && title == "Built") screen.Stage.Open<HistoryViewController>();
            screen.Hand.Wait(1);
        }
    }

    [Fact]
    public void An_event_comes_after_all_other_news_and_at_home()
    {
        screen.Game.Surroundings.Screens.Show(fire);
        screen.Game.Surroundings.Screens.Show(new Popup("Welcome Back", "", "", null, new PopupButton("Ok")));
        screen.Hand.Wait(3);
        Assert.Equal((true, false), (screen.Shows("Welcome Back"), screen.Shows("Fire")));

        screen.Tap("Ok");
        screen.Stage.Open<StatsPageViewController>();
        screen.Hand.Wait(3);
        Assert.False(screen.Shows("Fire"));

        screen.Return();
        screen.Hand.Wait(1);
        Assert.True(screen.Shows("Fire"));
    }

    [Fact]
    public void What_waits_on_one_world_is_not_told_on_another()
    {
        screen.Game.Surroundings.Screens.Show(fire);
        screen.App.SetCurrentGame(new LMGame(screen.Game.Surroundings, "Venus") { TutorialStep = TutorialStep.Infinity }, savePreviousGame: false);
        screen.Return();
        screen.Hand.Wait(2);
        Assert.Equal((false, false), (screen.Shows("Fire"), screen.Game.Surroundings.Notices.IsOpen(fire)));
    }

    [Fact]
    public void Nothing_happens_while_the_planet_poses()
    {
        var screens = screen.Game.Surroundings.Screens;
        Assert.True(screens.MaySomethingHappen);

        screen.Planet.Enter(GameState.Photo, 0);
        Assert.False(screens.MaySomethingHappen);
    }
}
