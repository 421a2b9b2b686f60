using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The button of every screen and popup. A click sounds, and clears what the tutorial pointed at.</summary>
public class TRButton : Button
{
    private Func<bool> keepsHighlight = () => false;

    /// <summary>For its owner, who may share one action among many buttons.</summary>
    public int IntTag { get; set; }

    /// <summary>The caption: the first text on or below it.</summary>
    public Label? Label => Node.GetBelow<Label>();

    public string Text
    {
        get => Label?.Text ?? "";
        set
        {
            if (Label is { } label) label.Text = value;
        }
    }

    /// <summary>Touches pass where its picture is clear.</summary>
    public bool ShouldSetAlphaThreshold
    {
        set
        {
            if (Node.GetBelow<Image>() is { } image) image.HasClearCorners = value;
        }
    }

    public void SetEnabled(bool yesno) => CanPress = yesno;

    /// <summary>Its click leaves the guide and his highlight where they are.</summary>
    /// <param name="when">Asked at each click; else always.</param>
    public void InitForTutorial(Func<bool>? when = null) => keepsHighlight = when ?? (() => true);

    protected override void OnClicked() => AudioController.Of(Stage).AudioBlip(shouldDismissHighlightFrame: !keepsHighlight());
}
