using Oravine.Model;

namespace Oravine.Game;

/// <summary>A world whose heights are known, while its colours are still to be painted.</summary>
public sealed record UnpaintedWorld(HeightMap Heights, Func<byte[]> Colours)
{
    /// <summary>A named world, or one that chance has made: that one chooses its own width.</summary>
    public static UnpaintedWorld Make(string world, int width = 2048)
    {
        if (GroundRules.Of(world) is { } rule)
        {
            var ground = Ground.Shape(rule, width);
            return new(ground.Heights, () => PlanetPainter.Colours(ground, rule.Surface));
        }

        var heights = GeneratedHeights.Make(world);
        return new(heights, () => PlanetPainter.Colours(heights, world));
    }

    public PlanetMaps Paint(string world) => PlanetMaps.Of(world, Heights.Width, Heights.Height, Colours(), Relief.Paint(Heights));
}
