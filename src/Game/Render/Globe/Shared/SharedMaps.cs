using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Maps that all worlds share. They never change, so they are painted once and kept as files.</summary>
public sealed record SharedMaps(Texture Ground, Texture Ripples, Texture Clouds, Texture Climate, Texture Streets)
{
    // Raise it when a painter changes: files of older versions are then painted anew.
    private const int Version = 2;

    /// <summary>No tile, no clouds, no ice: for as long as the real ones are not there.</summary>
    public static SharedMaps Plain { get; } = new(
        Ground: Pixel(128, 128, 128, 0), Ripples: Pixel(128, 128, 128, 0), Clouds: Pixel(0, 0, 0, 0),
        Climate: Pixel(0, 0, 0, 0), Streets: Pixel(0, 0, 0, 0));

    /// <summary>Slow the first time. Call it from a worker.</summary>
    public static SharedMaps Load(string folder) => new(
        Keep(folder, "Ground", GroundTile.Paint),
        Keep(folder, "Ripples", RippleTile.Paint),
        Keep(folder, "Clouds", CloudMap.Paint),
        Keep(folder, "Climate", ClimateMap.Paint),
        Keep(folder, "Streets", StreetMap.Paint));

    private static Texture Pixel(params byte[] parts) => new(1, 1, parts);

    private static Texture Keep(string folder, string name, Func<Texture> paint)
    {
        var path = Path.Combine(folder, $"Globe_{name}_{Version}.png");
        if (TextureFile.Read(path) is { } kept) return kept;
        var texture = paint();
        _ = Task.Run(() => TextureFile.Write(path, texture)); // nobody waits for the next start
        return texture;
    }
}
