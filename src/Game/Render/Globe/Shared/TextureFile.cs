using Oravine.Core;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Textures as PNG files that keep all four channels to the bit, the top row first as viewers expect it.</summary>
public static class TextureFile
{
    /// <summary>None if the file is missing or damaged.</summary>
    public static Texture? Read(string path)
    {
        if (!File.Exists(path)) return null;
        using var codec = SKCodec.Create(path);
        if (codec is null) return null;
        var format = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(format);
        if (codec.GetPixels(format, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        return new(format.Width, format.Height, Flip(bitmap.GetPixelSpan(), format.Width * 4));
    }

    /// <summary>A texture that can't be kept is a loss of time only, so a full disk stops nobody.</summary>
    public static void Write(string path, Texture texture)
    {
        try
        {
            using var data = Encode(texture);
            WholeFile.Write(Path.GetFullPath(path), data.AsSpan());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(nameof(TextureFile), error);
        }
    }

    private static unsafe SKData Encode(Texture texture)
    {
        var format = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        fixed (byte* pixels = Flip(texture.Pixels, texture.Width * 4))
        {
            using var map = new SKPixmap(format, (nint)pixels);
            return map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4))!;
        }
    }

    private static byte[] Flip(ReadOnlySpan<byte> rows, int stride)
    {
        var flipped = new byte[rows.Length];
        for (var at = 0; at < rows.Length; at += stride)
            rows.Slice(at, stride).CopyTo(flipped.AsSpan(rows.Length - stride - at));
        return flipped;
    }
}
