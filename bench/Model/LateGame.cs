/*
 * Builds a game in an advanced state for the benchmarks, by filling an LMGame directly instead of
 * playing it. On creates the game and hands it to Settle, which sets the faction and the climate
 * and then adds cities, outposts, villages and satellites. Shape can be called again later to put
 * the climate back. Enliven is a separate step, taken after On by callers that want species.
 */
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>A world that has been played for long: 20 cities with 12 facilities each, 15 outposts, 15 villages and all satellites.</summary>
internal static class LateGame
{
    private const int Cities = 20, Facilities = 12, Outposts = 15, Mines = 6, Villages = 15;

    /// <summary>
    /// The seed of Chance is fixed, so that runs draw the same random numbers.
    /// </summary>
    public static LMGame On(ManualClock clock) => On("Mars", new Surroundings
    {
        Clock = clock, Chance = new Chance(1), Settings = new MemorySettings(), Account = new LMData(), Fleet = new FleetDataSaveLoad(),
    });

    public static LMGame On(string world, Surroundings surroundings)
    {
        var game = new LMGame(surroundings, world);
        Settle(game);
        return game;
    }

    private static void Settle(LMGame game)
    {
        // Shape comes after the planet's own setup, so that its values for air, heat, sea and life
        // are the ones that stand.
        game.SetupPlanetSpecifics();
        game.SetFaction(LMFaction.Gaians);
        Shape(game);

        for (var i = 0; i < Cities; i++) Found(game, i);
        for (var i = 0; i < Outposts; i++) game.Outposts.Add(Outpost(i));
        for (var i = 0; i < Villages; i++) Inhabit(game, i);
        foreach (var satellite in SatelliteRules.All) game.Orbit.FinishConstruction(game, satellite.Type);
        // Needs the cities, so it can't come before the loop that founds them.
        game.Orbit.ElevatorBase = game.Cities[0].SiteID;
    }

    /// <summary>A mild world, on which no city drowns.</summary>
    public static void Shape(LMGame game)
    {
        (game.AirPressure, game.BaseHeat, game.OxygenContent) = (100_000, 282_400, 210_000);
        (game.BaseSeaLevel, game.Biomass) = (700_000, 400_000);
    }

    /// <summary>Fills the world with 490 species, and holds its climate: nothing would live long enough to be measured.</summary>
    public static void Enliven(LMGame game)
    {
        // The size changes first, and the sea level is then asked for anew. The present climate
        // becomes the native one before the species are set up.
        game.PlanetSize = LMPlanetSize.Huge;
        (game.BaseHeatNative, game.AirPressureNative) = (game.Heat(), game.AirPressure);
        (game.OxygenContentNative, game.BaseSeaLevelNative) = (game.OxygenContent, game.SeaLevel(forceRefresh: true));
        LMBiosphere.Begin(game);
        game.Biosphere.SetupRandomBiosphereOnWorld(game);

        // Each entry is the negative of the growth at this moment, so that the two cancel out: a
        // growth of 12 is met by −12. All four are read before the effect is added, and after the
        // species are there; whatever changes the growth later is not balanced.
        var balance = new LMDictionary();
        balance.Add("heat", StoredText.Of(-game.DirectGrowth(LMFacilityZone.Heat)));
        balance.Add("pressure", StoredText.Of(-game.DirectGrowth(LMFacilityZone.Pressure)));
        balance.Add("oxygen", StoredText.Of(-game.DirectGrowth(LMFacilityZone.Oxygen)));
        balance.Add("water", StoredText.Of(-game.DirectGrowth(LMFacilityZone.Water)));
        game.Effects.AddEntryWithEffects(game, "Balance", balance);
    }

    private static void Found(LMGame game, int number)
    {
        var city = new LMCity { SiteID = $"city {number}", Name = $"City {number}", Elevation = 0.9, Population = 1_000_000 };
        game.Cities.Add(city);
        for (var i = 0; i < Facilities; i++)
        {
            // Runs through the types from 1 to Count − 1 and leaves out 0, going on from city to
            // city. If Count were 21, facility 8 of city 1 would get (12 + 8) % 20 + 1 = 1, the
            // first type again.
            var type = (LMFacilityType)((number * Facilities + i) % ((int)LMFacilityType.Count - 1) + 1);
            city.Facilities.Add(LMFacility.FacilityOfTypeAndLevelInCity(game, type, level: 3, city));
        }
    }

    private static LMOutpost Outpost(int number)
    {
        var outpost = new LMOutpost { SiteID = $"outpost {number}", Elevation = 0.9 };
        for (var i = 0; i < Mines; i++)
        {
            // The resources follow one another from 0 and start again at Count, so the number
            // stays in range however many mines there are.
            outpost.Modules.Add(new LMMine
            {
                OutpostID = outpost.SiteID, Elevation = 0.9, Level = 3, ResourceScarcity = 0.5, ResourceQuantity = 1e12,
                ResourceID = (LMMineResource)(i % (int)LMMineResource.Count),
            });
        }

        return outpost;
    }

    /// <summary>With a treaty and a mission under way, and under a dome, so that it stays.</summary>
    private static void Inhabit(LMGame game, int number)
    {
        // The first coordinate spreads the villages from 0 to 0.05 × 14 = 0.7, so no two share a
        // place.
        var village = new LMVillage(game, $"Village {number}", 0.05 * number, 0.5)
        {
            SiteID = $"village {number}", Elevation = 0.9, Population = 100_000, HasBeenContacted = true, HasTradeTreaty = true, HasDome = true,
        };
        game.Natives.Villages.Add(village);
        village.CurrentMission = new LMNativeMission { VillageID = village.SiteID, Title = "Reconnaissance" };
        // The largest int puts the end of the mission far off, and the action at its end does
        // nothing.
        village.CurrentMission.MissionTimer = new(int.MaxValue, () => { }, inputRepeats: false);
        village.CurrentMission.MissionTimer.StartCountdown();
    }

    /// <summary>
    /// Holds the index in memory only. WriteIndex does nothing, so a changed setting adds no file
    /// access to a measurement.
    /// </summary>
    private sealed class MemorySettings : SettingsStore
    {
        protected override ArchiveIndex Index { get; } = new();

        protected override void WriteIndex() { }
    }
}
