/*
 * Renders a variant as a square PNG and keeps the bytes for the next request. The public Draw
 * finds the product's shape, scales the canvas and paints the backdrop; the private one then lays
 * the parts over each other, so the order of calls decides what covers what. Fill, Line, Glow and
 * Planet do the painting, all in units of the 100 by 100 field.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Oravine.StandIn;

/// <summary>Draws the goods, on a field of 100 by 100.</summary>
internal static class ProductPicture
{
    private static readonly SKColor Ink = SKColor.Parse("#0a1420");
    /// <summary>
    /// By variant ID and width. Callers get the cached array itself and must not write to it.
    /// </summary>
    private static readonly ConcurrentDictionary<(string, int), byte[]> Drawn = [];

    /// <summary>
    /// Two first requests at once may both draw, but both receive the one array that was stored.
    /// </summary>
    public static byte[] Draw(ProductVariant variant, int width) => Drawn.GetOrAdd((variant.ID, width), _ =>
    {
        var shape = Merchandise.Products.First(product => product.Variants.Contains(variant)).Shape;
        using var surface = SKSurface.Create(new SKImageInfo(width, width));
        // From here on coordinates don't depend on the size: at a width of 96 the factor is 0.96,
        // and the middle, 50, falls on pixel 48.
        surface.Canvas.Scale(width / 100f);
        // Has to come first, since it clears the canvas.
        Backdrop(surface.Canvas);
        Draw(surface.Canvas, shape, SKColor.Parse(variant.Paint));
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    });

    private static void Draw(SKCanvas canvas, ProductShape shape, SKColor paint)
    {
        switch (shape)
        {
            case ProductShape.Shirt:
                Fill(canvas, paint,
                    "M38 14 Q50 23 62 14 Q70 15 75 19 Q85 27 91 39 L79 47 Q76 42 73 40 Q74 64 75 85 "
                    + "Q50 89 25 85 Q26 64 27 40 Q24 42 21 47 L9 39 Q15 27 25 19 Q30 15 38 14 Z");
                Line(canvas, Ink.WithAlpha(110), 0.7f, "M35 14.5 Q50 27 65 14.5 M73 40 Q72 30 75 19 M27 40 Q28 30 25 19 M25.4 81.5 Q50 85.5 74.6 81.5");
                Planet(canvas, 50, 48, 13, isDry: true);
                break;
            case ProductShape.Mug:
                // The handle goes first, so that the body covers its ends.
                Line(canvas, paint, 6, "M70 38 Q90 36 88 52 Q86 68 69 66");
                Fill(canvas, paint, "M22 24 Q47 17 72 24 L70 76 Q69 84 60 84 L34 84 Q25 84 24 76 Z");
                Fill(canvas, Ink.WithAlpha(150), "M22 24 Q47 17 72 24 Q47 31 22 24 Z");
                Planet(canvas, 47, 55, 14);
                break;
            case ProductShape.Patch:
                Fill(canvas, paint, "M50 10 L85 30 L85 70 L50 90 L15 70 L15 30 Z");
                Line(canvas, SKColors.LightSkyBlue, 2.5f, "M50 10 L85 30 L85 70 L50 90 L15 70 L15 30 Z");
                Line(canvas, SKColors.White, 2.5f, "M34 66 L60 40 M36 62 Q28 32 68 30 Q72 68 40 62");
                break;
            case ProductShape.Poster:
                Fill(canvas, SKColors.White, "M24 8 L76 8 L76 92 L24 92 Z");
                // The clip keeps both the Clear and the planet inside the frame. With its centre
                // at 92 and a radius of 40 the planet starts at 52 and is cut off at 90, so only
                // its upper part rises into the picture.
                canvas.Save();
                canvas.ClipRect(new SKRect(26, 10, 74, 90));
                canvas.Clear(Ink);
                Planet(canvas, 50, 92, 40);
                canvas.Restore();
                break;
            case ProductShape.Notebook:
                Fill(canvas, SKColors.White, "M30 14 L78 14 L78 90 L30 90 Z");
                Fill(canvas, paint, "M24 10 L72 10 Q75 10 75 13 L75 84 Q75 87 72 87 L24 87 Z");
                Line(canvas, Ink.WithAlpha(140), 2, "M67 10 L67 87");
                Planet(canvas, 46, 42, 12);
                break;
            case ProductShape.Lamp:
                Fill(canvas, paint, "M47 70 L53 70 L55 84 L68 88 L68 91 L32 91 L32 88 L45 84 Z");
                // Lies over the foot but under the globe, so that the light seems to come from
                // behind.
                Glow(canvas, 50, 42, 46, SKColors.Orange.WithAlpha(110));
                Planet(canvas, 50, 42, 29);
                break;
        }
    }

    private static void Backdrop(SKCanvas canvas)
    {
        canvas.Clear(Ink);
        Glow(canvas, 50, 45, 70, SKColor.Parse("#1f4a6e"));
    }

    /// <summary>Seas, land and clouds, or light and dark dust, with the sun at the upper left.</summary>
    private static void Planet(SKCanvas canvas, float x, float y, float radius, bool isDry = false)
    {
        // Moves and scales so that the globe is always drawn with radius 10 around 0: a radius of
        // 13 gives the factor 1.3. Clip and scale hold until Restore; without it they would spoil
        // whatever is drawn next.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(radius / 10);
        using (var globe = SKPath.ParseSvgPathData("M-10 0 A10 10 0 1 0 10 0 A10 10 0 1 0 -10 0 Z")) canvas.ClipPath(globe, antialias: true);
        // Clear and DrawPaint fill only the clipped disc. The first colour is the ground, and each
        // layer covers part of the one before.
        canvas.Clear(SKColor.Parse(isDry ? "#b4573a" : "#174a78"));
        Cover(canvas, SKColor.Parse(isDry ? "#cf8a5c" : "#b4704a"), 0.09f, 0.09f, share: 0.5f);
        // Uses the same noise as the layer before with a smaller share, so its patches lie inside
        // the earlier ones and leave a rim of the first colour.
        Cover(canvas, SKColor.Parse(isDry ? "#7c3d2b" : "#4f7f45"), 0.09f, 0.09f, share: 0.42f);
        // Clouds have a higher frequency downwards than across, which draws them out sideways.
        if (!isDry) Cover(canvas, SKColors.White, 0.11f, 0.2f, share: 0.4f);
        // Comes last, to darken all layers alike. It stays clear up to 0.45 × 18 = 8.1 from the
        // light's centre; the far edge, about 17.8 away, is almost at full shade.
        using var shade = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(-5, -6), 18, [Ink.WithAlpha(0), Ink.WithAlpha(0), Ink.WithAlpha(235)], [0, 0.45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(shade);
        canvas.Restore();
    }

    /// <summary>Patches as chance makes them, always the same for the same frequencies.</summary>
    private static void Cover(SKCanvas canvas, SKColor colour, float acrossFrequency, float downFrequency, float share)
    {
        const float Sharpness = 9;
        using var paint = new SKPaint
        {
            Shader = SKShader.CreatePerlinNoiseFractalNoise(acrossFrequency, downFrequency, 7, 7),
            ColorFilter = SKColorFilter.CreateColorMatrix(
            [
                0, 0, 0, 0, colour.Red / 255f,
                0, 0, 0, 0, colour.Green / 255f,
                0, 0, 0, 0, colour.Blue / 255f,
                Sharpness, 0, 0, 0, -Sharpness * (1 - share),
            ]),
        };
        canvas.DrawPaint(paint);
    }

    private static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        // The paint covers the whole canvas, but beyond the radius the clear edge colour goes on
        // and changes nothing.
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, [colour, colour.WithAlpha(0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(paint);
    }

    /// <summary>The light comes from the upper left.</summary>
    private static void Fill(SKCanvas canvas, SKColor colour, string outline)
    {
        // The gradient is fixed to the field and not to the outline, so all parts of a product are
        // lit from the same side. The pure colour lies at 40 per cent of the way.
        using var light = SKShader.CreateLinearGradient(new SKPoint(15, 10), new SKPoint(85, 90),
            [Mixed(colour, SKColors.White, 0.16f), colour, Mixed(colour, Ink, 0.45f)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        Draw(canvas, new SKPaint { Shader = light, IsAntialias = true, IsDither = true }, outline);
    }

    private static SKColor Mixed(SKColor one, SKColor other, float share)
    {
        // A share of 0 gives the first colour and 1 the other; opacity comes from the first.
        // Mixing 0.16 of white into a red of 58 gives 58 + 197 × 0.16 = 89.52, cut to 89.
        return new(Part(one.Red, other.Red), Part(one.Green, other.Green), Part(one.Blue, other.Blue), one.Alpha);

        byte Part(byte from, byte to) => (byte)(from + (to - from) * share);
    }

    private static void Line(SKCanvas canvas, SKColor colour, float width, string way) => Draw(canvas, new SKPaint
    {
        Color = colour,
        IsAntialias = true,
        IsStroke = true,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    }, way);

    /// <summary>
    /// Takes over the paint and disposes of it, so callers pass a new one each time.
    /// </summary>
    private static void Draw(SKCanvas canvas, SKPaint paint, string path)
    {
        using (paint)
        using (var shape = SKPath.ParseSvgPathData(path))
            canvas.DrawPath(shape, paint);
    }
}
