using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The click of buttons.</summary>
public sealed class AudioController : Component
{
    /// <summary>The player's choice.</summary>
    public Func<bool> WantsBeeps { get; set; } = () => true;

    public static AudioController Of(Stage stage) =>
        stage.First<AudioController>() ?? stage.Kept.AddChild(nameof(AudioController)).Add<AudioController>();

    /// <param name="shouldDismissHighlightFrame">The player did what the tutorial pointed at, or something else: its hint goes.</param>
    public void AudioBlip(bool shouldDismissHighlightFrame)
    {
        if (shouldDismissHighlightFrame)
        {
            TutorialHighlight.Clear(Stage);
            if (Stage.First<LMMultipleMessagePopup>() is { IsFinished: true } dialog) dialog.DismissPopupAnimated(animated: true);
        }

        if (WantsBeeps()) Stage.Sounds.Play("Audio/blip");
    }
}
