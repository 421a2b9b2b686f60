using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Soft darkness behind a line of words, so that it can be read on any ground.</summary>
internal static class DarkPatch
{
    private const float Margin = 11, MarginAbove = 6, Blur = 3;

    private static readonly Drawing Drawing = new("DarkPatch", (canvas, size) =>
    {
        const float edge = 2 * Blur;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(4, 16, 27, 190), MaskFilter = blur };
        canvas.DrawRoundRect(new SKRect(edge, edge, size.X - edge, size.Y - edge), edge, edge, paint);
    });

    /// <summary>The words are added next, to the same parent, and then it is laid.</summary>
    public static Image Add(Node parent)
    {
        var patch = UIKit.AddImage(0, 0, 0, 0, parent);
        (patch.Drawing, patch.KeepsAspect, patch.TakesTouches) = (Drawing, false, false);
        return patch;
    }

    /// <summary>As long as the words in the middle of their label.</summary>
    public static void Lay(Image patch, Label label)
    {
        var room = label.Node;
        var width = Length.Min(label.PreferredWidth, room.Width());
        UIKit.SetToRect(room.Left() + (room.Width() - width) / 2 - Margin, 0,
            width + 2 * Margin, room.Height() + 2 * MarginAbove, patch.Node);
        patch.Node.SetTop(room.Top() + MarginAbove); // also above the parent's edge
    }
}
