using System.Numerics;
using System.Runtime.InteropServices;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.EngineTests;

/// <summary>A painter without a window: draws on the processor and keeps the pixels.</summary>
public sealed class Paper : Painter, IDisposable
{
    private readonly Screen screen;
    private readonly SKBitmap bitmap;
    private readonly SKCanvas canvas;

    public Paper(Screen screen, uint ground = 0x060D17)
    {
        this.screen = screen;
        bitmap = new SKBitmap((int)screen.Window.X, (int)screen.Window.Y, SKColorType.Rgba8888, SKAlphaType.Premul);
        canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0xFF000000 | ground));
    }

    public int Calls { get; private set; }
    public override float PixelsPerUnit => screen.PixelsPerUnit;

    /// <summary>The pixel at a point of the canvas.</summary>
    public SKColor this[float x, float y]
    {
        get
        {
            var at = screen.ToPixels(new Vector2(x, y));
            return bitmap.GetPixel((int)at.X, (int)at.Y);
        }
    }

    public void Save(string path)
    {
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, data.ToArray());
    }

    public override void Draw(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint tint) =>
        DrawGradient(picture, part, place, onto, tint, tint);

    public override void DrawGradient(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint below, Tint above)
    {
        Calls++;
        canvas.Save();
        canvas.Concat(ToPixels(place));
        var area = new SKRect(onto.X, onto.Y, onto.Right, onto.Top);
        using var colours = SKShader.CreateLinearGradient(new SKPoint(0, onto.Y), new SKPoint(0, onto.Top),
            [Colour(below), Colour(above)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = colours };
        if (picture is not null)
        {
            using var image = ImageOf(picture);
            var size = new Vector2(part.Width * picture.Width, part.Height * picture.Height);
            var fit = SKMatrix.CreateScale(onto.Width / size.X, -onto.Height / size.Y)
                .PostConcat(SKMatrix.CreateTranslation(onto.X - part.X * picture.Width * onto.Width / size.X,
                    onto.Top + (1 - part.Top) * picture.Height * onto.Height / size.Y));
            using var pixels = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp,
                new SKSamplingOptions(SKFilterMode.Linear), fit);
            using var both = SKShader.CreateBlend(SKBlendMode.Modulate, pixels, colours);
            paint.Shader = both;
            canvas.DrawRect(area, paint);
        }
        else
        {
            canvas.DrawRect(area, paint);
        }

        canvas.Restore();
    }

    public override void DrawTriangles(Picture? picture, ReadOnlySpan<(Vector2 At, Vector2 Part)> corners, Tint tint)
    {
        Calls++;
        var points = new SKPoint[corners.Length];
        var parts = new SKPoint[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var at = screen.ToPixels(corners[i].At);
            points[i] = new SKPoint(at.X, at.Y);
            if (picture is not null)
                parts[i] = new SKPoint(corners[i].Part.X * picture.Width, (1 - corners[i].Part.Y) * picture.Height);
        }

        using var paint = new SKPaint { ColorF = new SKColorF(tint.R, tint.G, tint.B, tint.A) };
        using var image = picture is null ? null : ImageOf(picture);
        using var pixels = image?.ToShader();
        using var colour = SKColorFilter.CreateBlendMode(Colour(tint), SKBlendMode.Modulate);
        if (pixels is not null) (paint.Shader, paint.ColorFilter) = (pixels, colour);
        canvas.DrawVertices(SKVertexMode.Triangles, points, picture is null ? null : parts, null, paint);
    }

    public override void Draw(Material material, in Matrix3x2 place, Rect onto, Tint tint) =>
        Draw(null, default, place, onto, tint);

    public override void BeginClip(Rect clip)
    {
        canvas.Save();
        canvas.ClipRect(SKRect.Create(screen.ToPixels(new Vector2(clip.X, clip.Top)).X, screen.ToPixels(new Vector2(clip.X, clip.Top)).Y,
            clip.Width * PixelsPerUnit, clip.Height * PixelsPerUnit));
    }

    public override void EndClip() => canvas.Restore();

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
    }

    private SKMatrix ToPixels(in Matrix3x2 place) => new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1)
        .PostConcat(new SKMatrix(PixelsPerUnit, 0, screen.Field.X, 0, -PixelsPerUnit, screen.Window.Y - screen.Field.Y, 0, 0, 1));

    private static SKColor Colour(Tint tint) => (SKColor)new SKColorF(tint.R, tint.G, tint.B, tint.A);

    private static SKImage ImageOf(Picture picture)
    {
        var pixels = GCHandle.Alloc(picture.Pixels, GCHandleType.Pinned);
        try
        {
            return SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul),
                pixels.AddrOfPinnedObject(), picture.Width * 4);
        }
        finally
        {
            pixels.Free();
        }
    }
}
