using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Where plants like to grow (first channel), and where ice comes last (second channel).</summary>
internal static class ClimateMap
{
    private const int Width = 2048, Height = 1024;

    public static Texture Paint()
    {
        var texture = TexturePixels.Empty(Width, Height);
        Parallel.For(0, Height, y =>
        {
            var latitude = MathF.Abs((y + 0.5f) / Height * 180 - 90);
            var belts = 0.5f + 0.2f * Belt(latitude, 0, 180) + 0.16f * Belt(latitude, 48, 200) - 0.17f * Belt(latitude, 24, 80);
            var polar = 1 - Curve.Step(76, 84, latitude);
            for (var x = 0; x < Width; x++)
            {
                var ground = Sphere.Point((x + 0.5f) / Width, (y + 0.5f) / Height);
                var humidity = (belts + 0.46f * Grain.Sum(ground, 3.5f, 7, 0.58f, 51)) * polar;
                var ice = MathF.Max(0.05f, latitude / 90 + 0.09f * Grain.Sum(ground, 6, 7, 0.62f, 52));
                texture.Set(x, y, humidity, ice, 0);
            }
        });
        return texture;
    }

    private static float Belt(float latitude, float middle, float width) =>
        MathF.Exp(-(latitude - middle) * (latitude - middle) / width);
}
