using Oravine.Model;

namespace Oravine.Game;

/// <summary>Paints a world's maps from its ground. Takes a while: for workers.</summary>
public static class PlanetPainter
{
    private static readonly (float R, float G, float B)[] Ramp =
        [(50, 42, 41), (82, 60, 51), (124, 80, 59), (165, 105, 71), (196, 136, 94), (218, 170, 128)];

    public static PlanetMaps Paint(string world, int width = 2048)
    {
        var ground = Ground.Shape(GroundRules.Of(world) ?? GroundRules.All[0], width);
        var maps = new PlanetMaps(width, width / 2, new byte[width * width * 2], new byte[width * width * 2]);
        Parallel.For(0, maps.Height, y =>
        {
            for (var x = 0; x < width; x++) PaintPoint(ground, maps, x, y);
        });
        return maps;
    }

    private static void PaintPoint(Ground ground, PlanetMaps maps, int x, int y)
    {
        var (width, height, km) = (maps.Width, maps.Height, ground.Heights.Km);
        var i = y * width + x;
        var place = Math.Clamp(ground.Tone[i] * 5, 0, 4.999f);
        var (low, high, t) = (Ramp[(int)place], Ramp[(int)place + 1], place - (int)place);
        var white = Math.Clamp(ground.White[i], 0, 1);
        maps.Colour[i * 4] = Byte(low.R + (high.R - low.R) * t, 238);
        maps.Colour[i * 4 + 1] = Byte(low.G + (high.G - low.G) * t, 234);
        maps.Colour[i * 4 + 2] = Byte(low.B + (high.B - low.B) * t, 228);
        maps.Colour[i * 4 + 3] = (byte)((0.3f + 0.7f * ground.Rugged[i]) * 255);

        var latitude = (y + 0.5f) * MathF.PI / height - MathF.PI / 2;
        var row = y * width;
        var kmPerRow = 59.2f * 180 / height;
        var east = (km[row + (x + 1) % width] - km[row + (x + width - 1) % width]) / (2 * kmPerRow * MathF.Cos(latitude)) * 16;
        var north = (km[Math.Min(y + 1, height - 1) * width + x] - km[Math.Max(y - 1, 0) * width + x]) / (2 * kmPerRow) * 16;
        var press = 1 / (1 + 0.75f * MathF.Sqrt(east * east + north * north));
        (east, north) = (east * press, north * press);
        var length = MathF.Sqrt(east * east + north * north + 1);
        var share = ground.Heights.Share[i] * 255;
        maps.Slopes[i * 4] = (byte)(127.5f - 127.5f * east / length + 0.5f);
        maps.Slopes[i * 4 + 1] = (byte)(127.5f - 127.5f * north / length + 0.5f);
        maps.Slopes[i * 4 + 2] = (byte)share;
        maps.Slopes[i * 4 + 3] = (byte)((share - (int)share) * 256);

        byte Byte(float ground, float ice) => (byte)(ground + (ice - ground) * white + 0.5f);
    }
}
