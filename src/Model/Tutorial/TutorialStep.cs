namespace Oravine.Model;

/// <summary>What the tutorial teaches next. Saved games hold the numbers.</summary>
public enum TutorialStep
{
    WelcomeAndTapPopulation,
    CitiesSection,
    NewCityPlacement,
    CityScreen,
    UpgradingFacilitiesWithLP,
    GoBackToOutposts,
    TapToFoundAnOutpost,
    BuildFirstMine,
    MinePlacement,
    UpgradingMines,
    TapResearch,
    ResearchSection,
    ResearchBegun,
    CultureSection,
    ExitCultureSection,

    /// <summary>Ends the main tutorial; what follows belongs to governors and biosphere.</summary>
    GoodLuck,

    GovernorWelcome,
    GovernorUnlock,
    GovernorUse,
    WelcomeToBiosphere,
    OrganismCreation,
    Count,

    /// <summary>Nothing is left to teach.</summary>
    Infinity = 999999,
}
