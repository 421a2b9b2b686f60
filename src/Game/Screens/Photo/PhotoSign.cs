using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Tells in the lower right corner of a photo which game it comes from.</summary>
internal static class PhotoSign
{
    private const float Width = 200, Height = 16, Margin = 10, Size = 10;

    /// <param name="screen">As large as the field.</param>
    /// <returns>To be taken away after the photo.</returns>
    public static Node Add(Node screen)
    {
        var corner = WindowCorner.Of(screen, 1, 0);
        var sign = UIKit.AddLabel(screen.Width() - Width - Margin, screen.Height() - Height - Margin / 2, Width, Height, corner);
        Lettering.SectionLine.SetOn(sign);
        UIKit.SetLabelSize(sign, Size);
        (sign.Text, sign.Align, sign.Colour) = (StringForKey("Made with Oravine"), Align.MiddleRight, Tint.White);
        sign.Shadow = new Shadow(Tint.Black.WithAlpha(0.8f), Blur: 3);
        return corner;
    }
}
