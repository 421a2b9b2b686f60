using Oravine.Model;
using static Oravine.Core.LMConstants;

namespace Oravine.Game;

/// <summary>What the globe shows of a game.</summary>
public static class GameLook
{
    public static PlanetLevels LevelsOf(LMGame game) => new(
        WaterLevel: game.OceanTotalRatio(),
        BioLevel: game.BiomassOpacity(),
        BioSpread: game.BiomassSpread(),
        IceLevel: 1 - game.IceLevel(),
        CloudLevel: Math.Min(game.AirPressureRatio(), 2),
        CloudColorLevel: game.OxygenRatio(),
        LavaLevel: game.LavaRatio(),
        ScienceLevel: game.ScienceLevel());

    /// <summary>As its list of saved games remembers it.</summary>
    public static PlanetLevels LevelsOf(LMSavedGameSummary saved) => new(
        WaterLevel: saved.OceanLevel,
        BioLevel: saved.BiosphereLevel,
        BioSpread: saved.BioSpraed,
        IceLevel: 1 - saved.HeatLevel,
        CloudLevel: Math.Min(saved.AtmosphereLevel, 2),
        CloudColorLevel: saved.AtmosphereColor,
        LavaLevel: saved.LavaLevel);

    /// <summary>As every new game finds it.</summary>
    public static PlanetLevels LevelsOf(LMGeneratedWorld world)
    {
        var heat = world.BaseHeat + LMGame.NaturalHeatFromPressure(world.AirPressure);
        var water = world.BaseSeaLevel / world.ElevationRange;
        return new(
            WaterLevel: LMGame.SeaLevelHeatModifier(heat) * water,
            BioLevel: world.Biomass / LMGameMaximumBiomass((int)world.PlanetSize),
            BioSpread: (heat - LMToleranceFloraHeatMinimum) / (LMToleranceFloraHeatMaximum - LMToleranceFloraHeatMinimum) * 2,
            IceLevel: heat > 300_000 ? 1 : 1 - (1 - Math.Max(0, heat - 200_000) / 100_000) * water,
            CloudLevel: Math.Min(world.AirPressure / 100_000, 2),
            CloudColorLevel: world.OxygenContent / 1_000_000,
            LavaLevel: Math.Clamp((heat - 1_500_000) / 500_000, 0, 1));
    }

    public static IReadOnlyList<SiteLight> LightsOf(LMGame game) =>
    [
        .. game.Cities.Select(city => SiteLight.City(city.X, city.Y, Roughly(city.Population))),
        .. game.Outposts.Select(outpost => SiteLight.Outpost(outpost.X, outpost.Y, outpost.Modules.Count)),
        .. game.Natives.Villages.Select(village => SiteLight.Village(village.X, village.Y, Roughly(village.Population))),
    ];

    /// <summary>Each once, though both cities know of it.</summary>
    public static IReadOnlyList<TradeRoute> RoutesOf(LMGame game) =>
    [
        .. from one in game.Cities
           from other in game.Cities
           where string.CompareOrdinal(one.SiteID, other.SiteID) < 0 && one.TradeRoutes.Contains(other.SiteID)
           select new TradeRoute((one.X, one.Y), (other.X, other.Y)),
    ];

    /// <summary>Nobody sees a few people more, and each change paints the lights anew.</summary>
    private static double Roughly(double people) => people < 1 ? 0 : Math.Pow(10, Math.Floor(Math.Log10(people) * 10) / 10);
}
