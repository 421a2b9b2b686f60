using static Oravine.Core.LMConstants;

namespace Oravine.Model;

/// <summary>Whether a site may stand somewhere, and if not, why.</summary>
public enum SitePlacement { Allowed, UnderWater, TooClose, TooCloseToVillage, UnderLava }

// Where new cities and outposts may stand.
public partial class LMCity
{
    private const float CityRadius = 0.08f, OutpostRadius = 0.05f;

    /// <param name="isCity">Otherwise an outpost or a village.</param>
    public static SitePlacement CanFoundSiteAtCoordinatesXAndY(LMGame game, double xPos, double yPos, bool isCity)
    {
        var size = (float)LMPlanetSizeModifier((int)game.PlanetSize);
        var own = (isCity ? CityRadius : OutpostRadius) * size;
        if (game.Cities.Exists(city => Distance(city, xPos, yPos) < CityRadius * size)
            || game.Outposts.Exists(outpost => Distance(outpost, xPos, yPos) < own))
            return SitePlacement.TooClose;

        if (game.Natives.Villages.Exists(village => Math.Abs((float)(xPos - village.X)) < own && Math.Abs((float)(yPos - village.Y)) < own))
            return SitePlacement.TooCloseToVillage;

        var elevation = ElevationForXPositionAndYPosition(xPos, yPos, game);
        if (elevation < game.OceanTotalRatio()) return SitePlacement.UnderWater;
        return elevation < game.LavaRatio() ? SitePlacement.UnderLava : SitePlacement.Allowed;
    }

    /// <summary>In widths of the map, which goes round and is half as high as wide.</summary>
    private static float Distance(LMSite site, double xPos, double yPos)
    {
        var across = Math.Abs(xPos - site.X);
        return float.Hypot((float)Math.Min(across, Math.Abs(1 - across)), (float)(yPos - site.Y) / 2);
    }
}
