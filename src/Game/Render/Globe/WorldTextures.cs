using Oravine.Engine;

namespace Oravine.Game;

/// <summary>One planet's own maps. What is not set shows nothing.</summary>
public sealed class WorldTextures(PlanetMaps maps) : IDisposable
{
    private static readonly Texture Dark = new(1, 1, [0, 0, 0, 255]);
    private static readonly Texture NoRoutes = new(1, 1, [255, 255, 255, 255]);

    private readonly Texture? glow = Of(maps.Own?.Glow);

    /// <summary>Level ground above all seas, of one colour.</summary>
    public static WorldTextures Plain(GroundColour colour, bool isPreview = false)
    {
        var pixel = new byte[4];
        colour.Write(pixel, 0, rugged: 0);
        return new WorldTextures(new PlanetMaps(1, 1, pixel, [128, 128, 255, 0])) { IsPreview = isPreview };
    }

    /// <summary>On a worker: the card then takes them without a pause.</summary>
    public static WorldTextures Ready(PlanetMaps maps, bool isPreview = false)
    {
        var world = new WorldTextures(maps) { IsPreview = isPreview };
        foreach (var texture in new[] { world.Ground, world.Relief, world.Clouds, world.Glow }) texture?.MakeSmallerCopies();
        return world;
    }

    /// <summary>Small, or seen for a moment only: nobody misses the fine ground that coarse maps lack.</summary>
    public bool IsPreview { get; init; }

    public bool IsWorn { get; } = maps.IsWorn;
    public float MountainFoot { get; } = maps.MountainFoot;
    public Texture Ground { get; } = new(maps.Width, maps.Height, maps.Colour) { IsOnlyDrawn = true };
    public Texture Relief { get; } = new(maps.Width, maps.Height, maps.Slopes) { IsOnlyDrawn = true };

    /// <summary>In place of those that all worlds share.</summary>
    public Texture? Clouds { get; } = Of(maps.Own?.Clouds);

    /// <summary>Where the ground shines by itself. Nobody would see it on a small globe.</summary>
    public Texture? Glow => IsPreview ? null : glow;

    public Texture Lights
    {
        get;
        set
        {
            if (field != Dark) field.Dispose();
            field = value;
        }
    } = Dark;

    /// <summary>Dark on routes, white elsewhere.</summary>
    public Texture Highways
    {
        get;
        set
        {
            if (field != NoRoutes) field.Dispose();
            field = value;
        }
    } = NoRoutes;

    public void Dispose()
    {
        Ground.Dispose();
        Relief.Dispose();
        Clouds?.Dispose();
        glow?.Dispose();
        Lights = Dark;
        Highways = NoRoutes;
    }

    private static Texture? Of(byte[]? pixels)
    {
        if (pixels is null) return null;
        var height = (int)Math.Sqrt(pixels.Length / 8);
        return new(2 * height, height, pixels) { IsOnlyDrawn = true };
    }
}
