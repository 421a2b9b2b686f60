using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Fine ground for every world, repeated all over it: slopes east and north, tone, and the cracks of ice and lava.</summary>
internal static class GroundTile
{
    private const int Size = 1024;
    private const int Pits = 9000;

    /// <param name="isWorn">Rough all over, without craters.</param>
    public static Texture Paint(bool isWorn)
    {
        var height = isWorn ? FlatNoise.Tile(Size, 7, 7, 0.58f, 101) : FlatNoise.Tile(Size, 6, 8, 0.52f, 101);
        var tone = FlatNoise.Tile(Size, 8, 7, 0.70f, 202);
        var bend = (float[])tone.Clone();
        for (var i = 0; i < height.Length; i++) height[i] *= 0.42f;
        if (!isWorn) Dig(height, tone);

        var wide = new Cells(22, 303);
        var narrow = new Cells(58, 404);
        var texture = TexturePixels.Empty(Size, Size);
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var shift = 0.16f * bend[y * Size + x];
                var crack = MathF.Max(
                    wide.Crack((float)x / Size, (float)y / Size, shift),
                    0.55f * narrow.Crack((float)x / Size, (float)y / Size, shift));
                texture.Set(x, y,
                    0.5f + 6.5f * (At(height, x + 1, y) - At(height, x - 1, y)),
                    0.5f + 6.5f * (At(height, x, y + 1) - At(height, x, y - 1)),
                    0.5f + 0.28f * At(tone, x, y),
                    crack);
            }
        });
        return texture;
    }

    /// <summary>Craters too small for any map: many little ones, few large ones.</summary>
    private static void Dig(float[] height, float[] tone)
    {
        var chance = new Random(7);
        for (var i = 0; i < Pits; i++)
        {
            // The large ones first: later ones lie on them.
            var radius = 1.9f / MathF.Sqrt((float)i / Pits + 0.004f);
            var fresh = MathF.Pow(chance.NextSingle(), 1.6f);
            var depth = 0.017f * radius * (0.25f + 0.75f * fresh) / (1 + 0.02f * radius);
            var (cx, cy) = (chance.NextSingle() * Size, chance.NextSingle() * Size);
            var reach = (int)(2.2f * radius) + 1;
            for (var y = (int)cy - reach; y <= (int)cy + reach; y++)
            for (var x = (int)cx - reach; x <= (int)cx + reach; x++)
            {
                var r = MathF.Sqrt((x - cx) * (x - cx) + (y - cy) * (y - cy)) / radius;
                if (r > 2.2f) continue;
                var at = Index(x, y);
                height[at] += depth * (r < 1 ? -1 + 1.4f * r * r * r : 0.4f * Curve.Step(2.2f, 0.6f, r));
                tone[at] += fresh * (r < 0.8f ? -0.1f : 0.16f * Curve.Step(2.2f, 0.8f, r));
            }
        }
    }

    private static float At(float[] values, int x, int y) => values[Index(x, y)];

    private static int Index(int x, int y) => (y & Size - 1) * Size + (x & Size - 1);

    /// <summary>One random point in each cell of a grid; cracks run where two of them are equally near.</summary>
    private sealed class Cells(int across, uint seed)
    {
        public float Crack(float u, float v, float shift)
        {
            var (px, py) = (u * across + shift, v * across - shift);
            var (cx, cy) = ((int)MathF.Floor(px), (int)MathF.Floor(py));
            float nearest = 9, second = 9;
            for (var y = cy - 2; y <= cy + 2; y++)
            for (var x = cx - 2; x <= cx + 2; x++)
            {
                var h = Grain.Hash((uint)((x + across) % across * across + (y + across) % across) + seed * 7919);
                var (dx, dy) = (x + (h & 0xFFFF) / 65536f - px, y + (h >> 16) / 65536f - py);
                var distance = MathF.Sqrt(dx * dx + dy * dy);
                if (distance < nearest) (nearest, second) = (distance, nearest);
                else if (distance < second) second = distance;
            }
            return 1 - Curve.Step(0, 0.2f, second - nearest);
        }
    }
}
