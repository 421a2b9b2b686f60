using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Waves of the sea, seen from orbit: slopes east and north, and how calm the water lies.</summary>
internal static class RippleTile
{
    private const int Size = 512;

    public static Texture Paint()
    {
        var height = FlatNoise.Tile(Size, 16, 5, 0.55f, 11);
        var calm = FlatNoise.Tile(Size, 4, 5, 0.55f, 22);
        var texture = TexturePixels.Empty(Size, Size);
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                texture.Set(x, y,
                    0.5f + 1.3f * (At(height, x + 1, y) - At(height, x - 1, y)),
                    0.5f + 1.3f * (At(height, x, y + 1) - At(height, x, y - 1)),
                    0.5f + 0.35f * At(calm, x, y));
            }
        });
        return texture;
    }

    private static float At(float[] values, int x, int y) => values[(y & Size - 1) * Size + (x & Size - 1)];
}
