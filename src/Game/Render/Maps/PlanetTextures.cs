using System.Collections.Concurrent;
using static Oravine.Game.TextureNames;

namespace Oravine.Game;

/// <summary>The maps of all worlds, kept as PNG files in one folder and the last few also in memory.</summary>
public sealed class PlanetTextures(string folder) : IDisposable
{
    private const int KeptInMemory = 3, PreviewWidth = 512;

    private readonly List<((string World, string GameID) Key, WorldMaps Maps)> worlds = [];
    private readonly Dictionary<string, WeakReference<Task<PlanetMaps>>> previews = [];
    private readonly ConcurrentDictionary<string, double> highestLava = [];
    private readonly MapShelf shelf = new(folder);
    private Task cooling = Task.CompletedTask, previewing = Task.CompletedTask;
    private (string World, WorldMaps? Maps) glance = ("", null);

    /// <summary>A world as one game sees it: the same maps for all games that have none of their own.</summary>
    public WorldMaps Of(string planetName, string? gameID = null)
    {
        var key = (planetName, HasOwnGround(planetName, gameID) ? gameID! : "");
        lock (worlds)
        {
            var at = worlds.FindIndex(world => world.Key == key);
            var found = at >= 0 ? worlds[at] : (key, new WorldMaps(shelf, planetName, key.Item2));
            if (at >= 0) worlds.RemoveAt(at);
            worlds.Add(found);
            if (worlds.Count > KeptInMemory) worlds.RemoveAt(0);
            return found.Item2;
        }
    }

    /// <summary>A world that is only looked at and may never be seen again: its maps leave no files and go with the next one.</summary>
    public WorldMaps Glance(string planetName)
    {
        lock (worlds)
        {
            if (glance.World == planetName) return glance.Maps!;
            var unwritten = new MapShelf(folder);
            unwritten.Dispose();
            glance = (planetName, new WorldMaps(unwritten, planetName, gameID: null));
            return glance.Maps!;
        }
    }

    /// <summary>
    /// A world's maps for a small picture. They leave no files, and last as long as somebody holds them. One world is painted after the
    /// other: all at once they would leave the screen no processor.
    /// </summary>
    public Task<PlanetMaps> PreviewOf(string planetName)
    {
        lock (previews)
        {
            if (previews.TryGetValue(planetName, out var last) && last.TryGetTarget(out var known)) return known;
            var maps = previewing.ContinueWith(_ => Paint(), TaskScheduler.Default);
            previewing = maps;
            previews[planetName] = new(maps);
            return maps;
        }

        PlanetMaps Paint()
        {
            var maps = PlanetPainter.Paint(planetName, PreviewWidth);
            return maps with { Own = maps.Own?.ForPreview() };
        }
    }

    /// <summary>
    /// Lava has risen in a game and shapes its ground, for that game alone. Workers do it, one after the other; when it
    /// rises again meanwhile, only its highest level counts, and the others answer false.
    /// </summary>
    public Task<bool> CoolLava(string planetName, string gameID, double lavaRatio)
    {
        highestLava[gameID] = lavaRatio;
        lock (worlds)
        {
            var next = cooling.ContinueWith(_ => CoolNow(), TaskScheduler.Default);
            cooling = next;
            return next;
        }

        bool CoolNow()
        {
            if (highestLava[gameID] != lavaRatio) return false;
            var cooled = LavaPlains.Cool(Of(planetName, gameID).Maps.Result, (float)lavaRatio, seed: (uint)(lavaRatio * 1000));
            WorldMaps.WriteOwn(shelf, planetName, gameID, cooled);
            lock (worlds) worlds.RemoveAll(world => world.Key == (planetName, gameID));
            return true;
        }
    }

    /// <summary>On a worker: there may be hundreds of files.</summary>
    public Task Clear(UnneededMaps unneeded, DateTime utcNow) => Task.Run(() => shelf.Clear(unneeded, utcNow));

    public void Dispose() => shelf.Dispose();

    private bool HasOwnGround(string planetName, string? gameID) =>
        !string.IsNullOrEmpty(gameID) && File.Exists(Path.Combine(folder, TextureNameForPlanetAndMap(planetName, Height, gameID)));
}
