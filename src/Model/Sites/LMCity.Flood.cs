namespace Oravine.Model;

// A rising sea.
public partial class LMCity
{
    private const double NarrowHeightRange = 100_000;

    public bool isThreatened(LMGame game) => IsNearRisingSea(game, margin: 50_000, partOfNarrowRange: 20);

    public bool isEvacuating(LMGame game) => IsNearRisingSea(game, margin: 10_000, partOfNarrowRange: 10);

    /// <summary>People who leave per game month while the city is evacuated.</summary>
    public double evacuationGroupSize() => population * 0.01;

    private bool IsNearRisingSea(LMGame game, double margin, double partOfNarrowRange)
    {
        if (game.elevationRange < NarrowHeightRange) margin = game.elevationRange / partOfNarrowRange;
        return heightAboveSeaLevel(game) < margin && game.waterGrowthStatus() > 0;
    }
}
