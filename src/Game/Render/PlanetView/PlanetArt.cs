using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>What all planets of a run are drawn with. Nothing is loaded before something is drawn.</summary>
/// <param name="load">Runs on a worker.</param>
public sealed class PlanetArt(Assets assets, PlanetTextures maps, Func<SharedMaps> load) : IDisposable
{
    private readonly Lazy<Task<SharedMaps>> shared = new(() => Task.Run(load));
    private GlobePainter? painter;
    private long lastPicture = -1;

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
        maps.Dispose();
    }
}
