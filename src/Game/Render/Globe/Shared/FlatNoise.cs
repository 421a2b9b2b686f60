using System.Numerics;

namespace Oravine.Game;

/// <summary>Noise on a square that continues at its opposite edge.</summary>
internal static class FlatNoise
{
    private static readonly Vector2 Turn = new(MathF.Cos(1.1f), MathF.Sin(1.1f));

    /// <summary>Paints size × size values; frequencies count waves across the square and double with each octave.</summary>
    public static float[] Tile(int size, float frequency, int octaves, float gain, uint seed)
    {
        var tile = new float[size * size];
        Parallel.For(0, size, y =>
        {
            for (var x = 0; x < size; x++)
            {
                var (u, v) = ((x + 0.5f) / size, (y + 0.5f) / size);
                // Four copies, one square apart. Dividing by the root keeps the contrast where they mix.
                float a = (1 - u) * (1 - v), b = u * (1 - v), c = (1 - u) * v, d = u * v;
                var sum = a * Sum(new(u, v)) + b * Sum(new(u - 1, v)) + c * Sum(new(u, v - 1)) + d * Sum(new(u - 1, v - 1));
                tile[y * size + x] = sum / MathF.Sqrt(a * a + b * b + c * c + d * d);
            }
        });
        return tile;

        float Sum(Vector2 point)
        {
            float sum = 0, strength = 1;
            point *= frequency;
            for (var i = 0; i < octaves; i++)
            {
                sum += strength * Grain.Octave(new(point, 0.5f), seed + (uint)i * 0x9E37u);
                point = 2 * new Vector2(point.X * Turn.X - point.Y * Turn.Y, point.X * Turn.Y + point.Y * Turn.X);
                strength *= gain;
            }
            return sum;
        }
    }
}
