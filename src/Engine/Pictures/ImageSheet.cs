/*
 * Renders one image into a sheet of its own, the shadow lowest, then the outline, then the image
 * itself. Refresh compares everything that shapes the result with what was drawn last, and draws
 * only on a difference. DrawShape takes size, mask and source from the field drawn, so that is set
 * before any drawing. Picture and Part need a Refresh first, and have to be read again after each
 * one, as the sheet may replace its picture.
 */
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>One image's own pixels, where the shared pictures don't do: with a round mask, an outline or a shadow.</summary>
internal sealed class ImageSheet : IDisposable
{
    /// <summary>
    /// Compared by value to decide on a redraw. Version notices new pixels inside the same Picture
    /// object.
    /// </summary>
    private readonly record struct Look(
        Picture? Source, int Version, int Width, int Height, float Scale, Tint Colour, bool IsRound, Outline? Outline, Shadow? Shadow);

    private readonly Sheet sheet = new();
    private Look drawn;

    public Picture Picture => sheet.Picture!;
    public Rect Part => sheet.Part;

    /// <summary>In pixels on all four sides, for what reaches beyond the image.</summary>
    public int Margin { get; private set; }

    /// <summary>Draws anew what changed; without a picture a plain rectangle.</summary>
    public void Refresh(Image image, Picture? picture, int width, int height, float scale)
    {
        // Alpha is fixed at 1, so a fading image causes no redraw.
        var look = new Look(picture, picture?.Version ?? 0, width, height, scale,
            image.Colour.WithAlpha(1), image.IsRound, image.Outline, image.Shadow);
        if (look == drawn) return;
        drawn = look;

        // A blur becomes a sigma of half its size below, so 1.5 times the blur is three sigmas.
        // Outline 2, offset (3, 4) and blur 4 reach 2 + 5 + 6 = 13 units, at scale 1.5 a margin of
        // 20 pixels.
        var reach = (image.Outline?.Width ?? 0) + (image.Shadow is { } s ? s.Offset.Length() + 1.5f * s.Blur : 0);
        Margin = (int)MathF.Ceiling(reach * scale);
        var canvas = sheet.Begin(width + 2 * Margin, height + 2 * Margin);
        canvas.Translate(Margin, Margin);
        // Y changes its sign because the canvas counts downwards.
        if (image.Shadow is { } shadow) DrawThrough(canvas, SKImageFilter.CreateDropShadowOnly(
            shadow.Offset.X * scale, -shadow.Offset.Y * scale, shadow.Blur * scale / 2, shadow.Blur * scale / 2,
            (SKColor)Sheet.Colour(shadow.Colour)));
        if (image.Outline is { } line)
        {
            using var colour = SKColorFilter.CreateBlendMode((SKColor)Sheet.Colour(line.Colour), SKBlendMode.SrcIn);
            using var wider = SKImageFilter.CreateDilate(line.Width * scale, line.Width * scale);
            DrawThrough(canvas, SKImageFilter.CreateColorFilter(colour, wider));
            // Takes the shape out of the outline and shadow below it: nothing is left under opaque
            // pixels, half under an alpha of 0.5.
            DrawShape(canvas, SKBlendMode.DstOut);
        }

        DrawShape(canvas);
        sheet.End();
    }

    public void Dispose() => sheet.Dispose();

    /// <summary>
    /// Takes over the effect and disposes it. The filter works on the whole layer at Restore.
    /// </summary>
    private void DrawThrough(SKCanvas canvas, SKImageFilter effect)
    {
        using var paint = new SKPaint { ImageFilter = effect };
        canvas.SaveLayer(paint);
        DrawShape(canvas);
        canvas.Restore();
        effect.Dispose();
    }

    private void DrawShape(SKCanvas canvas, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        var area = new SKRect(0, 0, drawn.Width, drawn.Height);
        // Half the shorter side: a square becomes a circle, 40 by 20 gets ends of radius 10.
        var radius = Math.Min(drawn.Width, drawn.Height) / 2f;
        canvas.Save();
        if (drawn.IsRound) canvas.ClipRoundRect(new SKRoundRect(area, radius), antialias: true);
        using var paint = new SKPaint { ColorF = Sheet.Colour(drawn.Colour), BlendMode = mode };
        if (drawn.Source is { } picture)
        {
            using var tint = SKColorFilter.CreateBlendMode((SKColor)paint.ColorF, SKBlendMode.Modulate);
            using var pixels = ImageOf(picture);
            paint.ColorFilter = tint;
            canvas.DrawImage(pixels, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        }
        else
        {
            canvas.DrawRect(area, paint);
        }

        canvas.Restore();
    }

    /// <summary>A copy, with red and blue exchanged by name only.</summary>
    private static SKImage ImageOf(Picture picture)
    {
        // The bytes are in RGBA order. Naming them Bgra, as the sheet does, lets them through in
        // that order without conversion.
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var data = SKData.CreateCopy(picture.Pixels);
        return SKImage.FromPixels(info, data, picture.Width * 4);
    }
}
