using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>What all planets of a run are drawn with. Nothing is loaded before something is drawn.</summary>
/// <param name="load">Runs on a worker.</param>
public sealed class PlanetArt(Assets assets, PlanetTextures maps, Func<SharedMaps> load) : IDisposable
{
    private const int WarmUpSize = 32;

    // One dead, one alive.
    private static readonly string[] WarmUpWorlds = ["Mars", "Earth"];

    private readonly Lazy<Task<SharedMaps>> shared = new(() => Task.Run(load));
    private readonly Lazy<Task<Texture>> fire = new(() => Task.Run(FireTile.Paint));
    private GlobePainter? painter;
    private StarPainter? star;
    private long lastPicture = -1;
    private int warmed;

    /// <summary>The worlds' own maps.</summary>
    public PlanetTextures Maps => maps;

    /// <summary>The player's choice for all planets.</summary>
    public GlobeDetail Detail { get; set; } = GlobeDetail.High;

    /// <summary>None while a worker still loads them.</summary>
    public SharedMaps? Shared
    {
        get
        {
            if (shared.Value.IsCompletedSuccessfully) return shared.Value.Result;
            if (shared.Value.Exception is { } error) Log.Once($"No planet can be drawn: {error.GetBaseException().Message}");
            return null;
        }
    }

    /// <summary>For the window's thread; none as long as <see cref="Shared"/> is.</summary>
    public GlobePainter? Painter => painter ??= Shared is { } ready ? new GlobePainter(ready, assets) : null;

    /// <summary>Also for the window's thread; none while a worker still lights the fire.</summary>
    public StarPainter? Star => star ??= fire.Value.IsCompletedSuccessfully ? new StarPainter(fire.Value.Result, assets) : null;

    /// <summary>
    /// Draws what only other screens need, one thing with each call, where nobody sees it. What a card draws for the first time takes a moment:
    /// better while the game opens than when the player flies from world to world.
    /// </summary>
    /// <returns>False when nothing is left.</returns>
    public bool WarmUp()
    {
        if (warmed >= WarmUpWorlds.Length + StarPainter.Parts) return false;
        if (Painter is not { } planets || Star is not { } stars) return true;

        using var ground = WorldTextures.Plain(PlanetPainter.MeanColour("Mars"), isPreview: true);
        var (middle, radius) = (new Vector2(WarmUpSize / 2f), WarmUpSize / 3f);
        var target = FlatTarget.Load(WarmUpSize, WarmUpSize);
        Raylib.BeginTextureMode(target);
        if (warmed < StarPainter.Parts) stars.DrawPart(warmed, middle, radius, StarPainter.Sun, seconds: 0);
        else planets.Draw(new GlobeLook(WorldPreset.StartOf(WarmUpWorlds[warmed - StarPainter.Parts])), ground, middle, radius, Detail);
        Raylib.EndTextureMode();
        Raylib.UnloadRenderTexture(target);
        warmed++;
        return true;
    }

    /// <summary>Small pictures of worlds by all that they show, so that no list has to paint them again.</summary>
    public Dictionary<(string World, PlanetLevels Levels, int Size), Texture> Pictures { get; } = [];

    /// <summary>One picture a frame, or a long list would make the screen hang.</summary>
    public bool MayPaintPicture(FrameTime time)
    {
        if (lastPicture == time.Frames) return false;
        lastPicture = time.Frames;
        return true;
    }

    public void Dispose()
    {
        painter?.Dispose();
        star?.Dispose();
        maps.Dispose();
    }
}
