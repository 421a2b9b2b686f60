namespace Oravine.Model;

public static class Tutorial
{
    /// <summary>Whether the game is past the main tutorial. One whose world isn't chosen yet has none to finish.</summary>
    public static bool HasCompletedTutorial(string planetName, TutorialStep step) =>
        planetName == "" || step > TutorialStep.GoodLuck;
}
