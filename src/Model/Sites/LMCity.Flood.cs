namespace Oravine.Model;

// A rising sea.
public partial class LMCity
{
    private const double NarrowHeightRange = 100_000;

    public bool IsThreatened(LMGame game) => IsNearRisingSea(game, margin: 50_000, partOfNarrowRange: 20);

    public bool IsEvacuating(LMGame game) => IsNearRisingSea(game, margin: 10_000, partOfNarrowRange: 10);

    /// <summary>People who leave per game month while the city is evacuated.</summary>
    public double EvacuationGroupSize() => Population * 0.01;

    private bool IsNearRisingSea(LMGame game, double margin, double partOfNarrowRange)
    {
        if (game.ElevationRange < NarrowHeightRange) margin = game.ElevationRange / partOfNarrowRange;
        return HeightAboveSeaLevel(game) < margin && game.WaterGrowthStatus() > 0;
    }
}
