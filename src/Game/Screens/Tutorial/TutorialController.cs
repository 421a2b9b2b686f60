using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Game.LMMultipleMessagePopup;

namespace Oravine.Game;

/// <summary>
/// The guide's lessons. Screens offer them when they are due, often several at once: only the one that the game has come to
/// is heard, and with its first word the game goes on to the next.
/// </summary>
public static class TutorialController
{
    private const string Version = "7";

    /// <param name="title">Names the lesson in the log.</param>
    /// <param name="frame">What to touch after the last message, from the safe area's upper left corner. Empty points at nothing.</param>
    /// <returns>The dialog, if there is one.</returns>
    public static LMMultipleMessagePopup? ShowTutorialStep(
        this Stage stage, TutorialStep step, string title, IReadOnlyList<string> messages, Area frame = default,
        FramePosition framePosition = FramePosition.BottomRight)
    {
        if (stage.OpenGame() is not { } game) return null;
        var isRepeated = Lessons.IsDueAgain(game, step);
        if (game.TutorialStep != step && !isRepeated) return null;

        // Who has lost his way only needs to hear what to do.
        if (isRepeated) messages = [.. messages.TakeLast(1)];
        LMMultipleMessagePopup? dialog = null;
        if (title != "" && messages.Count > 0)
        {
            dialog = TRPopupView.New<LMMultipleMessagePopup>(stage, "TutorialPopup");
            dialog.TutorialMultiStepWithTitleAndMessageAndHighlightFrame(title, messages, frame, framePosition);
        }

        if (isRepeated) return dialog;
        if (dialog is not null) dialog.Lesson = step;
        LogTutorialStep(game);
        return dialog;
    }

    /// <summary>
    /// For players who couldn't read it: a lesson counts as given with its first word. The next screen begins with it once more.
    /// </summary>
    public static void RepeatOpenLesson(this Stage stage)
    {
        if (stage.First<LMMultipleMessagePopup>() is { Lesson: { } lesson } && stage.OpenGame() is { } game) game.TutorialStep = lesson;
    }

    private static void LogTutorialStep(LMGame game)
    {
        Log.Write($"Reached Tutorial Step '{game.TutorialStep}' ({(int)game.TutorialStep})");
        game.TutorialStep++;
        game.Surroundings.Events.LogCustom("Tutorial Step", new()
        {
            ["Tutorial Step"] = game.TutorialStep.ToString(),
            ["Prior Games"] = NumberText.Of(AppDelegate.Instance.Services.Games.SavedGamesList().Count(saved => saved.GameID != game.GameID)),
            ["Faction"] = game.FactionID.ToString(),
            ["Difficulty"] = game.Difficulty.ToString(),
            ["Tutorial Version"] = Version,
        });

        if (game.TutorialStep == TutorialStep.GoodLuck + 1) game.Surroundings.Achievements.Report($"Achievement_{AchievementRules.Novice}", 100);

        // Only biospheres have more to teach than governors.
        if (game.TutorialStep == TutorialStep.WelcomeToBiosphere && !game.IsUsingBiospheres) game.TutorialStep = TutorialStep.Infinity;
    }
}
