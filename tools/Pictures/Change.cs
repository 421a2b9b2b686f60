using SkiaSharp;

namespace Oravine.Pictures;

/// <summary>A picture in which the eye sees a difference between two runs.</summary>
/// <param name="Share">Of its pixels that differ.</param>
/// <param name="Place">All of them lie in it.</param>
internal sealed record Change(string Picture, string Before, string After, double Share, SKRectI Place)
{
    /// <summary>Of 255: 3 % of a colour.</summary>
    private const int MostUnseen = 7;

    private const int Gap = 8;

    /// <returns>None if they look alike.</returns>
    public static Change? Between(string picture, string before, string after)
    {
        using var old = Read(before);
        using var fresh = Read(after);
        if (old.Info.Size != fresh.Info.Size) return new Change(picture, before, after, 1, fresh.Info.Rect);

        var a = old.GetPixelSpan();
        var b = fresh.GetPixelSpan();
        if (a.SequenceEqual(b)) return null;
        var (pixels, place) = (0, SKRectI.Empty);
        for (var at = 0; at < a.Length; at += old.BytesPerPixel)
        {
            if (Math.Abs(a[at] - b[at]) <= MostUnseen && Math.Abs(a[at + 1] - b[at + 1]) <= MostUnseen
                && Math.Abs(a[at + 2] - b[at + 2]) <= MostUnseen) continue;
            var (y, x) = Math.DivRem(at / old.BytesPerPixel, old.Width);
            var pixel = SKRectI.Create(x, y, 1, 1);
            place = pixels++ == 0 ? pixel : SKRectI.Union(place, pixel);
        }

        return pixels == 0 ? null : new Change(picture, before, after, pixels / (double)(old.Width * old.Height), place);
    }

    /// <summary>The old one on the left.</summary>
    public void LaySideBySide(string path)
    {
        using var old = Read(Before);
        using var fresh = Read(After);
        using var both = new SKBitmap(old.Width + Gap + fresh.Width, Math.Max(old.Height, fresh.Height));
        using var canvas = new SKCanvas(both);
        using var frame = new SKPaint { Color = SKColors.Magenta, IsStroke = true, StrokeWidth = 2 };
        foreach (var (bitmap, left) in new[] { (old, 0), (fresh, old.Width + Gap) })
        {
            canvas.DrawBitmap(bitmap, left, 0, SKSamplingOptions.Default);
            var around = SKRectI.Inflate(Place, Gap / 2, Gap / 2);
            around.Offset(left, 0);
            canvas.DrawRect(around, frame);
        }

        using var file = File.Create(path);
        both.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static SKBitmap Read(string file) =>
        SKBitmap.Decode(file) ?? throw new InvalidDataException($"No picture can be read from {file}.");
}
