namespace Oravine.Model;

/// <summary>A part of the planet's map, in fractions of the whole from its left and its top edge.</summary>
public readonly record struct MapArea(double Left, double Top, double Width, double Height);

// Heights are in centimetres, like the sea.
public partial class LMSite
{
    private const double SmallestReach = 40, ReachOfWholeMap = 1500;

    /// <summary>0..1 of the planet's height range, also where nothing stands.</summary>
    public static double ElevationForXPositionAndYPosition(double xPosition, double yPosition, LMGame game) =>
        game.Surroundings.Ground.ElevationAt(game, xPosition, yPosition);

    public double HeightAboveNadir(LMGame game) => Elevation * game.ElevationRange;

    /// <summary>Below 0 it is flooded.</summary>
    public double HeightAboveSeaLevel(LMGame game) => HeightAboveNadir(game) - game.SeaLevel();

    /// <summary>The surroundings that its own map shows: square on a map twice as wide as high, with the site in its middle.</summary>
    public MapArea ViewArea(LMGame game)
    {
        var reach = Math.Max(SmallestReach, (int)(MapRadius(game) * 0.125));
        var width = Math.Min(2 * reach / ReachOfWholeMap, 0.5);
        var height = 2 * width;
        return new MapArea(Math.Clamp(X - width / 2, 0, 1 - width), Math.Clamp(Y - height / 2, 0, 1 - height), width, height);
    }
}
