/*
 * Reads an icon's SVG forward once and draws each shape as soon as its tag is met. Turn applies
 * the tag's transform to the canvas and ShapeOf builds its path; if either doesn't know what it
 * finds, Draw gives up with false. By then earlier shapes may be drawn and saves still open, so
 * the caller has to restore and clear the canvas. Malformed XML or numbers throw instead.
 */
using System.Globalization;
using System.Xml;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>
/// Icons use so little of SVG that reading them ourselves takes a tenth of the time, and spares the first screen the
/// loading of a whole library.
/// </summary>
internal static class LineIcon
{
    /// <summary>Draws white lines on the icon's own grid. False if it holds anything unusual.</summary>
    public static bool Draw(SKCanvas canvas, string path, float stroke)
    {
        using var line = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var reader = XmlReader.Create(path);
        while (reader.Read())
        {
            // A group's save lasts until its end tag, so that its transform reaches the shapes
            // inside. A shape restores its own at once.
            if (reader.Name == "g" && reader.NodeType == XmlNodeType.EndElement) canvas.Restore();
            // The root's size is ignored: the caller has already scaled the canvas to the grid.
            if (reader.NodeType != XmlNodeType.Element || reader.Name == "svg") continue;
            canvas.Save();
            if (!Turn(canvas, reader.GetAttribute("transform"))) return false;
            if (reader.Name == "g") continue;

            using var shape = ShapeOf(reader);
            if (shape is null) return false;
            // Set for each shape, as they share one paint. Only the shape's own attributes count,
            // not those of its group.
            line.Style = (reader.GetAttribute("fill"), reader.GetAttribute("stroke")) switch
            {
                ("#fff", "none") => SKPaintStyle.Fill,
                ("#fff", _) => SKPaintStyle.StrokeAndFill,
                _ => SKPaintStyle.Stroke,
            };
            canvas.DrawPath(shape, line);
            canvas.Restore();
        }

        return true;
    }

    /// <summary>
    /// Null for an unknown tag or unreadable path data. The caller disposes the path.
    /// </summary>
    private static SKPath? ShapeOf(XmlReader tag)
    {
        if (tag.Name == "path") return SKPath.ParseSvgPathData(tag.GetAttribute("d"));
        using var builder = new SKPathBuilder();
        if (tag.Name == "rect")
        {
            var area = SKRect.Create(Number(tag, "x"), Number(tag, "y"), Number(tag, "width"), Number(tag, "height"));
            // One radius for both directions; without rx it is 0 and the corners are square.
            using var rounded = new SKRoundRect(area, Number(tag, "rx"));
            builder.AddRoundRect(rounded);
            return builder.Detach();
        }

        if (tag.Name is not ("circle" or "ellipse")) return null;
        var (x, y) = (Number(tag, "cx"), Number(tag, "cy"));
        var (wide, high) = tag.Name == "circle" ? (Number(tag, "r"), Number(tag, "r")) : (Number(tag, "rx"), Number(tag, "ry"));
        // A circle at 12, 12 with r 9 fills the square from 3 to 21.
        builder.AddOval(new SKRect(x - wide, y - high, x + wide, y + high));
        return builder.Detach();
    }

    /// <summary>"rotate(30 12 12)": degrees and the point that stays; "matrix(-1 0 0 1 24 0)" for a mirrored half.</summary>
    private static bool Turn(SKCanvas canvas, string? transform)
    {
        // The closing bracket leaves the empty last part that both patterns ask for. "rotate(30)"
        // has too few parts and is refused.
        switch (transform?.Split('(', ' ', ')'))
        {
            case null: return true;
            case ["rotate", var angle, var x, var y, ""]:
                canvas.RotateDegrees(Number(angle), Number(x), Number(y));
                return true;
            case ["matrix", var a, var b, var c, var d, var e, var f, ""]:
                // SVG tells the matrix by columns, SKMatrix takes rows, hence the changed order.
                // With "matrix(-1 0 0 1 24 0)" an x of 4 lands on 24 - 4 = 20.
                canvas.Concat(new SKMatrix(Number(a), Number(c), Number(e), Number(b), Number(d), Number(f), 0, 0, 1));
                return true;
            default: return false;
        }
    }

    /// <summary>
    /// A missing attribute counts as 0.
    /// </summary>
    private static float Number(XmlReader tag, string name) => Number(tag.GetAttribute(name) ?? "0");
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
