using Oravine.Model;

namespace Oravine.Game;

internal static class Awaited
{
    public static void activateTutorial(this LMGame game) => (game.money, game.tutorialStep) = (1000, TutorialStep.WelcomeAndTapPopulation);
    public static void checkForCompletedConstruction(this LMGame game) { }
    public static void RecordVictory(this LMGame game, bool isRecovery) { }
    public static void incrementResourcesFromLast(this LMGame game) { }
}
