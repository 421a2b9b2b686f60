using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>Where and how the letters of a layout are drawn: pixels for one canvas unit, and the room's upper left corner.</summary>
internal readonly record struct LetterPlace(float Scale, Vector2 Corner, int FirstLetter, int EndLetter);

/// <summary>Draws laid-out texts on a <see cref="Sheet"/>. One pen serves all labels, one after the other.</summary>
internal sealed class LetterPen
{
    private const float CapitalHeight = 0.7f;

    /// <summary>Of links, below the baseline.</summary>
    private const float LineBelow = 0.14f;

    private readonly SKFont font = new() { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, LinearMetrics = true };
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private readonly SKTextBlobBuilder builder = new();
    private readonly List<ushort> glyphs = [];
    private readonly List<SKPoint> points = [];
    private readonly List<(SKTextBlob Blob, Tint? Colour)> blobs = [];

    public void Draw(SKCanvas canvas, TextLayout layout, in LetterPlace place, Tint colour,
        Tint? below = null, Shadow? shadow = null, Shadow? glow = null, Outline? outline = null)
    {
        foreach (var run in layout.Shaped.Runs) Collect(layout, run, place);
        if (layout.HasDots && place.EndLetter > layout.Lines[^1].End) CollectDots(layout, place);

        DrawBehind(canvas, glow, place.Scale);
        DrawBehind(canvas, shadow, place.Scale);
        if (outline is { } line)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = line.Width * 2 * place.Scale;
            foreach (var (blob, _) in blobs) Draw(canvas, blob, line.Colour);
            paint.Style = SKPaintStyle.Fill;
        }

        using var gradient = below is { } lower ? GradientOver(layout, place, colour, lower) : null;
        foreach (var (blob, own) in blobs)
        {
            paint.Shader = own is null ? gradient : null;
            Draw(canvas, blob, own ?? colour);
            blob.Dispose();
        }

        paint.Shader = null;

        blobs.Clear();
        foreach (var run in layout.Shaped.Runs)
            if (run.Mark.Link is not null) Underline(canvas, layout, run, place, run.Mark.Colour ?? colour);
    }

    private void Underline(SKCanvas canvas, TextLayout layout, in Run run, in LetterPlace place, Tint colour)
    {
        paint.ColorF = Sheet.Colour(colour);
        foreach (var line in layout.Lines)
        {
            var (start, end) = (Math.Max(run.Start, line.Start), Math.Min(Math.Min(run.End, line.End), place.EndLetter));
            if (start >= end) continue;

            var (left, right) = (line.X + layout.WayTo(line, start), line.X + layout.WayTo(line, end));
            if (end == line.End) right -= layout.EmptyAfter(line);
            var top = MathF.Round((line.Baseline + LineBelow * line.Scale * layout.Unit) * place.Scale);
            var width = (right - left) * place.Scale;
            canvas.DrawRect(place.Corner.X + left * place.Scale, place.Corner.Y + top, width, MathF.Max(1, place.Scale / 2), paint);
        }
    }

    /// <summary>From the tops of the first line's capitals to the last baseline.</summary>
    private static SKShader GradientOver(TextLayout layout, in LetterPlace place, Tint above, Tint below)
    {
        var top = layout.Lines[0].Baseline - CapitalHeight * layout.Lines[0].Scale * layout.Unit;
        return SKShader.CreateLinearGradient(
            new SKPoint(0, place.Corner.Y + top * place.Scale),
            new SKPoint(0, place.Corner.Y + layout.Lines[^1].Baseline * place.Scale),
            [Sheet.Colour(above), Sheet.Colour(below)], SKColorSpace.CreateSrgb(), SKShaderTileMode.Clamp);
    }

    private void DrawBehind(SKCanvas canvas, Shadow? effect, float scale)
    {
        if (effect is not { } shadow) return;
        using var blur = shadow.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur * scale / 2) : null;
        paint.MaskFilter = blur;
        foreach (var (blob, _) in blobs) Draw(canvas, blob, shadow.Colour, shadow.Offset.X * scale, -shadow.Offset.Y * scale);
        paint.MaskFilter = null;
    }

    private void Draw(SKCanvas canvas, SKTextBlob blob, Tint colour, float x = 0, float y = 0)
    {
        paint.ColorF = Sheet.Colour(colour);
        canvas.DrawText(blob, x, y, paint);
    }

    private void Collect(TextLayout layout, in Run run, in LetterPlace place)
    {
        var lines = layout.Lines;
        var line = layout.LineOf(run.Start);
        foreach (var glyph in CollectionsMarshal.AsSpan(layout.Shaped.Glyphs)[run.FirstGlyph..run.EndGlyph])
        {
            while (line < lines.Length && glyph.Letter >= lines[line].Next) line++;
            if (line == lines.Length) break;
            if (glyph.Letter < place.FirstLetter || glyph.Letter >= place.EndLetter || glyph.Letter >= lines[line].End) continue;
            var x = lines[line].X + layout.WayTo(lines[line], glyph.Letter) + glyph.X * layout.Unit;
            Add(glyph.Id, x, lines[line].Baseline, glyph.Y * layout.Unit, place);
        }

        Finish(run.Font, run.Scale * layout.Unit * place.Scale, run.Mark.IsBold, run.Mark.Colour);
    }

    private void CollectDots(TextLayout layout, in LetterPlace place)
    {
        var line = layout.Lines[^1];
        var font = layout.Font;
        Add(font.Dots, line.X + line.Width - font.DotsWidth * line.Scale * layout.Unit, line.Baseline, 0, place);
        Finish(font, line.Scale * layout.Unit * place.Scale, false, null);
    }

    /// <summary>Baselines stand on whole pixels, or every line would be blurred in its own way.</summary>
    private void Add(ushort glyph, float x, float baseline, float rise, in LetterPlace place)
    {
        glyphs.Add(glyph);
        points.Add(new SKPoint(place.Corner.X + x * place.Scale, place.Corner.Y + MathF.Round(baseline * place.Scale) - rise * place.Scale));
    }

    private void Finish(Font from, float size, bool isBold, Tint? colour)
    {
        if (glyphs.Count == 0) return;
        font.Typeface = from.Typeface;
        font.Size = size;
        font.Embolden = isBold;
        builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), font, CollectionsMarshal.AsSpan(points));
        if (builder.Build() is { } blob) blobs.Add((blob, colour));
        glyphs.Clear();
        points.Clear();
    }
}
