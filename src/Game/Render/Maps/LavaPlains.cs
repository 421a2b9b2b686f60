using Oravine.Model;

namespace Oravine.Game;

/// <summary>What lava leaves of the ground that it has covered: a rough plain of dark rock.</summary>
public static class LavaPlains
{
    /// <summary>Ground so little below the lava's level keeps something of its shape.</summary>
    private const float Shallows = 0.1f;

    private static readonly GroundColour Dark = new(25, 25, 25), Light = new(102, 102, 102);

    /// <param name="lavaRatio">Its level, as a share of the world's height range.</param>
    /// <param name="seed">Another one for each time that lava rises.</param>
    public static PlanetMaps Cool(PlanetMaps before, float lavaRatio, uint seed)
    {
        const float Rugged = 0.6f;
        var (width, height) = (before.Width, before.Height);
        var (colour, slopes, shares) = (before.Colour.ToArray(), before.Slopes.ToArray(), Shares(before));
        var old = shares.ToArray();
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var i = y * width + x;
                if (shares[i] >= lavaRatio && lavaRatio < 1) continue;
                var rough = Math.Clamp(0.5f + 0.55f * Grain.Sum(Sphere.Point((x + 0.5f) / width, (y + 0.5f) / height), 5, 6, 0.6f, seed), 0, 1);
                var kept = lavaRatio < 1 ? Math.Max(0, 1 - (lavaRatio - shares[i]) / Shallows) : 0;
                shares[i] = float.Lerp(rough * lavaRatio, shares[i], kept);
                Dark.Mix(Light, shares[i] / lavaRatio).Write(colour, i, Rugged);
            }
        });

        var plain = Relief.Paint(GeneratedHeights.FromShares(width, height, shares));
        for (var i = 0; i < shares.Length; i++)
            if (shares[i] != old[i]) plain.AsSpan(i * 4, 4).CopyTo(slopes.AsSpan(i * 4));
        return new PlanetMaps(width, height, colour, slopes);
    }

    /// <summary>The heights that a world's slopes carry along, finer than its grey picture's.</summary>
    public static float[] Shares(PlanetMaps maps)
    {
        var shares = new float[maps.Width * maps.Height];
        for (var i = 0; i < shares.Length; i++) shares[i] = (maps.Slopes[i * 4 + 2] * 256 + maps.Slopes[i * 4 + 3]) / 65280f;
        return shares;
    }
}
