using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A living world that nobody but its natives has touched, with hills, valleys and a sea.</summary>
internal sealed class MadeUpWorld : IGround
{
    private const int Rows = 64;

    private readonly float[] heights;

    public MadeUpWorld(int seed)
    {
        var chance = new Chance(seed);
        heights = Noise.WrappedPerlinMapOfSizeAndContrast(chance, 2 * Rows, Rows, 1);
        Game = new LMGame(new Surroundings
        {
            Clock = Clock, Chance = chance, Settings = new TestWorld.MemorySettings(), Account = new LMData(), Fleet = new FleetDataSaveLoad(),
            Ground = this,
        }, $"World {seed}") { PlanetSize = (LMPlanetSize)chance.TRRandBetween(1, 5) };

        Game.ElevationRange = (int)Game.PlanetSize * chance.TRRandBetween(500_000, 2_000_000);
        Game.IdealSeaLevel = Game.ElevationRange * (chance.TRRandBetween(30, 70) / 100f);
        Game.BaseHeat = chance.TRRandBetween(220_000, 355_000);
        Game.AirPressure = chance.TRRandPercent(50) ? chance.TRRandBetween(20_000, 80_000) : chance.TRRandBetween(120_000, 180_000);
        Game.OxygenContent = chance.TRRandPercent(50) ? chance.TRRandBetween(100_000, 180_000) : chance.TRRandBetween(240_000, 320_000);
        Game.BaseSeaLevel = chance.TRRandBetween(0.3f * Game.IdealSeaLevel, 1.5 * Game.IdealSeaLevel) / Game.SeaLevelHeatModifier();
        Game.Biomass = LMConstants.LMGameMaximumBiomass((int)Game.PlanetSize);

        Game.SetupPlanetSpecifics();
        Game.SetFaction(LMFaction.Gaians);
        Game.Natives.PopulateNatives(Game, shouldAddVillages: true);
    }

    public ManualClock Clock { get; } = new();
    public LMGame Game { get; }

    public float ElevationAt(LMGame game, double x, double y) =>
        heights[Math.Clamp((int)(y * Rows), 0, Rows - 1) * 2 * Rows + Math.Clamp((int)(x * 2 * Rows), 0, 2 * Rows - 1)];

    public void LavaChanged(LMGame game) { }

    /// <summary>In steps of an hour, as an absence passes.</summary>
    public void Leave(int days)
    {
        const int hour = 1800;
        for (var left = days * 24; left > 0; left--)
        {
            Clock.Advance(TimeSpan.FromHours(1));
            Game.IncrementResources(hour, hour);
        }
    }

    /// <summary>What most factions wish for.</summary>
    public void MakeIdeal()
    {
        (Game.AirPressure, Game.OxygenContent) = (100_000, 210_000);
        Game.BaseHeat = 287_000 - Game.NaturalHeatFromPressure();
        Game.BaseSeaLevel = Game.IdealSeaLevel / Game.SeaLevelHeatModifier();
    }
}
