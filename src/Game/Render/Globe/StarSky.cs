using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The night behind the planet: nearly black, with few faint stars.</summary>
public static class StarSky
{
    private static readonly Tint Night = new(2 / 255f, 3 / 255f, 6 / 255f);

    public static Texture Paint(int width, int height, int stars = 700, int seed = 1)
    {
        var sky = TexturePixels.Empty(width, height);
        for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++) sky.Set(x, y, Night.R, Night.G, Night.B);

        var chance = new Random(seed);
        for (var i = 0; i < stars; i++)
        {
            // Many are barely seen, a handful are clear; some lean to blue, some to orange.
            var light = 0.07f + 0.5f * MathF.Pow(chance.NextSingle(), 5);
            var warm = 0.18f * (chance.NextSingle() - 0.5f);
            var (x, y) = (chance.NextSingle() * (width - 2), chance.NextSingle() * (height - 2));
            Spot(sky, x, y, light * (1 + warm), light, light * (1 - warm));
        }
        return sky;
    }

    /// <summary>Shares a star between the four pixels it touches.</summary>
    private static void Spot(Texture sky, float x, float y, float red, float green, float blue)
    {
        var (left, low) = ((int)x, (int)y);
        for (var i = 0; i < 4; i++)
        {
            var (px, py) = (left + i % 2, low + i / 2);
            var share = (1 - MathF.Abs(x - px)) * (1 - MathF.Abs(y - py));
            sky.Set(px, py, Night.R + share * red, Night.G + share * green, Night.B + share * blue);
        }
    }
}
