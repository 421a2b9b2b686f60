using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Numerics;

namespace Oravine.Game;

/// <summary>
/// What only a few worlds have: clouds in a shape of their own, and ground that shines by itself. Four bytes for each point, laid out like
/// <see cref="PlanetMaps"/>.
/// </summary>
/// <param name="Clouds">Thin clouds in the first channel, the closed deck in the second, as on the map that all others share. How orange they are in the third.</param>
/// <param name="Glow">How hot it is, in the first channel.</param>
public sealed record OwnMaps(byte[]? Clouds, byte[]? Glow)
{
    public const int Width = 1024, Height = 512;

    /// <param name="Cloud">Thin clouds and deck over a place on the globe.</param>
    private sealed record Painter(Func<Vector3, (float Thin, float Deck)>? Cloud = null, Func<Vector3, float>? Ember = null, float Orange = 0);

    private static readonly FrozenDictionary<string, Painter> Painters = new Dictionary<string, Painter>
    {
        ["Titan"] = new(Haze),
        ["Aja"] = new(Whirls, Orange: 0.8f),
        ["Ostara"] = new(Bands, Web),
        ["Ragnarok"] = new(Smoke, Clefts),
        ["Vaalbara"] = new(Ember: Vents),
        ["Dania"] = new(Ember: Fires),
    }.ToFrozenDictionary();

    private static readonly ConcurrentDictionary<string, WeakReference<OwnMaps>> Painted = [];

    /// <summary>None for most worlds. Takes a while at first: for workers.</summary>
    public static OwnMaps? Of(string world)
    {
        if (!Painters.TryGetValue(world, out var painter)) return null;
        if (Painted.TryGetValue(world, out var last) && last.TryGetTarget(out var known)) return known;

        var maps = new OwnMaps(
            painter.Cloud is { } cloud ? Paint(cloud, painter.Orange) : null,
            painter.Ember is { } ember ? Paint(ground => (ember(ground), 0), 0) : null);
        Painted[world] = new(maps);
        return maps;
    }

    /// <summary>Half as wide and high, and without what doesn't shine there.</summary>
    public OwnMaps ForPreview() => new(Clouds is null ? null : Halved(Clouds), Glow: null);

    private static byte[] Halved(byte[] pixels)
    {
        var half = new byte[pixels.Length / 4];
        for (var (i, at) = (0, 0); i < half.Length; i += 4, at = i / 4 / (Width / 2) * 2 * Width * 4 + i / 4 % (Width / 2) * 8)
            pixels.AsSpan(at, 4).CopyTo(half.AsSpan(i));
        return half;
    }

    private static byte[] Paint(Func<Vector3, (float First, float Second)> at, float third)
    {
        var pixels = new byte[Width * Height * 4];
        Parallel.For(0, Height, y =>
        {
            for (var x = 0; x < Width; x++)
            {
                var (first, second) = at(Sphere.Point((x + 0.5f) / Width, (y + 0.5f) / Height));
                var i = (y * Width + x) * 4;
                (pixels[i], pixels[i + 1], pixels[i + 2]) = (Byte(first), Byte(second), Byte(third));
            }
        });
        return pixels;

        static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
    }

    /// <summary>Smooth, with belts that one guesses rather than sees.</summary>
    private static (float, float) Haze(Vector3 ground)
    {
        var drift = Grain.Sum(Along(ground, 4), 1.6f, 3, 0.5f, 51);
        return (0.62f + 0.12f * drift, 0.86f + 0.035f * MathF.Sin(9 * ground.Y + 1.5f * drift) + 0.02f * drift);
    }

    /// <summary>Air that doesn't keep still.</summary>
    private static (float, float) Whirls(Vector3 ground)
    {
        var bend = new Vector3(Grain.Sum(ground, 1.7f, 3, 0.5f, 52), Grain.Sum(ground, 1.7f, 3, 0.5f, 53), Grain.Sum(ground, 1.7f, 3, 0.5f, 54));
        var air = Grain.Sum(Along(ground, 1.8f) + 1.1f * bend, 1.5f, 6, 0.5f, 55);
        return (0.5f + 0.5f * air, 0.83f + 0.2f * air);
    }

    /// <summary>Closed for ever, and oddly regular.</summary>
    private static (float, float) Bands(Vector3 ground)
    {
        var storm = Grain.Sum(Along(ground, 5), 2.2f, 5, 0.55f, 56);
        var band = MathF.Sin(17 * ground.Y + 2.2f * storm);
        return (0.6f + 0.2f * band, 0.82f + 0.1f * band + 0.09f * storm);
    }

    /// <summary>From a thousand chimneys.</summary>
    private static (float, float) Smoke(Vector3 ground)
    {
        var drift = 0.4f * Grain.Sum(ground, 2, 3, 0.5f, 57);
        var billows = MathF.Abs(Grain.Sum(ground + new Vector3(drift), 3.4f, 6, 0.58f, 58));
        return (0.4f + 0.8f * billows, 0.56f + 0.6f * billows);
    }

    /// <summary>Thin lines that meet in points. Nobody has seen them from below.</summary>
    private static float Web(Vector3 ground) => Crack(ground, 3.4f, 61, width: 0.1f) * (0.4f + 0.6f * Region(ground, 62));

    /// <summary>As long as continents.</summary>
    private static float Clefts(Vector3 ground) =>
        MathF.Max(Crack(ground, 1.5f, 63, width: 0.13f), 0.7f * Crack(ground, 4.1f, 64, width: 0.12f) * Region(ground, 65));

    /// <summary>Where a young crust is still open.</summary>
    private static float Vents(Vector3 ground) => Crack(ground, 4.6f, 66, width: 0.16f) * Curve.Step(0.5f, 0.8f, Region(ground, 67));

    /// <summary>Forests that burn, thickest round the place where the light came down.</summary>
    private static float Fires(Vector3 ground)
    {
        var near = MathF.Exp(-4 * (1 - Vector3.Dot(ground, Sphere.Direction(-89, 21))));
        var spots = Grain.Sum(ground, 26, 3, 0.6f, 68);
        return Curve.Step(0.62f - 0.5f * near, 0.95f - 0.4f * near, spots + 0.25f * Region(ground, 69));
    }

    private static float Crack(Vector3 ground, float frequency, uint seed, float width)
    {
        var bent = ground + new Vector3(0.09f * Grain.Sum(ground, 5, 4, 0.6f, seed + 100));
        return Curve.Step(width, 0, MathF.Abs(Grain.Sum(bent, frequency, 2, 0.4f, seed)));
    }

    private static float Region(Vector3 ground, uint seed) => Math.Clamp(0.5f + 0.9f * Grain.Sum(ground, 1.6f, 3, 0.5f, seed), 0, 1);

    /// <summary>Stretched along the winds.</summary>
    private static Vector3 Along(Vector3 ground, float stretch) => ground with { Y = ground.Y * stretch };
}
