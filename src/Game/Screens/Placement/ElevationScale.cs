/*
 * Turns a planet's heights into a shaded picture and draws the legend that goes with it. Paint
 * gives each height share its shade, while Add stands a bar beside the map frame, with the game's
 * elevation range written above it and zero below. Both use the same three colour stops, so map
 * and legend agree only while these are changed together. Add hands back its node, and the
 * placement screen destroys that one before it asks for another.
 */
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Heights as shades, and the scale that tells which shade is how high.</summary>
internal static class ElevationScale
{
    /// <summary>
    /// Heights come in centimetres: 250,000 becomes 2.5 and is told with one decimal, 300,000
    /// becomes 3 and is told with none.
    /// </summary>
    private const double CentimetresPerKilometre = 100_000;
    private const float BarWidth = 8, Gap = 8, LabelHeight = 14, LabelWidth = 120;

    // Most ground lies low: there the shades change quickest.
    private const float MiddleAt = 0.4f;
    private static readonly Tint Middle = Tint.Hex(0x3F769F);

    private static readonly Drawing Bar = new("Elevation", (canvas, size) =>
    {
        // Runs from the foot of the bar to its top, so that black lies beside the zero label and
        // white beside the highest.
        using var shades = SKShader.CreateLinearGradient(new SKPoint(0, size.Y), default,
            [SKColors.Black, Glass.Colour(Middle), SKColors.White], [0, MiddleAt, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shades };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    /// <summary>From black over blue to white.</summary>
    public static Texture Paint(HeightMap heights)
    {
        var pixels = new byte[heights.Share.Length * 4];
        for (var i = 0; i < heights.Share.Length; i++)
        {
            var share = heights.Share[i];
            // Each side of the middle is stretched to its own 0 to 1: a share of 0.2 gives 0.2 /
            // 0.4 = 0.5, halfway from black to blue, and 0.7 gives 0.3 / 0.6 = 0.5, halfway from
            // blue to white.
            var shade = share < MiddleAt
                ? Tint.Mix(Tint.Black, Middle, share / MiddleAt)
                : Tint.Mix(Middle, Tint.White, (share - MiddleAt) / (1 - MiddleAt));
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) =
                ((byte)(shade.R * 255), (byte)(shade.G * 255), (byte)(shade.B * 255), 255);
        }

        return new Texture(heights.Width, heights.Height, pixels);
    }

    /// <summary>Beside a map, its ends told above and below it.</summary>
    public static Node Add(LMGame game, Area map, Node parent)
    {
        var scale = parent.AddChild("elevationScale");
        UIKit.SetToRect(0, 0, map.X, parent.Height(), scale);

        // The bar ends one gap short of the map, so its left edge lies 16 units before the map's.
        var left = map.X - Gap - BarWidth;
        var bar = UIKit.AddImage(left, map.Y, BarWidth, map.Height, scale);
        bar.Drawing = Bar;
        bar.KeepsAspect = false;
        bar.Node.AddOutline(isWhite: false);
        AddLabel(map.Y - LabelHeight - 3, game.ElevationRange);
        AddLabel(map.Y + map.Height + 3, 0);
        return scale;

        void AddLabel(Length top, double centimetres)
        {
            var kilometres = centimetres / CentimetresPerKilometre;
            var label = UIKit.AddLabel(left, top, LabelWidth, LabelHeight, scale);
            UIKit.SetLabelSize(label, 10);
            (label.Text, label.Spacing, label.Align) =
                (LMLocalization.StringForKey("%@ km", NumberText.Of(kilometres, kilometres % 1 == 0 ? 0 : 1)), 0, Align.MiddleLeft);
        }
    }
}
