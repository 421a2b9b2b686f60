namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>Points of the map at which the ground is measured.</summary>
    private const int GroundColumns = 64, GroundRows = 28;

    private (double Lava, double[] Heights)? ground;

    /// <summary>Whether the sea has left any land. Asked again and again.</summary>
    internal bool HasDryGround() =>
        SeaLevel() < ElevationRange / 2 // all worlds have land above half of their height
        || SeaLevel() <= GroundHeights()[^1];

    /// <summary>All over the planet, in centimetres, the lowest first. Kept until lava shapes the ground anew.</summary>
    private double[] GroundHeights()
    {
        if (ground is var (lava, known) && lava == HighestLavaPercentage) return known;

        var heights = new double[GroundColumns * GroundRows];
        for (var i = 0; i < heights.Length; i++)
        {
            var (x, y) = ((i % GroundColumns + 0.5) / GroundColumns, (i / GroundColumns + 0.5) / GroundRows);
            heights[i] = ElevationRange * Surroundings.Ground.ElevationAt(this, x, y);
        }

        Array.Sort(heights);
        ground = (HighestLavaPercentage, heights);
        return heights;
    }
}
