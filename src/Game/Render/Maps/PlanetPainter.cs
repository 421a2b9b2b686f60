using Oravine.Model;

namespace Oravine.Game;

/// <summary>Paints a world's maps from its ground. Takes a while: for workers.</summary>
public static class PlanetPainter
{
    public static PlanetMaps Paint(string world, int width = 2048)
    {
        var rule = GroundRules.Of(world) ?? GroundRules.All[0];
        return Paint(Ground.Shape(rule, width), Palette.Of(rule.Surface));
    }

    public static PlanetMaps Paint(Ground ground, Palette palette)
    {
        var (width, height) = (ground.Heights.Width, ground.Heights.Height);
        var maps = new PlanetMaps(width, height, new byte[width * height * 4], new byte[width * height * 4]);
        Parallel.For(0, height, y =>
        {
            Relief.Paint(ground.Heights, maps.Slopes, y);
            PaintColours(ground, palette, maps.Colour, y);
        });
        return maps;
    }

    private static void PaintColours(Ground ground, Palette palette, byte[] colours, int y)
    {
        var (width, km) = (ground.Heights.Width, ground.Heights.Km);
        var near = new Neighbours(ground.Heights, y, width * 3 / 2048f);
        for (var x = 0; x < width; x++)
        {
            var i = y * width + x;
            var hollow = km[i] - near.Mean(x);
            var colour = palette.At(ground.Tone[i] + Math.Clamp(0.12f * hollow, -0.08f, 0.03f))
                .Times(1 + Math.Clamp(0.11f * hollow, -0.14f, 0.05f))
                .Mix(palette.Ice, ground.White[i]);

            var pixel = colours.AsSpan(i * 4, 4);
            pixel[0] = Byte(colour.R);
            pixel[1] = Byte(colour.G);
            pixel[2] = Byte(colour.B);
            pixel[3] = Byte(ground.Rugged[i] * 255);
        }

        static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 255) + 0.5f);
    }
}
