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
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void News_that_comes_while_other_news_is_read_or_a_film_plays_is_read_after_it(bool leaves, bool comesInFilm)
    {
        if (comesInFilm) screen.Stage.Open(() => new GoToWarViewController(WarshipKind.Vanguard, 1));
        screen.Hand.Wait(0.1);
        foreach (var titles in new[] { new[] { "Built" }, ["Later", "Reached"], ["Last"] })
        {
            foreach (var title in titles) screen.Game.Surroundings.Screens.Show(new Popup(title, "", "", null, new PopupButton("Ok")));
            screen.Hand.Wait(1);
        }

        if (comesInFilm) screen.Return();
        foreach (var title in new[] { "Built", "Reached", "Later", "Last" })
        {
            Assert.Equal(title, screen.Stage.All<LMContentPopup>().MaxBy(popup => popup.Node.Place)!.Source!.Title);
            screen.Hand.Strike(Engine.Key.Escape);
            if (leaves && title == "Built") screen.Stage.Open<HistoryViewController>();
            screen.Hand.Wait(1);
        }
    }

    /// <summary>What has just come lets clicks through, but not to news that nobody has seen yet.</summary>
    [Fact]
    public void A_double_click_on_news_closes_none_behind_it_though_more_is_coming()
    {
        foreach (var title in new[] { "Behind", "Read" }) Tell(title);
        screen.Hand.Wait(1);
        Tell("Coming");
        screen.Hand.Wait(0.1);

        var ok = screen.Stage.All<LMPermissionPopup>().Single(popup => popup.Source!.Title == "Read").YesButton.Node;
        for (var taps = 0; taps < 2; taps++)
        {
            screen.Hand.Tap(ok.Frame.OnCanvas.Centre);
            screen.Hand.Wait(0.15);
        }

        Assert.Contains(screen.Stage.All<LMContentPopup>(), popup => popup.Source!.Title == "Behind");

        void Tell(string title) =>
            screen.Game.AddNotificationPopup(title, "", "Icon_Outpost", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
    }

    /// <summary>An answer may lead to another question, or to what came of it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_an_answer_leads_to_is_read_before_news_that_has_waited(bool isToldByModel)
    {
        var next = new Popup("Next", "", "", null, new PopupButton("Ok"));
        var screens = screen.Game.Surroundings.Screens;
        Action show = isToldByModel ? () => screens.Show(next) : () => screen.Stage.Show(next);
        screen.Stage.Show(new Popup("Question", "", "", null, new PopupButton("Yes", show), new PopupButton("No")));
        screen.Hand.Wait(1);
        screen.Game.AddNotificationPopup("News", "", "", shouldShowFlare: true, shouldTintIcon: true, shouldShowPopup: true);
        Assert.Null(screen.Stage.Find("flareAnimation"));

        screen.Answer("Yes");
        Assert.Equal((true, false), (screen.Shows("Next"), screen.Shows("News")));

        screen.Answer("Ok");
        Assert.True(screen.Shows("News"));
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
        screen.Stage.Show(new Popup("Another world?", "", "", null, new PopupButton("Go")));
        screen.Hand.Wait(1);
        screen.Game.AddNotificationPopup("City Drowned", "", "", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
        screen.Game.Surroundings.Screens.Show(new Popup("Purchase Complete", ""));
        screen.App.SetCurrentGame(new LMGame(screen.Game.Surroundings, "Venus") { TutorialStep = TutorialStep.Infinity }, savePreviousGame: false);
        screen.Return();
        screen.Hand.Wait(2);
        Assert.Equal((true, false), (screen.Shows("Purchase Complete"), screen.Shows("City Drowned")));
        screen.CloseNews();
        screen.Hand.Wait(2);
        Assert.Equal((false, false), (screen.Shows("Fire"), screen.Game.Surroundings.Notices.IsOpen(fire)));
    }

    [Fact]
    public void Who_leaves_a_world_for_the_title_reads_there_what_has_happened_on_it()
    {
        screen.Stage.Show(new Popup("Leave?", "", "", null, new PopupButton("Go")));
        screen.Hand.Wait(1);
        screen.Game.AddNotificationPopup("City Drowned", "", "", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
        screen.App.Archive.Save(true, "HasSeenAwakening");
        screen.App.ReturnToMainMenu();
        screen.Hand.Wait(2);
        Assert.True(screen.Shows("City Drowned"));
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
