using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Maps that all worlds share. They never change, so they are painted once and kept as files.</summary>
public sealed record SharedMaps(Texture Ground, Texture Ripples, Texture Clouds, Texture Climate, Texture Streets)
{
    // Raise it when a painter changes: files of older versions are then painted anew.
    private const int Version = 1;

    /// <summary>Slow the first time. Call it from a worker.</summary>
    public static SharedMaps Load(string folder) => new(
        Keep(folder, "Ground", GroundTile.Paint),
        Keep(folder, "Ripples", RippleTile.Paint),
        Keep(folder, "Clouds", CloudMap.Paint),
        Keep(folder, "Climate", ClimateMap.Paint),
        Keep(folder, "Streets", StreetMap.Paint));

    private static Texture Keep(string folder, string name, Func<Texture> paint)
    {
        var path = Path.Combine(folder, $"Globe_{name}_{Version}.png");
        if (TextureFile.Read(path) is { } kept) return kept;
        var texture = paint();
        TextureFile.Write(path, texture);
        return texture;
    }
}
