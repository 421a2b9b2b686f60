using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Where a place lies and how high, in the player's language.
public partial class LMSite
{
    private const double Metre = 100, Kilometre = 100_000;

    /// <summary>On one line, as the site's own screen shows it.</summary>
    public string Whereabouts(LMGame game) =>
        $"{StringForKey("%.0f°%@ %.0f°%@", Degrees(X, Y))}{LMLocalization.Language.Comma}{HeightText(HeightAboveSeaLevel(game))}";

    /// <summary>On two lines, for a place that isn't founded yet.</summary>
    public static string Whereabouts(LMGame game, double x, double y)
    {
        var height = ElevationForXPositionAndYPosition(x, y, game) * game.ElevationRange - game.SeaLevel();
        return StringForKey("Coordinates: %.0f°%@, %.0f°%@\nElevation: %@", [.. Degrees(x, y), HeightText(height)]);
    }

    private static string[] Degrees(double x, double y)
    {
        double latitude = 180 * y - 90, longitude = 360 * x - 180;
        return
        [
            NumberText.Of(Math.Abs(latitude)), StringForKey(latitude > 0 ? "S" : "N"),
            NumberText.Of(Math.Abs(longitude)), StringForKey(longitude < 0 ? "W" : "E"),
        ];
    }

    private static string HeightText(double centimetres) => centimetres switch
    {
        > Kilometre => StringForKey("%@ km above sea level", NumberText.Of(centimetres / Kilometre)),
        > Metre => StringForKey("%@ m above sea level", NumberText.Of(centimetres / Metre)),
        _ => StringForKey("%@ cm above sea level", NumberText.Of(centimetres)),
    };
}
