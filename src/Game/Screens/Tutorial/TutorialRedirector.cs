using Oravine.Model;
using static Oravine.Model.TutorialStep;

namespace Oravine.Game;

/// <summary>Where a game opens whose tutorial isn't finished: on the screen of its current step.</summary>
public static class TutorialRedirector
{
    private const string GameScreen = "GameViewController", SiteScreen = "ExamineCityViewController",
        PlacementScreen = "NewCityPlacementViewController", MineScreen = "MinePlacementViewController";

    /// <summary>Makes up for the player's absence first, which may have destroyed what the step needs.</summary>
    public static void TutorialStepLoad(this AppDelegate app, LMGame game)
    {
        (game.Paused, game.HasStarted) = (false, true);

        // With a scene on its way, news of the absence waits for it. The last request decides which one opens.
        app.Stage.Scenes.Load(GameScreen);
        game.IncrementResourcesFromLast();
        app.LoadIntoCurrentTutorialStep(game);
    }

    public static void LoadIntoCurrentTutorialStep(this AppDelegate app, LMGame game)
    {
        var hasScreen = StepBack(game);
        app.HexButtonLastTapped = game.TutorialStep switch
        {
            WelcomeAndTapPopulation => "",
            ResearchSection or ResearchBegun => "leftButton",
            CultureSection => "rightButton",
            ExitCultureSection => "MissionsButton",
            _ => "centerButton",
        };
        if (game.TutorialStep == ExitCultureSection) game.TutorialStep = CultureSection;

        HandOver(app, game);
        app.Stage.Scenes.Load(hasScreen ? ScreenOf(game) : GameScreen);
    }

    /// <summary>To the step that makes what is missing. False when two steps send each other back.</summary>
    private static bool StepBack(LMGame game)
    {
        var seen = new HashSet<TutorialStep>();
        while (StepBefore(game) is { } earlier)
        {
            if (!seen.Add(game.TutorialStep)) return false;
            game.TutorialStep = earlier;
        }

        return true;
    }

    private static TutorialStep? StepBefore(LMGame game)
    {
        var city = game.Cities.FirstOrDefault();
        var outpost = game.Outposts.FirstOrDefault();
        var mine = outpost?.Modules.FirstOrDefault();
        return game.TutorialStep switch
        {
            CityScreen or UpgradingFacilitiesWithLP or GoBackToOutposts when city is null => NewCityPlacement,
            UpgradingFacilitiesWithLP when city!.Facilities.Count < 2 => CityScreen,
            UpgradingFacilitiesWithLP when !city!.AnyFacilitiesUnderConstruction() => GoBackToOutposts,
            GoBackToOutposts when city!.Facilities.Count < 2 || city.Facilities[0].IsBuilding() => UpgradingFacilitiesWithLP,
            TutorialStep.MinePlacement when outpost is null => TapToFoundAnOutpost,
            UpgradingMines when mine is null => TutorialStep.MinePlacement,
            TapResearch when mine is not { Level: > 1 } => UpgradingMines,
            ResearchBegun when game.Research.Projects.Count == 0 => ResearchSection,
            CultureSection when game.Research.Projects.Count > 0 => ResearchBegun,
            _ => null,
        };
    }

    private static string ScreenOf(LMGame game) => game.TutorialStep switch
    {
        NewCityPlacement => PlacementScreen,
        CityScreen or UpgradingFacilitiesWithLP or UpgradingMines => SiteScreen,
        BuildFirstMine => game.Outposts is [{ Modules.Count: 0 }, ..] ? SiteScreen : PlacementScreen,
        TutorialStep.MinePlacement => MineScreen,
        _ => GameScreen,
    };

    /// <summary>What the step's screen asks for when it opens.</summary>
    private static void HandOver(AppDelegate app, LMGame game)
    {
        var isAboutCities = game.TutorialStep <= UpgradingFacilitiesWithLP;
        NewCityPlacementViewController.IsCity = isAboutCities;
        app.SegueObjectValues["LastViewController"] = GameScreen;

        LMSite? site = isAboutCities ? game.Cities.FirstOrDefault() : game.Outposts.FirstOrDefault();
        if (site is null) return;
        app.SegueObjectValues[$"{SiteScreen}.site"] = site;
        app.SegueObjectValues[$"{MineScreen}.outpost"] = site;
    }
}
