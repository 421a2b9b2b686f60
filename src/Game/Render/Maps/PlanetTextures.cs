namespace Oravine.Game;

/// <summary>The maps of all worlds, kept as PNG files in one folder and the last few also in memory.</summary>
public sealed class PlanetTextures(string folder)
{
    private const int KeptInMemory = 3;

    private readonly List<((string World, string GameID) Key, WorldMaps Maps)> worlds = [];

    /// <summary>A world as one game sees it; without a game's id as all do.</summary>
    public WorldMaps Of(string planetName, string? gameID = null)
    {
        var key = (planetName, gameID ?? "");
        lock (worlds)
        {
            var at = worlds.FindIndex(world => world.Key == key);
            var found = at >= 0 ? worlds[at] : (key, new WorldMaps(folder, planetName, gameID));
            if (at >= 0) worlds.RemoveAt(at);
            worlds.Add(found);
            if (worlds.Count > KeptInMemory) worlds.RemoveAt(0);
            return found.Item2;
        }
    }
}
