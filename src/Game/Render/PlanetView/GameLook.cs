using Oravine.Model;

namespace Oravine.Game;

/// <summary>What the globe shows of a game.</summary>
public static class GameLook
{
    public static PlanetLevels LevelsOf(LMGame game) => new(
        WaterLevel: game.oceanTotalRatio(),
        BioLevel: game.biomassOpacity(),
        BioSpread: game.biomassSpread(),
        IceLevel: 1 - game.iceLevel(),
        CloudLevel: Math.Min(game.airPressureRatio(), 2),
        CloudColorLevel: game.oxygenRatio(),
        LavaLevel: game.lavaRatio(),
        ScienceLevel: game.scienceLevel());

    public static IReadOnlyList<SiteLight> LightsOf(LMGame game) =>
    [
        .. game.cities.Select(city => SiteLight.City(city.x, city.y, city.population)),
        .. game.outposts.Select(outpost => SiteLight.Outpost(outpost.x, outpost.y, outpost.modules.Count)),
    ];
}
