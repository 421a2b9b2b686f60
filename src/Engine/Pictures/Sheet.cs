using System.Runtime.InteropServices;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>
/// A picture that is drawn anew whenever its content changes. Its memory stays as long as the drawing fits into it, so
/// that a counting number costs no new pixels. Skia believes that blue comes first, which makes it six times quicker:
/// colours and pixels that go in must have red and blue exchanged.
/// </summary>
internal sealed class Sheet : IDisposable
{
    private const int Spare = 32;

    private SKSurface? surface;

    public Picture? Picture { get; private set; }

    /// <summary>The part that was drawn.</summary>
    public Rect Part { get; private set; }

    /// <summary>An empty canvas of this size, or the last one with what stands on it.</summary>
    public SKCanvas Begin(int width, int height, bool keeps = false)
    {
        if (Picture is null || !HasRoomFor(width, height, Picture))
        {
            // What changed once will change again, and seldom keeps its size.
            var spare = Picture is null ? 0 : Spare;
            Picture?.Dispose();
            Picture = new Picture(width + spare, height + spare,
                GC.AllocateArray<byte>((width + spare) * (height + spare) * 4, pinned: true));
        }

        var (w, h) = (Picture.Width, Picture.Height);
        Part = new Rect(0, 1 - (float)height / h, (float)width / w, (float)height / h);
        surface = SKSurface.Create(new SKImageInfo(w, h, SKColorType.Bgra8888, SKAlphaType.Premul),
            Marshal.UnsafeAddrOfPinnedArrayElement(Picture.Pixels, 0), w * 4);
        if (!keeps) surface.Canvas.Clear();
        return surface.Canvas;
    }

    public void End()
    {
        surface?.Dispose();
        surface = null;
        Picture?.Replace(Picture.Pixels);
    }

    /// <summary>A colour as it must be told here.</summary>
    public static SKColorF Colour(Tint tint) => new(tint.B, tint.G, tint.R, tint.A);

    public void Dispose() => Picture?.Dispose();

    private static bool HasRoomFor(int width, int height, Picture picture) =>
        width <= picture.Width && height <= picture.Height
        && picture.Width * picture.Height <= 4 * (width + Spare) * (height + Spare);
}
