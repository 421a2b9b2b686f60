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
        (game.paused, game.hasStarted) = (false, true);

        // With a scene on its way, news of the absence waits for it. The last request decides which one opens.
        app.Stage.Scenes.Load(GameScreen);
        game.incrementResourcesFromLast();
        app.LoadIntoCurrentTutorialStep(game);
    }

    public static void LoadIntoCurrentTutorialStep(this AppDelegate app, LMGame game)
    {
        var hasScreen = StepBack(game);
        app.hexButtonLastTapped = game.tutorialStep switch
        {
            WelcomeAndTapPopulation => "",
            ResearchSection or ResearchBegun => "leftButton",
            CultureSection => "rightButton",
            ExitCultureSection => "MissionsButton",
            _ => "centerButton",
        };
        if (game.tutorialStep == ExitCultureSection) game.tutorialStep = CultureSection;

        HandOver(app, game);
        app.Stage.Scenes.Load(hasScreen ? ScreenOf(game) : GameScreen);
    }

    /// <summary>To the step that makes what is missing. False when two steps send each other back.</summary>
    private static bool StepBack(LMGame game)
    {
        var seen = new HashSet<TutorialStep>();
        while (StepBefore(game) is { } earlier)
        {
            if (!seen.Add(game.tutorialStep)) return false;
            game.tutorialStep = earlier;
        }

        return true;
    }

    private static TutorialStep? StepBefore(LMGame game)
    {
        var city = game.cities.FirstOrDefault();
        var outpost = game.outposts.FirstOrDefault();
        var mine = outpost?.modules.FirstOrDefault();
        return game.tutorialStep switch
        {
            CityScreen or UpgradingFacilitiesWithLP or GoBackToOutposts when city is null => NewCityPlacement,
            UpgradingFacilitiesWithLP when city!.facilities.Count < 2 => CityScreen,
            UpgradingFacilitiesWithLP when !city!.anyFacilitiesUnderConstruction() => GoBackToOutposts,
            GoBackToOutposts when city!.facilities.Count < 2 || city.facilities[0].isBuilding() => UpgradingFacilitiesWithLP,
            TutorialStep.MinePlacement when outpost is null => TapToFoundAnOutpost,
            UpgradingMines when mine is null => TutorialStep.MinePlacement,
            TapResearch when mine is not { level: > 1 } => UpgradingMines,
            ResearchBegun when game.research.projects.Count == 0 => ResearchSection,
            CultureSection when game.research.projects.Count > 0 => ResearchBegun,
            _ => null,
        };
    }

    private static string ScreenOf(LMGame game) => game.tutorialStep switch
    {
        NewCityPlacement => PlacementScreen,
        CityScreen or UpgradingFacilitiesWithLP or UpgradingMines => SiteScreen,
        BuildFirstMine => game.outposts is [{ modules.Count: 0 }, ..] ? SiteScreen : PlacementScreen,
        TutorialStep.MinePlacement => MineScreen,
        _ => GameScreen,
    };

    /// <summary>What the step's screen asks for when it opens.</summary>
    private static void HandOver(AppDelegate app, LMGame game)
    {
        var isAboutCities = game.tutorialStep <= UpgradingFacilitiesWithLP;
        NewCityPlacementViewController.isCity = isAboutCities;
        app.segueObjectValues["LastViewController"] = GameScreen;

        LMSite? site = isAboutCities ? game.cities.FirstOrDefault() : game.outposts.FirstOrDefault();
        if (site is null) return;
        app.segueObjectValues[$"{SiteScreen}.site"] = site;
        app.segueObjectValues[$"{MineScreen}.outpost"] = site;
    }
}
