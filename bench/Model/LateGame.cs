using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>A world that has been played for long: 20 cities with 12 facilities each, 15 outposts and all satellites.</summary>
internal static class LateGame
{
    private const int Cities = 20, Facilities = 12, Outposts = 15, Mines = 6;

    public static LMGame On(ManualClock clock)
    {
        var game = new LMGame(new Surroundings
        {
            Clock = clock, Chance = new Chance(1), Settings = new MemorySettings(), Account = new LMData(), Fleet = new FleetDataSaveLoad(),
        }, "Mars");
        game.SetupPlanetSpecifics();
        game.setFaction(LMFaction.Gaians);
        Shape(game);

        for (var i = 0; i < Cities; i++) Found(game, i);
        for (var i = 0; i < Outposts; i++) game.outposts.Add(Outpost(i));
        foreach (var satellite in SatelliteRules.All) game.orbit.FinishConstruction(game, satellite.Type);
        game.orbit.elevatorBase = game.cities[0].siteID;
        return game;
    }

    /// <summary>A mild world, on which no city drowns.</summary>
    public static void Shape(LMGame game)
    {
        (game.airPressure, game.baseHeat, game.oxygenContent) = (100_000, 282_400, 210_000);
        (game.baseSeaLevel, game.biomass) = (700_000, 400_000);
    }

    private static void Found(LMGame game, int number)
    {
        var city = new LMCity { siteID = $"city {number}", name = $"City {number}", elevation = 0.9, population = 1_000_000 };
        game.cities.Add(city);
        for (var i = 0; i < Facilities; i++)
        {
            var type = (LMFacilityType)((number * Facilities + i) % ((int)LMFacilityType.Count - 1) + 1);
            city.facilities.Add(LMFacility.facilityOfTypeAndLevelInCity(game, type, level: 3, city));
        }
    }

    private static LMOutpost Outpost(int number)
    {
        var outpost = new LMOutpost { siteID = $"outpost {number}", elevation = 0.9 };
        for (var i = 0; i < Mines; i++)
        {
            outpost.modules.Add(new LMMine
            {
                outpostID = outpost.siteID, elevation = 0.9, level = 3, resourceScarcity = 0.5, resourceQuantity = 1e12,
                resourceID = (LMMineResource)(i % (int)LMMineResource.Count),
            });
        }

        return outpost;
    }

    private sealed class MemorySettings : SettingsStore
    {
        protected override ArchiveIndex Index { get; } = new();

        protected override void WriteIndex() { }
    }
}
