using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Paints the night behind the planets: a faint blue haze and some hundred clear stars.</summary>
public static class NightSky
{
    private const int Stars = 1100;

    /// <summary>The haze is so soft that every eighth pixel of a row tells what lies between.</summary>
    private const int HazeStep = 8;

    private static readonly Vector3 Night = new Vector3(2, 3, 7) / 255;
    private static readonly Vector3 Haze = new Vector3(9, 13, 26) / 255;

    public static Texture Paint(int width, int height)
    {
        var sky = new Texture(width, height, new byte[width * height * 4], mipmaps: false) { IsSharp = true };
        Parallel.For(0, height, y => PaintHaze(sky, y));

        var chance = new Random(1);
        for (var i = 0; i < Stars; i++)
        {
            // Most are barely seen; some lean to blue, some to orange.
            var light = 0.1f + 0.75f * MathF.Pow(chance.NextSingle(), 7);
            var warm = 0.35f * (chance.NextSingle() - 0.55f);
            var place = new Vector2(chance.NextSingle() * width, chance.NextSingle() * height);
            var radius = (0.75f + 0.6f * light) * Math.Max(1, height / 720f);
            Shine(sky, place, radius, light * new Vector3(1 + warm, 1, 1 - warm));
        }

        return sky;
    }

    /// <summary>The grain hides the steps between so few shades.</summary>
    private static void PaintHaze(Texture sky, int y)
    {
        var grain = new Random(y);
        var (left, right) = (0f, ThicknessAt(0));
        for (var x = 0; x < sky.Width; x++)
        {
            if (x % HazeStep == 0) (left, right) = (right, ThicknessAt(x + HazeStep));
            var thickness = float.Lerp(left, right, x % HazeStep / (float)HazeStep);
            var shade = Night + Haze * (thickness * thickness) + new Vector3((grain.NextSingle() - 0.5f) / 255);
            sky.Set(x, y, shade.X, shade.Y, shade.Z);
        }

        float ThicknessAt(int x) =>
            Math.Clamp(0.32f + 0.75f * Grain.Sum(new Vector3(x, y, 0) * (1.4f / sky.Height), 1.3f, 4, 0.5f, 11), 0, 1);
    }

    private static void Shine(Texture sky, Vector2 place, float radius, Vector3 light)
    {
        var reach = (int)MathF.Ceiling(2 * radius);
        for (var y = Math.Max(0, (int)place.Y - reach); y <= Math.Min(sky.Height - 1, (int)place.Y + reach); y++)
        for (var x = Math.Max(0, (int)place.X - reach); x <= Math.Min(sky.Width - 1, (int)place.X + reach); x++)
        {
            var share = MathF.Exp(-Vector2.DistanceSquared(place, new(x, y)) / (radius * radius) * 1.6f);
            var at = sky.Pixels.AsSpan((y * sky.Width + x) * 4, 3);
            sky.Set(x, y, at[0] / 255f + share * light.X, at[1] / 255f + share * light.Y, at[2] / 255f + share * light.Z);
        }
    }
}
