using Oravine.Engine;
using Oravine.Model;
using static Oravine.Model.TutorialStep;

namespace Oravine.Game;

/// <summary>Where a game opens whose tutorial isn't finished: on the screen of its current step.</summary>
public static class TutorialRedirector
{
    /// <summary>Makes up for the player's absence first, which may have destroyed what the step needs.</summary>
    public static void TutorialStepLoad(this AppDelegate app, LMGame game)
    {
        new PauseSwitch(game).Unpause();
        game.HasStarted = true;

        // With a scene on its way, news of the absence waits for it. The last request decides which one opens.
        app.Stage.Open<GameViewController>();
        game.IncrementResourcesFromLast();
        app.LoadIntoCurrentTutorialStep(game);
    }

    public static void LoadIntoCurrentTutorialStep(this AppDelegate app, LMGame game)
    {
        var hasScreen = StepBack(game);
        app.LastPanel = game.TutorialStep switch
        {
            WelcomeAndTapPopulation or GoodLuck => "",
            ResearchSection or ResearchBegun => "Research",
            CultureSection or ExitCultureSection => "Culture",
            _ => "Sites",
        };

        if (hasScreen) OpenScreenOf(game, app.Stage);
        else app.Stage.Open<GameViewController>();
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

    private static void OpenScreenOf(LMGame game, Stage stage)
    {
        var (city, outpost) = (game.Cities.FirstOrDefault(), game.Outposts.FirstOrDefault());
        switch (game.TutorialStep)
        {
            case NewCityPlacement:
                stage.Open(() => new NewCityPlacementViewController(isCity: true));
                break;
            case BuildFirstMine when outpost is null:
                stage.Open(() => new NewCityPlacementViewController(isCity: false));
                break;
            case CityScreen or UpgradingFacilitiesWithLP when city is not null:
                stage.Open(() => new ExamineCityViewController(city));
                break;
            case BuildFirstMine or UpgradingMines when outpost is not null:
                stage.Open(() => new ExamineCityViewController(outpost));
                break;
            case TutorialStep.MinePlacement when outpost is not null:
                stage.Open(() => new MinePlacementViewController(outpost));
                break;
            default:
                stage.Open<GameViewController>();
                break;
        }
    }
}
