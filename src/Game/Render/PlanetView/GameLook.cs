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

    /// <summary>As its list of saved games remembers it.</summary>
    public static PlanetLevels LevelsOf(LMSavedGameSummary saved) => new(
        WaterLevel: saved.oceanLevel,
        BioLevel: saved.biosphereLevel,
        BioSpread: 1,
        IceLevel: 1 - saved.heatLevel,
        CloudLevel: Math.Min(saved.atmosphereLevel, 2),
        CloudColorLevel: saved.atmosphereColor,
        LavaLevel: saved.lavaLevel);

    public static IReadOnlyList<SiteLight> LightsOf(LMGame game) =>
    [
        .. game.cities.Select(city => SiteLight.City(city.x, city.y, Roughly(city.population))),
        .. game.outposts.Select(outpost => SiteLight.Outpost(outpost.x, outpost.y, outpost.modules.Count)),
        .. game.natives.villages.Select(village => SiteLight.Village(village.x, village.y, Roughly(village.population))),
    ];

    /// <summary>Nobody sees a few people more, and each change paints the lights anew.</summary>
    private static double Roughly(double people) => people < 1 ? 0 : Math.Pow(10, Math.Round(Math.Log10(people), 1));
}
