using System.Runtime.InteropServices;
using Oravine.Core;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Textures as PNG files that keep all four channels to the bit, the top row first as viewers expect it.</summary>
public static class TextureFile
{
    /// <summary>None if the file is missing or damaged.</summary>
    public static unsafe Texture? Read(string path)
    {
        if (!File.Exists(path)) return null;
        using var codec = SKCodec.Create(path);
        if (codec is null) return null;
        var format = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = GC.AllocateUninitializedArray<byte>(format.BytesSize);
        fixed (byte* start = pixels)
            if (codec.GetPixels(format, (nint)start) != SKCodecResult.Success) return null;
        Flip(pixels, format.RowBytes);
        return new(format.Width, format.Height, pixels);
    }

    /// <summary>Without reading all of it.</summary>
    public static (int Width, int Height)? SizeOf(string path)
    {
        if (!File.Exists(path)) return null;
        using var codec = SKCodec.Create(path);
        return codec is null ? null : (codec.Info.Width, codec.Info.Height);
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

        // Such a large array would wait for the next collection.
        var pixels = NativeMemory.Alloc((nuint)format.BytesSize);
        try
        {
            var rows = new Span<byte>(pixels, format.BytesSize);
            texture.Pixels.CopyTo(rows);
            Flip(rows, format.RowBytes);
            using var map = new SKPixmap(format, (nint)pixels);
            return map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4))!;
        }
        finally
        {
            NativeMemory.Free(pixels);
        }
    }

    private static void Flip(Span<byte> rows, int stride)
    {
        var row = new byte[stride];
        for (int upper = 0, lower = rows.Length - stride; upper < lower; upper += stride, lower -= stride)
        {
            rows.Slice(upper, stride).CopyTo(row);
            rows.Slice(lower, stride).CopyTo(rows[upper..]);
            row.CopyTo(rows[lower..]);
        }
    }
}
