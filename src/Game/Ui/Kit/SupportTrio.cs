/*
 * Draws amounts of support as coloured circles with a number inside. Add lays out three of them
 * through AddSupportLabel, which also serves single circles. Each circle holds a function instead
 * of a value and asks it again at each moment, so callers never push updates.
 */
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>How much microbes, plants and animals have to offer, or need: three circles, which follow by themselves.</summary>
public static class SupportTrio
{
    /// <summary>
    /// 3 * 19 + 2 * 7 = 71.
    /// </summary>
    public const float Height = 19, Width = 3 * Height + 2 * Gap;

    private const float Gap = 7, Line = 0.9f, Nothing = 0.01f, Faint = 0.3f;

    // These colours belong to the circles alone.
    private static readonly Tint[] Tints = [Tint.Hex(0x3DBCBC), Tint.Hex(0x48DD48), Tint.Hex(0xFF5353)];

    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below Tints.
    /// </summary>
    private static readonly Drawing[] Circles = [.. Tints.Select(Circle)];

    public static Node Add(Length x, Length y, Node parent, Func<Support> support)
    {
        var trio = parent.AddChild(nameof(SupportTrio));
        UIKit.SetToRect(x, y, Width, Height, trio);
        for (var tier = LZIdoveismTier.Micro; tier <= LZIdoveismTier.Herbivore; tier++)
        {
            // The lambda runs long after the loop, whose one variable has moved on by then; the
            // copy keeps each circle's own tier.
            var kind = tier;
            AddSupportLabel((int)tier * (Height + Gap), 0, trio, tier, () => support().Of(kind));
        }

        return trio;
    }

    /// <summary>One of them alone.</summary>
    public static Node AddSupportLabel(Length x, Length y, Node parent, LZIdoveismTier tier, Func<double> amount)
    {
        // Higher tiers share the last tint: number 5 becomes 2.
        var kind = Math.Min((int)tier, Tints.Length - 1);
        var circle = UIKit.AddImage(x, y, Height, Height, parent);
        (circle.Drawing, circle.TakesTouches) = (Circles[kind], false);

        var label = UIKit.AddLabel(1, 0, Height - 2, Height, circle.Node, Lettering.SectionLine);
        (label.Colour, label.TakesTouches, label.Wraps) = (Tints[kind], false, false);

        var group = circle.Node.Add<Group>();
        circle.Node.EachMoment(() =>
        {
            // Asked once per round, so number and opacity agree.
            var now = amount();
            label.Text = Support.Text(now);
            group.Opacity = now < Nothing ? Faint : 1;
        });
        return circle.Node;
    }

    private static Drawing Circle(Tint tint) => new($"Support {tint}", (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Glass.Colour(tint.WithAlpha(0.16f)) };
        // A stroke lies half outside its radius: (19 - 0.9) / 2 = 9.05, and its outer rim then
        // just touches 9.5.
        var radius = (size.X - Line) / 2;
        canvas.DrawCircle(size.X / 2, size.Y / 2, radius, paint);
        (paint.Color, paint.Style, paint.StrokeWidth) = (Glass.Colour(tint), SKPaintStyle.Stroke, Line);
        canvas.DrawCircle(size.X / 2, size.Y / 2, radius, paint);
    });
}
