/*
 * Renders a globe over stars into an off-screen target and hands it back as a bitmap or writes it
 * as a PNG. Draw takes the world's textures from a cache, or has Build make them the first time,
 * then paints and reads the target back. A raylib window has to be open before a Studio is made
 * and until it is disposed, because textures and targets live on its graphics context.
 */
using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Draws single globes over stars into pictures.</summary>
internal sealed class Studio : IDisposable
{
    private readonly int mapWidth;
    private readonly SharedMaps shared;
    private readonly GlobePainter painter;
    /// <summary>
    /// Keyed by world and by whether it is inhabited, so Mars can be held twice, with and without
    /// towns. The studio owns these and disposes them.
    /// </summary>
    private readonly Dictionary<(string, bool), WorldTextures> worlds = [];

    public Studio(int mapWidth = 2048)
    {
        this.mapWidth = mapWidth;
        var assets = Assets.Find();
        shared = SharedMaps.Load(assets);
        painter = new GlobePainter(shared, assets);
    }

    /// <summary>
    /// The caller owns the bitmap and has to dispose it.
    /// </summary>
    public SKBitmap Draw(Cell cell, int width, int height, Vector2 centre, float radius)
    {
        var isInhabited = cell.Look.Levels.BioLevel > 0.3;
        // Water counts only when the textures are built; later cells with the same key reuse towns
        // placed for the first one's sea.
        if (!worlds.TryGetValue((cell.World, isInhabited), out var world))
            worlds[(cell.World, isInhabited)] = world = Build(cell.World, isInhabited, (float)cell.Look.Levels.WaterLevel);

        var target = Raylib.LoadRenderTexture(width, height);
        Raylib.BeginTextureMode(target);
        Stars(width, height);
        painter.Draw(cell.Look, world, centre, radius, GlobeDetail.High);
        Raylib.EndTextureMode();
        var bitmap = Read(target.Texture);
        Raylib.UnloadRenderTexture(target);
        return bitmap;
    }

    private WorldTextures Build(string name, bool isInhabited, float water)
    {
        var made = UnpaintedWorld.Make(name, mapWidth);
        var world = new WorldTextures(made.Paint(name));
        // Worlds with a BioLevel of 0.3 or less keep neither lights nor roads.
        if (!isInhabited) return world;
        var towns = new PreviewTowns(made.Heights, water);
        world.Lights = towns.Lights(shared.Streets);
        world.Highways = towns.Highways();
        return world;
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

    /// <summary>
    /// The fixed seed gives pictures of one size the same stars; 1280 by 720 gets 708.
    /// </summary>
    private static void Stars(int width, int height)
    {
        Raylib.ClearBackground(new Color(2, 3, 7, 255));
        var chance = new Random(1);
        for (var i = 0; i < width * height / 1300; i++)
        {
            // The seventh power leaves most stars near the dimmest, 40: a draw of 0.5 gives 41,
            // and the brightest stay below 230.
            var light = (int)(40 + 190 * Math.Pow(chance.NextDouble(), 7));
            Raylib.DrawCircleV(new(chance.Next(width), chance.Next(height)), 0.7f + light / 400f, new Color(light, light, light, 255));
        }
    }

    /// <summary>Targets keep their first row at the bottom.</summary>
    private static unsafe SKBitmap Read(Texture2D texture)
    {
        var image = Raylib.LoadImageFromTexture(texture);
        Raylib.ImageFlipVertical(ref image);
        var bitmap = new SKBitmap(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        // Copies four bytes per pixel, and has to do so before the image is unloaded.
        new ReadOnlySpan<byte>(image.Data, image.Width * image.Height * 4).CopyTo(
            new Span<byte>((void*)bitmap.GetPixels(), image.Width * image.Height * 4));
        Raylib.UnloadImage(image);
        return bitmap;
    }
}
