namespace Oravine.Model;

/// <summary>
/// Turns kilometres into the share of a world's height range that sea and lava levels are told in. It is steady
/// round the shore, so that all shores look alike, and stretched towards both ends, so that no part of it stays empty.
/// </summary>
public readonly record struct HeightScale(float LowestKm, float ShoreKm, float HighestKm, float ShoreShare)
{
    private const float ShareOfKmAtShore = 0.05f;

    public static readonly HeightScale Mars = new(-8.2f, -2.32f, 21.2f, 0.2f);

    public float Share(float km) => km < ShoreKm
        ? ShoreShare * (1 - Bend((ShoreKm - km) / (ShoreKm - LowestKm), ShoreShare / (ShoreKm - LowestKm)))
        : ShoreShare + (1 - ShoreShare) * Bend((km - ShoreKm) / (HighestKm - ShoreKm), (1 - ShoreShare) / (HighestKm - ShoreKm));

    private static float Bend(float way, float evenSharePerKm)
    {
        var straight = MathF.Min(1, ShareOfKmAtShore / evenSharePerKm);
        way = Math.Clamp(way, 0, 1);
        return way * (straight + (1 - straight) * way);
    }

    /// <summary>A scale on which a sea at <paramref name="shoreShare"/> covers the given part of the globe.</summary>
    public static HeightScale Fit(float[] km, int width, float shoreShare, float flooded, float reach = 1.6f)
    {
        const int Slots = 4096;
        var (lowest, highest) = (km.Min(), km.Max());
        var slotsPerKm = (Slots - 1) / MathF.Max(highest - lowest, 0.001f);
        var areas = new double[Slots];
        for (var row = 0; row < width / 2; row++)
        {
            var area = Math.Sin((row + 0.5) * 2 * Math.PI / width);
            for (var i = row * width; i < (row + 1) * width; i += 4) areas[(int)((km[i] - lowest) * slotsPerKm)] += area;
        }

        // The few deepest and highest points would squeeze all others together.
        var shore = At(flooded);
        return new HeightScale(shore - 1.35f * (shore - At(0.005)), shore, shore + reach * (At(0.995) - shore), shoreShare);

        float At(double part)
        {
            var rest = areas.Sum() * part;
            var slot = 0;
            while (slot < Slots - 1 && (rest -= areas[slot]) > 0) slot++;
            return lowest + slot / slotsPerKm;
        }
    }
}
