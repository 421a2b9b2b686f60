using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class MinePlacementTests : IDisposable
{
    private readonly GameOnMars mars = new();
    private readonly LMOutpost outpost;

    public MinePlacementTests()
    {
        outpost = new LMOutpost(mars.Game, "Post", 0.6, 0.5);
        mars.Game.Outposts.Add(outpost);
        mars.Game.ResourceLog = [LMMineResource.Carbon, LMMineResource.Iron];
        mars.Open(() => new MinePlacementViewController(outpost));
    }

    public void Dispose() => mars.Dispose();

    [Fact]
    public void A_mine_is_founded_where_the_scanner_stood_when_it_was_asked_for()
    {
        Focus();
        mars.Hand.Tap(mars.On("mapView", 0.3, 0.6));
        mars.Hand.Tap("Establish Mine");
        Hold(Key.Right, seconds: 0.5);
        mars.Answer("Confirm");

        var mine = Assert.Single(outpost.Modules);
        Assert.Equal((0.3, -0.6), (Math.Round(mine.X, 2), Math.Round(mine.Y, 2)));
        Assert.Equal(50_000 - 50, mars.Wallet);
        Assert.Equal("ExamineCityViewController", mars.Scene);
    }

    [Fact]
    public void Without_credits_Lumora_Points_pay_and_without_both_nothing_happens()
    {
        var account = mars.App.Services.Surroundings.Account;
        (mars.Wallet, account.LumoraPoints) = (49, 0);
        Focus();
        mars.Hand.Tap("Establish Mine");
        Assert.True(mars.Hand.Shows("or 1 Lumora Point"));
        mars.Answer("Ok");

        account.LumoraPoints = 3;
        mars.Hand.Tap("Establish Mine");
        mars.Answer("Confirm");

        Assert.Single(outpost.Modules);
        Assert.Equal((49, 2), (mars.Wallet, account.LumoraPoints));
    }

    [Fact]
    public void In_every_language_an_element_has_its_sign_and_its_name()
    {
        GalleryPage.Speak("ChineseSimplified");
        mars.Hand.Tap("CARBON");

        Assert.Superset(new HashSet<string> { "Fe", "铁" }, mars.Hand.Texts().ToHashSet());
    }

    [Fact]
    public void A_wide_scan_is_no_place()
    {
        mars.Hand.Tap("Establish Mine");

        Assert.True(mars.Hand.Shows("Mine Placement Unclear"));
    }

    [Fact]
    public void The_target_follows_finger_joystick_and_keys_and_never_leaves_the_map()
    {
        Focus();
        mars.Hand.Tap(mars.On("mapView", 0.5, 0.5));

        var start = Target;
        Hold(Key.Up, seconds: 0.5);
        Assert.Equal(35, Target.Y - start.Y, 2f);

        start = Target;
        mars.Hand.Press(mars.On("Joystick", 0.95, 0.5));
        mars.Hand.Wait(0.5);
        mars.Hand.Release(mars.On("Joystick", 0.95, 0.5));
        Assert.InRange(Target.X - start.X, 20, 30);

        mars.Hand.Tap(mars.On("mapView", 0.001, 0.001));
        var (map, target) = (Area("mapView"), Area("Scanner"));
        Assert.Equal((map.X, map.Top), (target.X, target.Top));
    }

    [Fact]
    public void Only_researched_resources_can_be_searched_for()
    {
        mars.Hand.Tap("Carbon");
        mars.Hand.Wait(0.2);
        mars.Hand.Tap("Ag");
        Assert.True(mars.Hand.Shows("Resource Unavailable"));
        mars.Answer("Resource Unavailable");
        mars.Hand.Tap("Fe");
        mars.Hand.Wait(0.3);

        Assert.True(mars.Hand.Shows("Iron"));
        Assert.True(mars.Hand.Shows("100,000"));
    }

    [Fact]
    public void A_lost_outpost_leads_back_to_the_planet_where_its_end_is_told()
    {
        mars.Game.Outposts[0].Elevation = 0;
        mars.Game.IncrementResources(1, 1);
        mars.Hand.Wait(0.5);

        Assert.Equal("GameViewController", mars.Scene);
        Assert.True(mars.Hand.Shows("Outpost Drowned"));
    }

    private Vector2 Target => Area("Scanner").Centre;

    private Rect Area(string node) => mars.Stage.Find(node)!.Frame.OnCanvas;

    /// <summary>Pulls the slider down.</summary>
    private void Focus()
    {
        var slider = Area("Slider");
        mars.Hand.Drag(slider.Centre, new Vector2(slider.Centre.X, slider.Y - 5));
    }

    private void Hold(Key key, double seconds)
    {
        mars.Stage.Input.ReportKey(key, true);
        mars.Hand.Wait(seconds);
        mars.Stage.Input.ReportKey(key, false);
        mars.Hand.Wait(0.05);
    }
}
