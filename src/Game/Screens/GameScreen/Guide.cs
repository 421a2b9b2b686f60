using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Speaks when the game has come to the step that a screen offers.</summary>
internal static class Guide
{
    /// <param name="pointAt">What to touch next, from the safe area's upper left corner.</param>
    public static void Offer(Stage stage, LMGame game, TutorialStep step, string title, Rect pointAt, params string[] messages)
    {
        if (game.tutorialStep != step) return;
        TRPopupView.New<LMMultipleMessagePopup>(stage).tutorialMultiStepWithTitleAndMessageAndHighlightFrame(
            title, messages, pointAt, LMMultipleMessagePopup.FramePosition.BottomRight);
        game.tutorialStep = step + 1;
    }
}
