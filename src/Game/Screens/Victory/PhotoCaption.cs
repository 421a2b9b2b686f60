using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What a photo of the victory says, in the sky beside the planet.</summary>
public sealed class PhotoCaption(LMGame game) : Component
{
    private const float Margin = 16, Part = 0.45f, UsualTop = 100, Gap = 14;
    private const float NameHeight = 62, TitleHeight = 26, DateHeight = 24, LineHeight = 21;

    private float top;

    protected override void OnCreated()
    {
        Frame.FillParent();
        var caption = VictoryCaption.Of(game);
        var height = NameHeight + TitleHeight + DateHeight + 2 * Gap + caption.Lines.Length * LineHeight;
        top = Math.Min(UsualTop, Frame.Height - height - Margin);

        AddLine(LMLocalization.Language.Upper(game.LocalizedPlanetName()), NameHeight, 48, Tint.White).Spacing = 25;
        top += Gap;
        AddLine(caption.Title, TitleHeight, 20, LMColors.LMColorBlueGlow);
        AddLine(caption.Date, DateHeight, 16, LMColors.LMColorBlueGlow);
        top += Gap;
        foreach (var line in caption.Lines) AddLine(line, LineHeight, 13, Tint.White);
        PhotoSign.Add(Node);
    }

    private Label AddLine(string text, float height, float size, Tint colour)
    {
        var label = AddLabel(Margin, top, Frame.Width * Part, height, size);
        (label.Text, label.Colour, label.Align) = (text, colour, Align.MiddleLeft);
        top += height;
        return label;
    }

    private Label AddLabel(float x, float y, float width, float height, float size)
    {
        var label = UIKit.AddLabel(x, y, width, height, Node, size > 40 ? Lettering.Sign : Lettering.Dialog);
        UIKit.SetLabelSize(label, size);
        (label.IsPlain, label.Shadow) = (true, new Shadow(Tint.Black.WithAlpha(0.6f), Blur: 3));
        return label;
    }
}
