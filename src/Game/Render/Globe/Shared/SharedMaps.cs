using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Maps that all worlds share. They never change, so they come with the program.</summary>
public sealed record SharedMaps(Texture Ground, Texture Worn, Texture Ripples, Texture Clouds, Texture Climate, Lamps Streets)
{
    // Raise it when a painter changes, and add the files that the next start paints.
    private const int Version = 3;

    /// <summary>No tile, no clouds, no ice: for as long as the real ones are not there.</summary>
    public static SharedMaps Plain { get; } = new(
        Ground: Pixel(128, 128, 128, 0), Worn: Pixel(128, 128, 128, 0), Ripples: Pixel(128, 128, 128, 0), Clouds: Pixel(0, 0, 0, 0),
        Climate: Pixel(0, 0, 0, 0), Streets: new Lamps(1, 1, [0]));

    /// <summary>The fine ground that suits a world.</summary>
    public Texture TileOf(WorldTextures world) => world.IsWorn ? Worn : Ground;

    /// <summary>Call it from a worker.</summary>
    public static SharedMaps Load(Assets assets)
    {
        var folder = Path.Combine(assets.Folder, "globe");
        var ground = Task.Run(() => Drawn(folder, "Ground", () => GroundTile.Paint(isWorn: false)));
        var worn = Task.Run(() => Drawn(folder, "Worn", () => GroundTile.Paint(isWorn: true)));
        var clouds = Task.Run(() => Drawn(folder, "Clouds", CloudMap.Paint));
        var climate = Task.Run(() => Drawn(folder, "Climate", ClimateMap.Paint));
        var streets = Task.Run(() => Lamps.Of(Keep(folder, "Streets", StreetMap.Paint)));
        return new(ground.Result, worn.Result, Drawn(folder, "Ripples", RippleTile.Paint), clouds.Result, climate.Result, streets.Result);
    }

    private static Texture Pixel(params byte[] parts) => new(1, 1, parts);

    private static Texture Drawn(string folder, string name, Func<Texture> paint)
    {
        var texture = Keep(folder, name, paint);
        texture.IsOnlyDrawn = true;
        return texture.MakeSmallerCopies();
    }

    private static Texture Keep(string folder, string name, Func<Texture> paint)
    {
        var path = Path.Combine(folder, $"Globe_{name}_{Version}.png");
        if (TextureFile.Read(path) is { } kept) return kept;
        var texture = paint();
        TextureFile.Write(path, texture);
        return texture;
    }
}
