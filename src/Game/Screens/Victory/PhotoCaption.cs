using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What a photo of the victory says, in the sky beside the planet.</summary>
public sealed class PhotoCaption(LMGame game) : Component
{
    private const float Margin = 16, Part = 0.45f;

    private float top = 100;

    protected override void OnCreated()
    {
        Frame.FillParent();
        var caption = VictoryCaption.Of(game);
        AddLine(LMLocalization.Language.Upper(game.LocalizedPlanetName()), 62, 48, Tint.White).Spacing = 25;
        top += 14;
        AddLine(caption.Title, 26, 20, LMColors.LMColorBlueGlow);
        AddLine(caption.Date, 24, 16, LMColors.LMColorBlueGlow);
        top += 14;
        foreach (var line in caption.Lines) AddLine(line, 21, 13, Tint.White);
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
