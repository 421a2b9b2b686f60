using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Draws single globes over stars into pictures.</summary>
internal sealed class Studio(string cache) : IDisposable
{
    private readonly GlobePainter painter = new(SharedMaps.Load(cache), Path.Combine(Assets.Find().Folder, "shaders"));
    private readonly Dictionary<string, WorldTextures> worlds = [];

    public SKBitmap Draw(Cell cell, int width, int height, Vector2 centre, float radius)
    {
        if (!worlds.TryGetValue(cell.World, out var world))
            worlds[cell.World] = world = new WorldTextures(PlanetPainter.Paint(cell.World));

        var target = Raylib.LoadRenderTexture(width, height);
        Raylib.BeginTextureMode(target);
        Stars(width, height);
        painter.Draw(cell.Look, world, centre, radius, GlobeDetail.High);
        Raylib.EndTextureMode();
        var bitmap = Read(target.Texture);
        Raylib.UnloadRenderTexture(target);
        return bitmap;
    }

    public void Save(Cell cell, int width, int height, Vector2 centre, float radius, string path)
    {
        using var bitmap = Draw(cell, width, height, centre, radius);
        Save(bitmap, path);
    }

    public static void Save(SKBitmap bitmap, string path)
    {
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        foreach (var world in worlds.Values) world.Dispose();
        painter.Dispose();
    }

    private static unsafe void Stars(int width, int height)
    {
        var sky = StarSky.Paint(width, height, 700 * width * height / (1280 * 720));
        fixed (byte* pixels = sky.Pixels)
        {
            var texture = Raylib.LoadTextureFromImage(new Image
            {
                Data = pixels, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            });
            Raylib.DrawTexture(texture, 0, 0, Color.White);
            Rlgl.DrawRenderBatchActive();
            Raylib.UnloadTexture(texture);
        }
    }

    /// <summary>Targets keep their first row at the bottom.</summary>
    private static unsafe SKBitmap Read(Texture2D texture)
    {
        var image = Raylib.LoadImageFromTexture(texture);
        Raylib.ImageFlipVertical(ref image);
        var bitmap = new SKBitmap(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        new ReadOnlySpan<byte>(image.Data, image.Width * image.Height * 4).CopyTo(
            new Span<byte>((void*)bitmap.GetPixels(), image.Width * image.Height * 4));
        Raylib.UnloadImage(image);
        return bitmap;
    }
}
