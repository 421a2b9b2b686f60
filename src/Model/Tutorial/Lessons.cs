namespace Oravine.Model;

/// <summary>What the guide asks for next. Nobody may be too poor for that, or the lessons would end there.</summary>
public static class Lessons
{
    private const int FirstFacilities = 2;
    private const LMFacilityType FirstResearch = LMFacilityType.HeatDecrease1CoolingPlant;

    /// <summary>
    /// Whether the world still lacks what a lesson leads to, although it has been given: the player went back, or fate took what
    /// he had built.
    /// </summary>
    public static bool IsDueAgain(LMGame game, TutorialStep lesson) => !game.HasCompletedTutorial && game.TutorialStep > lesson && lesson switch
    {
        TutorialStep.WelcomeAndTapPopulation => game.TutorialStep <= TutorialStep.UpgradingMines,
        TutorialStep.CitiesSection or TutorialStep.NewCityPlacement => game.Cities.Count == 0,
        TutorialStep.CityScreen => game.Cities.Count > 0 && game.Cities[0].Facilities.Count < FirstFacilities,
        TutorialStep.UpgradingFacilitiesWithLP => game.Cities.Count > 0 && game.Cities[0].AnyFacilitiesUnderConstruction(),
        TutorialStep.TapToFoundAnOutpost => game.Outposts.Count == 0,
        TutorialStep.BuildFirstMine or TutorialStep.MinePlacement => IsMine(game),
        TutorialStep.TapResearch => game.TutorialStep <= TutorialStep.ResearchBegun,
        TutorialStep.ResearchBegun => game.TutorialStep <= TutorialStep.ExitCultureSection,
        _ => false,
    };

    public static bool IsSite(LMGame game, bool isCity) =>
        !game.HasCompletedTutorial && (isCity ? game.Cities.Count : game.Outposts.Count) == 0;

    public static bool IsFacility(LMGame game, LMCity city, LMFacilityType type) =>
        !game.HasCompletedTutorial && type == LMFacilityType.Habitations1HabUnit && city.Facilities.Count < FirstFacilities;

    public static bool IsMine(LMGame game) => !game.HasCompletedTutorial && game.Outposts.TrueForAll(outpost => outpost.Modules.Count == 0);

    public static bool IsResearch(LMGame game, LMFacilityType type) => !game.HasCompletedTutorial
        && type == FirstResearch && !HasResearch(game);

    /// <summary>Also when the labs were done while the program was closed.</summary>
    public static bool HasResearch(LMGame game) => game.Research.Projects.Count > 0 || LMResearch.HasResearchedType(game, FirstResearch);
}
