namespace Oravine.Core;

/// <summary>Two-dimensional Perlin noise, and grey maps made of it, row by row with values in 0..1.</summary>
public static class Noise
{
    private const int FarthestOffset = 99999;

    /// <summary>Smooth hills of one unit's width between 0 and 1, and 0.5 at every whole point.</summary>
    public static double Perlin(double u, double v)
    {
        double column = Math.Floor(u), row = Math.Floor(v);
        int x = (int)column, y = (int)row;
        double right = u - column, up = v - row;

        double across = Eased(right), along = Eased(up);
        var below = Blend(Slope(x, y, right, up), Slope(x + 1, y, right - 1, up), across);
        var above = Blend(Slope(x, y + 1, right, up - 1), Slope(x + 1, y + 1, right - 1, up - 1), across);

        return Math.Clamp(0.5 + Math.Sqrt(0.5) * Blend(below, above, along), 0, 1);
    }

    /// <summary>Eight layers, each twice as fine and half as strong; the sum can leave 0..1.</summary>
    public static float LayeredPerlinValue(double x, double y, double xOffset, double yOffset)
    {
        var value = Perlin(x / 100 + xOffset, y / 100 + yOffset);
        for (var fineness = 2; fineness <= 128; fineness *= 2)
        {
            // A place of its own for each layer: layers that grow out of one point draw rays around it.
            double u = fineness * x / 100 + xOffset + 37.7 * fineness, v = fineness * y / 100 + yOffset + 11.3 * fineness;
            value += (2 * Perlin(u, v) - 1) / fineness;
        }

        return (float)value;
    }

    public static float[] PerlinMapOfSizeAndContrast(Chance chance, int width, int height, float contrast, bool addDetailing)
    {
        int xOffset = chance.TRRand(FarthestOffset), yOffset = chance.TRRand(FarthestOffset);

        return Map(width, height, contrast, (x, y) => addDetailing
            ? LayeredPerlinValue(x, y, xOffset, yOffset)
            : (float)Perlin((double)x / width * 7 + xOffset, (double)y / height * 7 + yOffset));
    }

    /// <summary>A map whose left and right edges meet.</summary>
    public static float[] WrappedPerlinMapOfSizeAndContrast(Chance chance, int width, int height, float contrast)
    {
        int xOffset1 = chance.TRRand(FarthestOffset), yOffset1 = chance.TRRand(FarthestOffset);
        int xOffset2 = chance.TRRand(FarthestOffset), yOffset2 = chance.TRRand(FarthestOffset);
        return WrappedPerlinMapOfSizeAndContrast(width, height, contrast, xOffset1, yOffset1, xOffset2, yOffset2);
    }

    public static float[] WrappedPerlinMapOfSizeAndContrast(
        int width, int height, float contrast, int xOffset1, int yOffset1, int xOffset2, int yOffset2)
    {
        var middle = width / 2f;

        // The first noise rules in the middle. The second rules at both edges, where it runs on from one to the other.
        return Map(width, height, contrast, (x, y) =>
        {
            var inner = LayeredPerlinValue(x, y, xOffset1, yOffset1);
            var outer = LayeredPerlinValue(x <= middle ? x : x - width, y, xOffset2, yOffset2);
            return (float)Blend(inner, outer, Math.Abs(x - middle) / middle);
        });
    }

    private static float[] Map(int width, int height, float contrast, Func<int, int, float> valueAt)
    {
        var map = new float[width * height];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
                map[y * width + x] = MathF.Pow(Math.Clamp(valueAt(x, y), 0, 1), contrast);
        });

        return map;
    }

    private static double Eased(double part) => part * part * part * (part * (part * 6 - 15) + 10);

    private static double Blend(double from, double to, double part) => from + (to - from) * part;

    /// <summary>The height, at this distance from a whole point, of the slope that leans there in one of eight directions.</summary>
    private static double Slope(int x, int y, double right, double up)
    {
        var bits = unchecked((uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u);
        bits = (bits ^ (bits >> 15)) * 0x2C1B3C6Du;
        bits ^= bits >> 13;

        const double diagonal = 0.70710678118654752;
        return (bits >> 8 & 7) switch
        {
            0 => right,
            1 => -right,
            2 => up,
            3 => -up,
            4 => (right + up) * diagonal,
            5 => (right - up) * diagonal,
            6 => (up - right) * diagonal,
            _ => -(right + up) * diagonal,
        };
    }
}
