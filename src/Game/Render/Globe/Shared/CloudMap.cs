using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The weather of every world: thin clouds in the first channel, the closed deck in the second.</summary>
internal static class CloudMap
{
    private const int Width = 2048, Height = 1024;

    private static readonly Storm[] Storms = Brew();

    public static Texture Paint()
    {
        var texture = TexturePixels.Empty(Width, Height);
        Parallel.For(0, Height, y =>
        {
            for (var x = 0; x < Width; x++)
            {
                var (thin, deck) = Cloud(Sphere.Point((x + 0.5f) / Width, (y + 0.5f) / Height));
                texture.Set(x, y, thin, deck, 0);
            }
        });
        return texture;
    }

    private static (float Thin, float Deck) Cloud(Vector3 ground)
    {
        var latitude = MathF.Abs(MathF.Asin(Math.Clamp(ground.Y, -1, 1))) * Sphere.Degrees;
        var point = ground;
        float storm = 0;
        foreach (var s in Storms)
        {
            var distance = MathF.Acos(Math.Clamp(Vector3.Dot(ground, s.Centre), -1, 1)) / s.Radius;
            if (distance > 2.5f) continue;
            var near = MathF.Exp(-1.1f * distance * distance);
            point = Vector3.Transform(point, Quaternion.CreateFromAxisAngle(s.Centre, s.Twist * near));
            storm += near;
        }
        storm = MathF.Min(1, storm);

        point.Y *= 1.35f;
        var a = Grain.Sum(point, 2.4f, 5, 0.55f, 31);
        var b = Grain.Sum(point, 2.4f, 5, 0.55f, 32);
        var fine = Grain.Sum(point, 19, 6, 0.72f, 33);
        point += new Vector3(0.2f * a, 0.16f * b, 0.13f * (a - b));
        var puffs = Grain.Sum(point, 3, 5, 0.6f, 34);
        var streaks = Grain.Ridges(point, 6, 4, 0.58f, 35);
        var fronts = Grain.Sum(point, 1.7f, 3, 0.5f, 36);

        var v = 0.42f + 0.62f * puffs + (0.36f - 0.22f * storm) * (streaks - 0.33f) + 0.3f * fronts + 0.13f * storm
            + 0.13f * Belt(latitude, 0, 90) + 0.12f * Belt(latitude, 50, 220) - 0.13f * Belt(latitude, 24, 90);
        v += 0.5f * fine * Curve.Step(0.12f, 0.55f, v);
        var x = Math.Clamp((v - 0.36f) / 0.95f, 0, 1);
        return (x * (0.35f + 0.65f * Curve.Step(0, 0.9f, x)), 0.8f + 0.15f * puffs + 0.22f * (streaks - 0.3f) + 0.12f * fronts + 0.03f * fine);
    }

    private static float Belt(float latitude, float middle, float width) =>
        MathF.Exp(-(latitude - middle) * (latitude - middle) / width);

    private static Storm[] Brew()
    {
        var chance = new Random(5);
        return [.. Enumerable.Range(0, 16).Select(i =>
        {
            var side = i % 2 == 0 ? 1 : -1;
            var centre = Sphere.Direction(i * 22.5f + 8 * chance.NextSingle(), side * (33 + 30 * chance.NextSingle()));
            return new Storm(centre, (8 + 9 * chance.NextSingle()) / Sphere.Degrees, side * (1.1f + 1.3f * chance.NextSingle()));
        })];
    }

    private sealed record Storm(Vector3 Centre, float Radius, float Twist);
}
