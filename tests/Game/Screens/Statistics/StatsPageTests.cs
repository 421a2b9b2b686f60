using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class StatsPageTests : IDisposable
{
    private const double UntilTurned = 1;

    private readonly OpenGameScreen screen = new();

    public StatsPageTests() => screen.StopDays();

    private CollectionView Pages => screen.Stage.First<CollectionView>()!;
    private StatsPage OpenPage => (StatsPage)Pages.Page;

    /// <summary>The one whose icon stands on a plate.</summary>
    private StatsPage LitPage => (StatsPage)screen.Stage.Find("PageControl")!.Children.ToList().FindIndex(icon => icon.Get<Image>()!.Colour.A > 0);

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Pages_turn_by_every_hand_and_the_lit_icon_follows()
    {
        Open(StatsPage.Summary);
        Assert.Equal(StatsPage.Summary, LitPage);

        screen.Tap("50,000"); // the pressure that people can bear
        Turned(StatsPage.Pressure);

        var onList = new Vector2(200, 160);
        screen.Hand.Drag(onList, onList - new Vector2(80, 10));
        Turned(StatsPage.Oxygen);

        screen.Hand.Wheel(new Vector2(360, 380), 1);
        Turned(StatsPage.Pressure);

        screen.Hand.Tap(screen.Stage.Find("PageControl")!.Children[(int)StatsPage.Money]);
        Turned(StatsPage.Money);

        screen.Hand.Strike(Key.Escape);
        Assert.Equal(nameof(GameViewController), screen.Screen);
        screen.Hand.Tap(screen.Stage.Find("StatisticsButton")!);
        screen.Hand.Wait(UntilTurned);
        Assert.Equal(StatsPage.Summary, OpenPage);
    }

    [Fact]
    public void Figures_follow_days_and_events_and_the_chosen_unit_holds_on_every_page()
    {
        screen.City.AddFacilityOfLevel(screen.Game, LMFacilityType.HeatIncrease1HeatingCluster, 3);
        Open(StatsPage.Temperature);
        screen.Tap("/min");
        Assert.True(screen.Shows("/hour"));

        screen.City.Facilities[0].IsDisabled = true;
        screen.Game.Increments++;
        screen.Hand.Wait(0.1);
        Assert.True(screen.Shows("+0"));

        screen.Game.Paused = true;
        screen.Stage.PostNotification(LMConstants.LMNotificationGamePaused);
        screen.Hand.Wait(0.1);
        Assert.True(screen.Shows("(paused)"));

        screen.Game.Paused = false;
        screen.Hand.Tap(screen.Stage.Find("PageControl")!.Children[(int)StatsPage.Money]);
        screen.Hand.Wait(UntilTurned);
        Assert.True(screen.Shows("/hour"));
    }

    [Fact]
    public void A_covered_page_leads_to_the_biosphere_and_a_drowning_world_is_explained()
    {
        screen.Game.IsUsingBiospheres = true;
        screen.Game.BaseSeaLevel = screen.Game.ElevationRange;
        Open(StatsPage.Water);
        screen.Tap("FLOODING RISK");
        Assert.Equal(FloodingRisk.Messages, screen.Stage.First<LMMultipleMessagePopup>()!.Messages);

        Open(StatsPage.Biomass);
        screen.Tap("BIOSPHERES ENABLED");
        Assert.Equal(nameof(GameViewController), screen.Screen);
    }

    [Theory]
    [InlineData("Alpha I", "Depletion in", "+ Build New Mine", nameof(ExamineCityViewController))]
    [InlineData("- Heating Cluster I", "Disable", "+ Build New Facility", nameof(ExamineCityViewController))]
    [InlineData("Trade Treaty", "TALL REEDS", "+ Begin New Mission", nameof(VillageViewController))]
    public void Each_line_leads_to_what_it_tells_of_and_from_however_far_back_to_the_same_page(string line, string seen, string further, string place)
    {
        ThreeVillages.Settle(screen.Game);
        var village = screen.Game.Natives.Villages[0];
        village.HasBeenContacted = village.HasBeenScouted = village.HasTradeTreaty = true;
        screen.Game.Cities[0].AddFacilityOfLevel(screen.Game, LMFacilityType.HeatIncrease1HeatingCluster, 3);
        screen.Outpost.Modules.Add(new LMMine { ModuleID = "mine", OutpostID = screen.Outpost.SiteID, ResourceQuantity = 1e6, ResourceScarcity = 0.5 });
        Open(StatsPage.Money);

        screen.Tap(line);
        Assert.Equal((place, true), (screen.Screen, screen.Shows(seen)));
        screen.Tap(further);
        Assert.NotEqual(place, screen.Screen);
        screen.Hand.Strike(Key.Escape);
        Assert.Equal(place, screen.Screen);
        screen.Hand.Strike(Key.Escape);
        Assert.Equal((nameof(StatsPageViewController), StatsPage.Money), (screen.Screen, OpenPage));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void Nothing_is_cut_or_covered_at_any_width(string language)
    {
        GalleryPage.Speak(language);
        var game = new LMGame(screen.Game.Surroundings, "Cambria");
        game.SetupPlanetSpecifics();
        game.SetFaction(LMFaction.Gaians);
        screen.App.SetCurrentGame(game, savePreviousGame: false);
        foreach (var width in new[] { 600, 720, 1500 })
        foreach (var page in StatsPages.Of(game))
        {
            screen.Stage.Screen.WantedUnits = width;
            Open(page.Page);
            Assert.Equal([], GalleryFaults.In(screen.Stage).Select(fault => $"{page.Page}, {width}: {fault}"));
        }
    }

    private void Open(StatsPage page)
    {
        screen.Stage.Open(() => new StatsPageViewController(page));
        screen.Hand.Wait(0.2);
    }

    private void Turned(StatsPage page)
    {
        screen.Hand.Wait(UntilTurned);
        Assert.Equal((page, page), (OpenPage, LitPage));
    }
}
