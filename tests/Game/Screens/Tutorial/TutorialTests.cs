using Oravine.Core;
using Oravine.Model;
using static Oravine.Model.TutorialStep;

namespace Oravine.Game.Tests;

public sealed class TutorialTests : IDisposable
{
    private const string Site = "ExamineCityViewController", Map = "NewCityPlacementViewController",
        Scanner = "MinePlacementViewController", Planet = "GameViewController";

    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly Run run;
    private readonly LMGame game;

    public TutorialTests()
    {
        run = new Run(folder, new ManualClock());
        game = run.App.CurrentGame!;

        // Only which screen opens counts here: its own guide would go on with the tutorial.
        foreach (var screen in new[] { Site, Map, Scanner }) run.App.Stage.Scenes.StandIn(screen, _ => { });
    }

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Of_all_lessons_offered_the_current_one_is_heard_once()
    {
        game.TutorialStep = CityScreen;
        var told = new List<object>();
        void Note(string name, IReadOnlyDictionary<string, object> about) => told.AddRange(about.Values.Prepend(name));
        AnalyticsController.Instance.Reported += Note;

        var heard = new[] { UpgradingFacilitiesWithLP, CityScreen, CityScreen, BuildFirstMine }
            .Select(step => run.App.Stage.ShowTutorialStep(step, "Lesson", ["Words"])).ToArray();
        AnalyticsController.Instance.Reported -= Note;

        Assert.Equal([false, true, false, false], heard.Select(dialog => dialog is not null));
        Assert.Equal(UpgradingFacilitiesWithLP, game.TutorialStep);
        Assert.Equal(["Tutorial Step", "UpgradingFacilitiesWithLP", "0", "Gaians", "Normal", "7"], told);
    }

    [Theory]
    [InlineData(GovernorUse, false, Infinity)]
    [InlineData(GovernorUse, true, WelcomeToBiosphere)]
    [InlineData(OrganismCreation, true, Count)]
    public void Without_words_a_lesson_only_passes_and_the_last_one_depends_on_the_game(
        TutorialStep step, bool hasBiosphere, TutorialStep next)
    {
        (game.TutorialStep, game.IsUsingBiospheres) = (step, hasBiosphere);

        Assert.Null(run.App.Stage.ShowTutorialStep(step, "Lesson", []));
        Assert.Equal(next, game.TutorialStep);
    }

    // Facilities and mines: none without a place for them, one character each. u is under construction, 2 of level 2.
    [Theory]
    [InlineData(WelcomeAndTapPopulation, null, null, WelcomeAndTapPopulation, Planet)]
    [InlineData(CityScreen, null, null, NewCityPlacement, Map)]
    [InlineData(GoBackToOutposts, null, null, NewCityPlacement, Map)]
    [InlineData(CityScreen, "1", null, CityScreen, Site)]
    [InlineData(UpgradingFacilitiesWithLP, "1", null, CityScreen, Site)]
    [InlineData(UpgradingFacilitiesWithLP, "u1", null, UpgradingFacilitiesWithLP, Site)]
    [InlineData(GoBackToOutposts, "u1", null, UpgradingFacilitiesWithLP, Site)]
    [InlineData(UpgradingFacilitiesWithLP, "11", null, GoBackToOutposts, Planet)]
    [InlineData(BuildFirstMine, "11", null, BuildFirstMine, Map)]
    [InlineData(BuildFirstMine, "11", "", BuildFirstMine, Site)]
    [InlineData(BuildFirstMine, "11", "1", BuildFirstMine, Site)]
    [InlineData(TutorialStep.MinePlacement, "11", "", TutorialStep.MinePlacement, Scanner)]
    [InlineData(UpgradingMines, "11", "", TutorialStep.MinePlacement, Scanner)]
    [InlineData(TapResearch, "11", null, TapToFoundAnOutpost, Planet)]
    [InlineData(TapResearch, "11", "1", UpgradingMines, Site)]
    [InlineData(TapResearch, "11", "2", TapResearch, Planet)]
    [InlineData(ExitCultureSection, "11", "2", ExitCultureSection, Planet)] // heard once more
    public void A_game_opens_where_its_lesson_is_taught(
        TutorialStep step, string? facilities, string? mines, TutorialStep expected, string screen)
    {
        game.TutorialStep = step;
        if (facilities is not null) FoundCity(facilities);
        if (mines is not null) FoundOutpost(mines);

        run.App.TutorialStepLoad(game);
        run.Wait(0.1);

        Assert.Equal((expected, screen), (game.TutorialStep, run.Scene));
    }

    [Theory]
    [InlineData(ResearchSection, "Research")]
    [InlineData(ExitCultureSection, "Culture")]
    [InlineData(GoodLuck, "")]
    public void The_planet_opens_with_the_panel_of_its_lesson(TutorialStep step, string panel)
    {
        game.TutorialStep = step;
        run.App.LoadIntoCurrentTutorialStep(game);
        Assert.Equal(panel, run.App.LastPanel);
    }

    [Fact]
    public void A_paused_lesson_goes_on_without_the_time_that_it_lay_still()
    {
        game.Paused = true;
        game.LastIncrement = game.LastIncrement.AddHours(-1);
        var days = game.Increments;

        run.App.TutorialStepLoad(game);

        Assert.Equal((false, days), (game.Paused, game.Increments));
    }

    [Fact]
    public void What_happened_while_the_player_was_away_is_told_on_the_screen_that_opens()
    {
        game.TutorialStep = UpgradingFacilitiesWithLP;
        FoundCity("1u");
        game.LastIncrement = game.LastIncrement.AddHours(-1);

        run.App.TutorialStepLoad(game);
        run.Wait(0.2);

        Assert.Contains("The Corwick Hab Unit has finished construction.", run.Text);
    }

    [Fact]
    public void Two_lessons_that_send_each_other_back_end_on_the_planet()
    {
        game.TutorialStep = UpgradingFacilitiesWithLP;
        FoundCity("11").Facilities[0].ConstructionTimer.StartCountdown();

        run.App.LoadIntoCurrentTutorialStep(game);
        run.Wait(0.1);

        Assert.Equal(Planet, run.Scene);
    }

    private LMCity FoundCity(string facilities)
    {
        var city = new LMCity { SiteID = "city", Name = "Corwick", Elevation = 0.6, Population = 500 };
        game.Cities.Add(city);
        foreach (var facility in facilities)
        {
            if (facility == 'u') LMFacility.Build(game, city, LMFacilityType.Habitations1HabUnit);
            else city.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 1);
        }

        return city;
    }

    private void FoundOutpost(string mines)
    {
        var outpost = new LMOutpost { SiteID = "outpost", Name = "Red Shelf", Elevation = 0.6 };
        game.Outposts.Add(outpost);
        outpost.Modules.AddRange(mines.Select(level => new LMMine(game, outpost, 0.5, -0.5) { Level = level - '0' }));
    }
}
