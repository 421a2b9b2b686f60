namespace Oravine.Game;

/// <summary>What the game screen is about just now.</summary>
public enum GameState
{
    /// <summary>The planet beside the menu.</summary>
    Rest,

    /// <summary>One of <see cref="PanelRules"/> under the menu's upper row.</summary>
    Panel,

    /// <summary>One of them in the menu's own place; planet and side strip stay as at rest.</summary>
    InMenusPlace,

    /// <summary>One of them with nothing else on the screen.</summary>
    WholeScreen,

    /// <summary>The planet alone, to be turned and looked at.</summary>
    PlanetView,

    /// <summary>The planet poses, without controls.</summary>
    Photo,
}
