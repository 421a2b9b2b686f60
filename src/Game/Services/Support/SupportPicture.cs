using Oravine.Core;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Pictures for the support desk are made anew: what else their file told stays at home.</summary>
public static class SupportPicture
{
    private const int Widest = 2560, Quality = 85;

    /// <summary>None when the file holds no picture.</summary>
    public static byte[]? Read(string file)
    {
        using var photo = Open(file);
        return photo is null ? null : Encode(photo);
    }

    public static byte[] Encode(SKImage picture)
    {
        using var small = Narrowed(picture, Widest);
        using var jpeg = (small ?? picture).Encode(SKEncodedImageFormat.Jpeg, Quality);
        return jpeg.ToArray();
    }

    /// <summary>So small that many of them can be shown at once.</summary>
    public static SKImage? Preview(string file, int width)
    {
        using var photo = Open(file);
        return photo is null ? null : Preview(photo, width);
    }

    public static SKImage? Preview(byte[] jpeg, int width)
    {
        using var photo = SKImage.FromEncodedData(jpeg);
        return photo is null ? null : Preview(photo, width);
    }

    private static SKImage Preview(SKImage photo, int width) => Narrowed(photo, width) ?? photo.ToRasterImage(true);

    private static SKImage? Open(string file)
    {
        try
        {
            return SKImage.FromEncodedData(File.ReadAllBytes(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Reading a photo", error);
            return null;
        }
    }

    /// <summary>None for what isn't wider.</summary>
    private static SKImage? Narrowed(SKImage picture, int width)
    {
        if (picture.Width <= width) return null;

        var height = Math.Max(1, (int)Math.Round((double)picture.Height * width / picture.Width));
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        surface.Canvas.DrawImage(picture, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return surface.Snapshot();
    }
}
