using Oravine.Model;

namespace Oravine.Game;

/// <summary>Paints the maps of worlds from their ground. Takes a while: for workers.</summary>
public static class PlanetPainter
{
    // A little of it lies on every world that chance has made: on pure black no mountain could be seen.
    private static readonly GroundColour Dust = new(165, 150, 138);
    private const float DustCover = 0.16f;

    /// <summary>A named world, or one that chance has made: that one chooses its own width.</summary>
    public static PlanetMaps Paint(string world, int width = 2048) => UnpaintedWorld.Make(world, width).Paint(world);

    /// <summary>What a world looks like from afar.</summary>
    public static GroundColour MeanColour(string world)
    {
        if (GroundRules.Of(world) is { } rule) return GroundPalette.Of(rule.Surface).At(rule.Brightness);
        var (low, high) = GeneratedColours.Of(world);
        return low.Mix(high, 0.5f).Mix(Dust, DustCover);
    }

    public static byte[] Colours(Ground ground, Surface surface)
    {
        var palette = GroundPalette.Of(surface);
        var colours = new byte[ground.Tone.Length * 4];
        Parallel.For(0, ground.Heights.Height, y => PaintRow(ground, palette, colours, y));
        return colours;
    }

    /// <summary>For a world that chance has made: one colour on its lowest ground turns into another on its highest.</summary>
    public static byte[] Colours(HeightMap heights, string world)
    {
        const float Rugged = 0.65f;
        var (low, high) = GeneratedColours.Of(world);
        var colours = new byte[heights.Share.Length * 4];
        Parallel.For(0, heights.Height, y =>
        {
            for (var i = y * heights.Width; i < (y + 1) * heights.Width; i++) low.Mix(high, heights.Share[i]).Mix(Dust, DustCover).Write(colours, i, Rugged);
        });
        return colours;
    }

    private static void PaintRow(Ground ground, GroundPalette palette, byte[] colours, int y)
    {
        var (width, km) = (ground.Heights.Width, ground.Heights.Km);
        var near = new Neighbours(ground.Heights, y, width * 3 / 2048f);
        for (var x = 0; x < width; x++)
        {
            var i = y * width + x;
            var hollow = km[i] - near.Mean(x);
            palette.At(ground.Tone[i] + Math.Clamp(0.12f * hollow, -0.08f, 0.03f))
                .Times(1 + Math.Clamp(0.11f * hollow, -0.14f, 0.05f))
                .Mix(palette.Ice, ground.White[i])
                .Write(colours, i, ground.Rugged[i]);
        }
    }
}
