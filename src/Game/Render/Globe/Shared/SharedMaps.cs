using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Maps that all worlds share. They never change, so they come with the program.</summary>
/// <param name="Worn">Only some worlds need it: whoever asks first waits until it is read.</param>
/// <param name="Weather">As <see cref="CloudMap"/> in its first two channels, as <see cref="ClimateMap"/> in the others.</param>
public sealed record SharedMaps(Texture Ground, Lazy<Texture> Worn, Texture Ripples, Texture Weather, Lamps Streets)
{
    // Raise it when a painter changes, and add the files that the next start paints.
    private const int Version = 4;

    /// <summary>No tile, no clouds, no ice: for as long as the real ones are not there.</summary>
    public static SharedMaps Plain { get; } = new(
        Ground: Pixel(128, 128, 128, 0), Worn: new(() => Pixel(128, 128, 128, 0)), Ripples: Pixel(128, 128, 128, 0), Weather: Pixel(0, 0, 0, 0),
        Streets: new Lamps(1, 1, [0]));

    /// <summary>The fine ground that suits a world. On small globes nobody sees a difference, so they share one.</summary>
    public Texture TileOf(WorldTextures world) => world is { IsWorn: true, IsPreview: false } ? Worn.Value : Ground;

    /// <summary>Call it from a worker.</summary>
    public static SharedMaps Load(Assets assets)
    {
        var folder = Path.Combine(assets.Folder, "globe");
        var ground = Task.Run(() => Drawn(folder, "Ground", () => GroundTile.Paint(isWorn: false)));
        var climate = Task.Run(() => Keep(folder, "Climate", ClimateMap.Paint));
        var weather = Task.Run(() => Together(Keep(folder, "Clouds", CloudMap.Paint), climate.Result));
        var streets = Task.Run(() => Lamps.Of(Keep(folder, "Streets", StreetMap.Paint)));
        var worn = Later(folder, "Worn", () => GroundTile.Paint(isWorn: true));
        return new(ground.Result, worn, Drawn(folder, "Ripples", RippleTile.Paint), weather.Result, streets.Result);
    }

    private static Texture Pixel(params byte[] parts) => new(1, 1, parts);

    /// <summary>Apart from the others: what it holds on to stays as long as nobody has asked for it.</summary>
    private static Lazy<Texture> Later(string folder, string name, Func<Texture> paint) => new(() => Drawn(folder, name, paint));

    private static Texture Drawn(string folder, string name, Func<Texture> paint) => Drawn(Keep(folder, name, paint));

    private static Texture Drawn(Texture texture)
    {
        texture.IsOnlyDrawn = true;
        return texture.MakeSmallerCopies();
    }

    /// <summary>Each of them has two channels: on the card one picture is half as large as two.</summary>
    private static Texture Together(Texture clouds, Texture climate)
    {
        for (var i = 0; i < clouds.Pixels.Length; i += 4) climate.Pixels.AsSpan(i, 2).CopyTo(clouds.Pixels.AsSpan(i + 2));
        Leftovers.Add(climate.Pixels.Length);
        return Drawn(clouds);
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
