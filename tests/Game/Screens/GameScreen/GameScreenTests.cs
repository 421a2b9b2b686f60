using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>The program without a window, on its game screen, past the tutorial unless told otherwise.</summary>
[Collection("Languages")]
public sealed class GameScreenTests : IDisposable
{
    private const double UntilOpen = 1;

    private readonly string folder = SmallMars.InNewFolder();
    private readonly Headless ui = new();
    private readonly AppDelegate app;

    public GameScreenTests()
    {
        app = AppDelegate.Open(ui.Stage, folder, language: "English");
        Hand.Wait(0.1);
        Return(TutorialStep.Infinity);
    }

    private Hand Hand => ui.Hand;
    private LMGame Game => app.CurrentGame!;
    private string Scene => ui.Stage.Scenes.Active;

    public void Dispose()
    {
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_header_follows_wallet_and_days()
    {
        Assert.True(Hand.Shows("MARS-BARREN"));
        Assert.True(Hand.Shows("10,000,000Credits"));
        var day = Game.CurrentDate();

        app.Services.Fleet.FleetData.TotalResources = 12_345;
        Hand.Wait(5);

        Assert.True(Hand.Shows("12,345,000Credits"));
        Assert.False(Hand.Shows(day));
    }

    /// <summary>Also in years that no calendar of the machine knows.</summary>
    [Theory]
    [InlineData("English", 31, "February 1, 2035")]
    [InlineData("ChineseSimplified", 31, "2035年2月1日")]
    [InlineData("German", 365 * 10_000L, "1. Januar 12035")]
    public void The_date_stands_in_the_order_of_the_language(string language, long days, string date)
    {
        GalleryPage.Speak(language);
        Game.Increments = days;

        ui.Stage.First<GameHeader>()!.Refresh();

        Assert.True(Hand.Shows(date), string.Join(" | ", Hand.Texts()));
    }

    [Fact]
    public void A_panel_opens_closes_and_is_there_again_when_the_player_returns()
    {
        Hand.Tap("FLEET");
        Hand.Wait(UntilOpen);
        Assert.Null(ui.Stage.First<PlanetPanel>());
        Hand.Tap("Ok");
        Hand.Wait(UntilOpen);

        Hand.Tap("POPULATION");
        Hand.Wait(UntilOpen);
        Assert.True(Hand.Shows("+ Found New City"));
        Assert.False(Hand.Shows("RESEARCH"));

        Return(TutorialStep.Infinity);
        Assert.True(Hand.Shows("+ Found New City"));

        Hand.Strike(Key.Escape);
        Hand.Wait(UntilOpen);
        Assert.False(Hand.Shows("+ Found New City"));
        Assert.True(Hand.Shows("RESEARCH"));
        Assert.Equal("", app.LastPanel);
    }

    [Fact]
    public void A_panel_opened_while_the_menu_slides_in_stays_and_a_double_tap_does_not_reach_its_rows()
    {
        ui.Stage.Scenes.Load(nameof(GameViewController));
        Hand.Wait(0.05);
        var button = ui.Stage.Find("centerButton")!;
        var rest = ui.Stage.First<HexMenu>()!.PlaceOf(button.Name);
        Assert.True(Hand.WaitFor(() => button.Top() == -rest.Y));

        Hand.Tap(button);
        Hand.Tap(button);
        Hand.Wait(2);

        Assert.Null(ui.Stage.First<TRPopupView>());
        Assert.All(HexMenuRules.All, rule => Assert.InRange(ui.Stage.Find(rule.Name)!.Frame.Position.Y, -50, -40));
    }

    [Fact]
    public void A_comet_greets_the_player_on_his_first_Earth()
    {
        Assert.Null(ui.Stage.First<Comet>());
        for (var visit = 0; visit < 2; visit++)
        {
            var earth = new LMGame(app.Services.Surroundings, "Earth");
            earth.SetupPlanetSpecifics();
            earth.SetFaction(LMFaction.UNSA);
            app.SetCurrentGame(earth, savePreviousGame: false);
            Return(TutorialStep.Infinity);

            Assert.Equal(visit == 0 ? 1 : 0, ui.Stage.All<Comet>().Count());
        }
    }

    [Theory]
    [InlineData("+ Found New City", 5_000, "Found a New City")]
    [InlineData("+ Found New City", 4_999, "Not Enough Credits")]
    [InlineData("+ Found New Outpost", 1_000, "Found a New Outpost")]
    [InlineData("+ Found New Outpost", 999, "Not Enough Credits")]
    public void The_shared_wallet_decides_about_new_sites(string row, double wallet, string answer)
    {
        Game.Cities.Add(new LMCity(Game, "Dawnreach", 0.5, 0.5));
        OpenSites();
        app.Services.Fleet.FleetData.TotalResources = wallet;

        Hand.Tap(row);
        Hand.Wait(0.2);

        Assert.True(Hand.Shows(answer));
    }

    [Fact]
    public void The_price_is_tested_again_when_the_player_confirms()
    {
        OpenSites();
        Hand.Tap("+ Found New Outpost");
        Hand.Wait(0.6);
        app.Services.Fleet.FleetData.TotalResources = 0;
        Hand.Tap("Confirm");
        Hand.Wait(0.6);
        Assert.Equal(nameof(GameViewController), Scene);
        Hand.Tap("Ok");
        Hand.Wait(0.6);

        app.Services.Fleet.FleetData.TotalResources = 1_000;
        Hand.Tap("+ Found New Outpost");
        Hand.Wait(0.6);
        Hand.Tap("Confirm");

        Assert.Equal(nameof(NewCityPlacementViewController), Scene);
        Assert.Equal(1_000, app.Services.Fleet.FleetData.TotalResources);
    }

    [Fact]
    public void A_site_is_examined_as_long_as_it_stands()
    {
        Game.Paused = true;
        Game.Cities.Add(new LMCity(Game, "<b>Rome</b>", 0.5, 0.5));
        Game.Cities.Add(new LMCity(Game, "Troy", 0.6, 0.5));
        OpenSites();

        Hand.Tap("Troy");
        Assert.True(Hand.Shows("Examine Troy"));
        Game.Cities.RemoveAt(1);
        Hand.Wait(2.5);
        Assert.False(Hand.Shows("Troy"));

        Hand.Tap("<b>Rome</b>");
        Hand.Tap("Examine <b>Rome</b>");
        Assert.Equal(nameof(ExamineCityViewController), Scene);
        Assert.Same(Game.Cities[0], ui.Stage.First<ExamineCityViewController>()!.Site);
    }

    [Fact]
    public void The_planet_stands_still_only_while_one_looks_at_its_sites()
    {
        Game.Cities.Add(new LMCity(Game, "Rome", 0.5, 0.5));
        OpenSites();
        Hand.Tap("Rome");
        Hand.Wait(3);
        Assert.Equal(0, app.Sky.Globe.Longitude, 0.1f);

        ui.Stage.First<GameViewController>()!.ClosePanel();
        Hand.Wait(3);
        Assert.InRange(app.Sky.Globe.Longitude, -4, -2);
    }

    [Theory]
    [InlineData(TutorialStep.WelcomeAndTapPopulation, TutorialStep.CitiesSection, "I am Duruv Zez")]
    [InlineData(TutorialStep.TapResearch, TutorialStep.ResearchSection, "start with the research")]
    [InlineData(TutorialStep.GoodLuck, TutorialStep.GovernorWelcome, "your facilities cost money")]
    [InlineData(TutorialStep.GovernorWelcome, TutorialStep.GovernorWelcome, null)]
    public void The_guide_speaks_when_the_screen_opens(TutorialStep before, TutorialStep after, string? message)
    {
        Return(before);
        Hand.Wait(1);

        Assert.Equal(after, Game.TutorialStep);
        Assert.Equal(message is not null, ui.Stage.First<LMMultipleMessagePopup>() is not null);
        if (message is not null) Assert.True(Hand.Shows(message));
    }

    [Fact]
    public void After_the_last_lesson_the_other_worlds_are_seen_once_all_news_is_read()
    {
        Return(TutorialStep.GoodLuck);
        ui.Stage.Show(new Popup("News", "Something has happened.", Buttons: new PopupButton("Read")));
        Hand.Wait(5);
        Assert.Equal((nameof(GameViewController), true), (Scene, Hand.Shows("Something has happened.")));

        Hand.Tap("Read");
        Hand.Wait(1);
        Listen();
        Hand.Wait(5);
        Assert.Equal((nameof(OrbitSelectionViewController), true), (Scene, Hand.Shows("EARTH")));
    }

    [Theory]
    [InlineData(TutorialStep.CitiesSection, "+ Found New City", "This city costs nothing.")]
    [InlineData(TutorialStep.GoBackToOutposts, "+ Found New Outpost", "Found a New Outpost")]
    public void The_guide_leads_to_the_row_that_founds_a_site(TutorialStep step, string row, string question)
    {
        Return(step);
        OpenSites();
        Listen();

        Assert.NotNull(ui.Stage.First<TutorialHighlight>());
        Hand.Tap(row);
        Hand.Wait(0.2);
        Assert.True(Hand.Shows(question));
    }

    [Fact]
    public void The_guide_hides_no_row_that_lies_below_the_screen()
    {
        for (var i = 0; i < 6; i++) Game.Cities.Add(new LMCity { SiteID = $"city {i}", Name = $"City {i}", Elevation = 0.9, Population = 100 });
        for (var i = 0; i < 2; i++) Game.Cities[0].AddFacilityOfLevel(Game, LMFacilityType.Habitations1HabUnit, 1);
        Return(TutorialStep.GoBackToOutposts);
        Hand.WaitUntil(() => Game.CompletedMissions.Count > 0);
        Hand.Wait(0.6);
        Hand.Tap("Dismiss All");
        Hand.Wait(0.3);
        OpenSites();
        Listen();

        Assert.Null(ui.Stage.First<TutorialHighlight>());
        Hand.Wheel(ui.Stage.First<TableView>()!.Frame.OnCanvas.Centre, -10);
        Hand.Wait(0.5);
        Hand.Tap("+ Found New Outpost");
        Hand.Wait(0.2);
        Assert.True(Hand.Shows("Found a New Outpost"));
    }

    [Fact]
    public void Who_has_founded_outposts_early_is_led_to_the_first_and_buys_no_other()
    {
        for (var i = 0; i < 4; i++) Game.Outposts.Add(new LMOutpost(Game, $"Post {i}", 0.2 * i, 0.5));
        Return(TutorialStep.GoBackToOutposts);
        OpenSites();
        Listen();
        TapMark();
        TapMark();
        Listen();

        Assert.Equal((nameof(ExamineCityViewController), TutorialStep.MinePlacement), (Scene, Game.TutorialStep));
        Assert.True(Hand.Shows("Tap 'Build New Mine'"));

        void TapMark()
        {
            Hand.Tap(ui.Stage.First<TutorialHighlight>()!.Node.FindBelow("Mark")!);
            Hand.Wait(UntilOpen);
        }
    }

    [Fact]
    public void What_the_guide_said_of_a_panel_goes_with_it()
    {
        Return(TutorialStep.GovernorWelcome);
        Hand.Tap("GOVERNORS");
        Hand.Wait(UntilOpen);
        Listen();
        Assert.True(Hand.Shows("free daily card pack"));

        Hand.Strike(Key.Escape); // no longer pointed at anything
        Hand.Strike(Key.Escape);
        Hand.Wait(UntilOpen);
        Assert.Equal((true, false), (Hand.Shows("RESEARCH"), Hand.Shows("free daily card pack")));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void Nothing_is_cut_or_covered_at_any_width(string language)
    {
        GalleryPage.Speak(language);
        app.Services.Fleet.FleetData.TotalResources = 999_999_999;
        app.Services.Surroundings.Account.LumoraPoints = 1_234_567;
        foreach (var width in new[] { 600, 720, 1500 })
        {
            ui.Stage.Screen.WantedUnits = width;
            app.LastPanel = "";
            Return(TutorialStep.Infinity);
            Assert.Equal([], GalleryFaults.In(ui.Stage));

            foreach (var panel in new[] { "Sites", "Research", "Missions", "Collect" })
            {
                ui.Stage.First<GameViewController>()!.OpenPanel(panel);
                Hand.Wait(UntilOpen);
                Assert.Equal([], GalleryFaults.In(ui.Stage).Select(fault => $"{panel}, {width}: {fault}"));
            }
        }
    }

    private void Return(TutorialStep step)
    {
        Game.TutorialStep = step;
        ui.Stage.Scenes.Load(nameof(GameViewController));
        Hand.Wait(1.1);
    }

    private void Listen()
    {
        while (ui.Stage.First<LMMultipleMessagePopup>() is { IsFinished: false } dialog)
        {
            dialog.MessageTapped();
            Hand.Wait(0.1);
        }
    }

    private void OpenSites()
    {
        Hand.Tap("POPULATION");
        Hand.Wait(UntilOpen);
    }
}
