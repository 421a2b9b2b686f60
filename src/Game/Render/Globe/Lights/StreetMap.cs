using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The lamps of a planet built over from pole to pole. City lights show the parts where somebody lives.</summary>
internal static class StreetMap
{
    private const int Width = 2048, Height = 1024;
    private const float Haze = 0.1f;
    private const int Lamps = 45_000;

    public static Texture Paint()
    {
        var light = new float[Width * Height];
        Array.Fill(light, Haze);
        var chance = new Random(3);
        for (var i = 0; i < Lamps; i++)
        {
            // Even over the sphere, not over the map: lamps stand as close in the north as at the equator.
            var y = MathF.Asin(2 * chance.NextSingle() - 1) / MathF.PI + 0.5f;
            Lamp(light, chance.NextSingle() * Width, y * Height, 0.25f + 0.75f * MathF.Pow(chance.NextSingle(), 2));
        }

        var texture = TexturePixels.Empty(Width, Height);
        for (var y = 0; y < Height; y++)
        for (var x = 0; x < Width; x++)
        {
            var value = light[y * Width + x];
            texture.Set(x, y, value, value, value);
        }
        return texture;
    }

    private static void Lamp(float[] light, float x, float y, float strength)
    {
        const float radius = 1.7f;
        var stretch = 1 / MathF.Max(0.1f, MathF.Sin(MathF.PI * y / Height));
        for (var py = (int)(y - radius); py <= y + radius; py++)
        for (var px = (int)(x - radius * stretch); px <= x + radius * stretch; px++)
        {
            var distance = new Vector2((px - x) / stretch, py - y).Length() / radius;
            if (distance >= 1 || py is < 0 or >= Height) continue;
            ref var pixel = ref light[py * Width + (px + Width) % Width];
            pixel = MathF.Max(pixel, Haze + (1 - Haze) * strength * (1 - distance * distance));
        }
    }
}
