using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Something is asked of a server: a turning sign with a text below it. It takes all touches as long as it is there.</summary>
internal sealed class Connecting : Component
{
    private const float Side = 30, Top = 150, TextTop = 186, TextHeight = 24, DegreesPerSecond = 60, FadeSeconds = 0.3f;

    private Image sign = null!;

    /// <param name="words">In the player's language.</param>
    public static Node Add(Node parent, string words)
    {
        var node = parent.AddChild(nameof(Connecting));
        node.Frame.FillParent();
        node.Add<Image>().Colour = Tint.Clear;
        var connecting = node.Add<Connecting>();

        var text = UIKit.AddLabel(0, TextTop, node.Width(), TextHeight, node);
        Lettering.Dialog.SetOn(text);
        (text.Text, text.Colour) = (words, Tint.White);
        connecting.Run(UIKit.FadeIn(node, FadeSeconds, 0, null));
        return node;
    }

    protected override void OnCreated()
    {
        sign = UIKit.AddImage(0, 0, Side, Side, Node);
        sign.PictureName = nameof(Connecting);
        sign.Frame.AnchorAt(new Vector2(0.5f, 1));
        (sign.Frame.Pivot, sign.Frame.Position) = (new Vector2(0.5f), new Vector2(0, -Top - Side / 2));
    }

    protected override void OnStep() => sign.Frame.Turn -= DegreesPerSecond * Stage.Time.Delta;
}
