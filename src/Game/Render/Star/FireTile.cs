using Oravine.Engine;

namespace Oravine.Game;

/// <summary>What burns on every star, without a seam: grains, threads, and two slow waves that bend them.</summary>
public static class FireTile
{
    private const int Size = 512, GrainsAcross = 42;

    /// <summary>Takes a while: for workers.</summary>
    public static Texture Paint()
    {
        var (bendX, bendY) = (FlatNoise.Tile(Size, 6, 4, 0.55f, 1), FlatNoise.Tile(Size, 6, 4, 0.55f, 2));
        var (slowX, slowY) = (FlatNoise.Tile(Size, 4, 4, 0.5f, 3), FlatNoise.Tile(Size, 4, 4, 0.5f, 4));
        float[][] folds = [Fold(9, 10), Fold(18, 11), Fold(36, 12), Fold(72, 13)];

        var texture = TexturePixels.Empty(Size, Size);
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var i = y * Size + x;
                var (a, b) = (bendX[i], bendY[i]);
                var coarse = 0.42f * At(folds[0], x + 0.09f * Size * a, y + 0.09f * Size * b)
                    + 0.28f * At(folds[1], x + 0.09f * Size * a, y + 0.09f * Size * b);
                var fine = 0.2f * At(folds[2], x + 0.05f * Size * b, y - 0.05f * Size * a)
                    + 0.15f * At(folds[3], x + 0.05f * Size * b, y - 0.05f * Size * a);
                texture.Set(x, y,
                    Grain((float)x / Size * GrainsAcross + 0.6f * a, (float)y / Size * GrainsAcross + 0.6f * b),
                    1.15f * (coarse + fine), 0.5f + 0.55f * slowX[i], 0.5f + 0.55f * slowY[i]);
            }
        });
        Leftovers.Add(8 * bendX.Length * sizeof(float));
        return texture;
    }

    /// <summary>Bright lines where the noise changes its sign.</summary>
    private static float[] Fold(float frequency, uint seed)
    {
        var values = FlatNoise.Tile(Size, frequency, 1, 1, seed);
        for (var i = 0; i < values.Length; i++)
        {
            var near = MathF.Max(0, 1 - 2.6f * MathF.Abs(values[i]));
            values[i] = near * near;
        }

        return values;
    }

    private static float At(float[] values, float x, float y)
    {
        var (left, top) = (MathF.Floor(x), MathF.Floor(y));
        return float.Lerp(
            float.Lerp(Of(0, 0), Of(1, 0), x - left), float.Lerp(Of(0, 1), Of(1, 1), x - left), y - top);

        float Of(int dx, int dy) => values[((int)top + dy & Size - 1) * Size + ((int)left + dx & Size - 1)];
    }

    /// <summary>One random point in each cell of a grid; dark where two of them are equally near.</summary>
    private static float Grain(float px, float py)
    {
        var (cx, cy) = ((int)MathF.Floor(px), (int)MathF.Floor(py));
        float nearest = 9, second = 9, tone = 0;
        for (var y = cy - 1; y <= cy + 1; y++)
        for (var x = cx - 1; x <= cx + 1; x++)
        {
            var h = Game.Grain.Hash((uint)((y + GrainsAcross) % GrainsAcross * GrainsAcross + (x + GrainsAcross) % GrainsAcross) + 77);
            var (dx, dy) = (x + (h & 0xFFFF) / 65536f - px, y + (h >> 16) / 65536f - py);
            var distance = MathF.Sqrt(dx * dx + dy * dy);
            if (distance < nearest) (nearest, second, tone) = (distance, nearest, (h >> 8 & 255) / 255f);
            else if (distance < second) second = distance;
        }

        return MathF.Sqrt(MathF.Min(1, (second - nearest) / 0.55f)) * (0.8f + 0.2f * tone);
    }
}
