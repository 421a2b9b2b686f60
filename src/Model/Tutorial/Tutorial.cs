namespace Oravine.Model;

public static class Tutorial
{
    /// <summary>
    /// The steps from which research, culture and the four policies answer. Before, an open list of research would empty the
    /// wallet, and a policy would take the point that the guide asks for.
    /// </summary>
    public const TutorialStep ResearchFrom = TutorialStep.ResearchSection, CultureFrom = TutorialStep.CultureSection,
        PoliciesFrom = TutorialStep.GoodLuck;

    /// <summary>Whether the game is past the main tutorial. One whose world isn't chosen yet has none to finish.</summary>
    public static bool HasCompletedTutorial(string planetName, TutorialStep step) =>
        planetName == "" || step > TutorialStep.GoodLuck;

    /// <summary>To be called before an outpost offers its lessons: who has dug a mine by himself needn't pay for another.</summary>
    public static void OutpostOpens(LMGame game, LMOutpost outpost)
    {
        if (outpost.Modules.Count > 0 && game.TutorialStep is TutorialStep.BuildFirstMine or TutorialStep.MinePlacement)
            game.TutorialStep = TutorialStep.UpgradingMines;
    }

    /// <summary>To be called before the list of research offers its lessons: who left without a project is led again.</summary>
    public static void ResearchOpens(LMGame game)
    {
        if (game.TutorialStep is TutorialStep.ResearchSection or TutorialStep.ResearchBegun)
            game.TutorialStep = Lessons.HasResearch(game) ? TutorialStep.ResearchBegun : TutorialStep.ResearchSection;
    }

    /// <summary>To be called before the culture panel offers its lesson: who left without spending the point is led again, and has one.</summary>
    public static void CultureOpens(LMGame game)
    {
        if (game.TutorialStep is not (TutorialStep.CultureSection or TutorialStep.ExitCultureSection)) return;

        var isSpent = game.Independence > 0;
        game.TutorialStep = isSpent ? TutorialStep.ExitCultureSection : TutorialStep.CultureSection;
        if (!isSpent && game.CulturePointsAvailable() < 1) game.CultureBonus++;
    }
}
