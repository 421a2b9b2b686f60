using Oravine.Core;

namespace Oravine.Model;

/// <summary>The ground of a world that chance has made. Its name decides everything, so it can be made again at any time.</summary>
public static class GeneratedHeights
{
    /// <summary>How far the ground rises from its lowest to its highest point, for each column of the map it is drawn on.</summary>
    private const float KmTimesColumns = 7 * 2048;

    /// <summary>Only the first seven letters count.</summary>
    public static Chance ChanceOf(string world) => new((world.Length > 7 ? world[..7] : world).ConvertToSeed(9));

    public static HeightMap Make(string world)
    {
        var chance = ChanceOf(world);
        var height = 1 << chance.TRRandBetween(7, 10);
        var width = 2 * height;
        Log.Write($"RANDOM SEED: {ChanceOf(world).State}");
        Log.Write($"RANDOM SIZE: {height}");

        var map = new GreyMap(width, height, Noise.WrappedPerlinMapOfSizeAndContrast(chance, width, height, 1));
        var features = new GenerateCratersAndMountains(chance);
        features.CreateCraters(map);
        features.CreateMountainRange(map);
        SpreadAtPoles(map);
        return FromShares(width, height, map.Values);
    }

    /// <summary>
    /// A flat map's rows shrink to a point at the poles, and its hills to spikes: there each point takes the mean of
    /// its row over the width that a hill would need to stay round.
    /// </summary>
    private static void SpreadAtPoles(GreyMap map)
    {
        const double HillColumns = 16;
        var sums = new double[map.Width * 3 + 1];
        for (var y = 0; y < map.Height; y++)
        {
            var reach = (int)Math.Min(HillColumns * (1 / Math.Sin((y + 0.5) * Math.PI / map.Height) - 2), map.Width / 2);
            if (reach <= 0) continue;

            var row = map.Values.AsSpan(y * map.Width, map.Width);
            for (var i = 0; i < map.Width * 3; i++) sums[i + 1] = sums[i] + row[i % map.Width];
            for (var x = 0; x < map.Width; x++)
            {
                var middle = x + map.Width;
                row[x] = (float)((sums[middle + reach + 1] - sums[middle - reach]) / (2 * reach + 1));
            }
        }
    }

    /// <summary>Heights of which nothing but their shares is known.</summary>
    public static HeightMap FromShares(int width, int height, float[] shares) =>
        new(width, height, shares, Array.ConvertAll(shares, share => share * KmTimesColumns / width));
}
