using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The wordmark in the sky. A tap anywhere leads on, from the first moment.</summary>
public sealed class TitleWords(Action tapped) : Component
{
    private const float MarkTop = 56, MarkSize = 58;
    private const float HintTop = 348, HintHeight = 24, SecondsBeforeHint = 4;

    private static readonly Lettering Hint = new("Montserrat-Light", 13, 30);

    private Label mark = null!;

    protected override void OnCreated()
    {
        Frame.FillParent();
        mark = Wordmark.Add(MarkTop, MarkSize, spacing: 0, Node);

        var hint = UIKit.AddLabel(0, HintTop, Frame.Width, HintHeight, Node);
        hint.Text = StringForKey("Tap to Start");
        hint.Colour = Tint.White;
        Hint.SetOn(hint);

        Run(UIKit.FadeIn(mark.Node, 3, 0, null));
        Run(UIKit.FadeIn(hint.Node, 1, SecondsBeforeHint, null));
        UIKit.AddButton(0, 0, Frame.Width, Frame.Height, Node).Clicked += Leave;
    }

    /// <summary>The letters drift apart, ever more slowly.</summary>
    protected override void OnStep() => mark.Spacing += (Wordmark.WidestSpacing - mark.Spacing) * Stage.Time.Delta;

    private void Leave()
    {
        tapped();
        Run(UIKit.FadeOut(Node, 0.5f, 0, shouldDestroy: true, null));
    }
}
