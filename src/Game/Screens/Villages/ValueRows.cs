using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Words on the left, what is known of them on the right, and hairlines between.</summary>
/// <param name="place">They fill it from its upper edge down.</param>
internal sealed class ValueRows(Node place, Length rowHeight, Lettering words, Lettering values)
{
    private const float Margin = 2, Gap = 12, LineHeight = 0.75f, LineMargin = 3, MostLines = 4;

    /// <summary>Of a value that nobody knows yet.</summary>
    public static readonly Tint Unknown = LMColors.Locked.WithAlpha(0.6f);

    public Length Height { get; private set; }

    /// <summary>A value of several lines gets a higher row.</summary>
    public Label Add(string word, string value, Tint colour)
    {
        var line = UIKit.AddImage(0, Height, place.Width(), LineHeight, place);
        (line.Drawing, line.KeepsAspect, line.TakesTouches) = (Shapes.Hairline, false, false);

        var left = AddText(word, words, LMColors.LMColorBlueGlow, Align.MiddleLeft);
        UIKit.SetToRect(Margin, Height, place.Width() / 2, rowHeight, left.Node);
        var x = Margin + left.PreferredWidth + Gap;
        var right = AddText(value, values, colour, Align.MiddleRight);
        UIKit.SetToRect(x, Height, place.Width() - x - Margin, MostLines * rowHeight, right.Node);
        Length height = right.LineCount > 1 ? right.PreferredHeight + 2 * LineMargin : rowHeight;
        right.Node.SetHeight(height);
        left.Node.SetHeight(height);
        Height += height;
        return right;
    }

    private Label AddText(string text, Lettering lettering, Tint colour, Align align)
    {
        var label = UIKit.AddLabel(0, 0, 0, 0, place, lettering);
        (label.Text, label.Colour, label.Align, label.TakesTouches) = (text, colour, align, false);
        return label;
    }
}
