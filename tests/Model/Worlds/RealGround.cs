/*
 * Gives tests a ground with real heights, a store for resource maps and a clock that moves only by
 * hand. The object enters itself as the ground of the Surroundings it builds, so a game begun with
 * them asks it for elevations.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>The heights that the game's globe shows, and surroundings for a game that stands on them.</summary>
internal sealed class RealGround : IGround, IResourceMaps
{
    private readonly HeightMap heights;
    private readonly ManualClock clock = new();
    private readonly Dictionary<string, float[]> resources = [];

    public RealGround(HeightMap heights)
    {
        this.heights = heights;
        Surroundings = new Surroundings
        {
            Clock = clock, Chance = new Chance(1), Settings = new TestWorld.MemorySettings(), Account = new LMData(),
            Fleet = new FleetDataSaveLoad(), Ground = this,
        };
    }

    public Surroundings Surroundings { get; }

    public float ElevationAt(LMGame game, double x, double y) => heights.ElevationAt(x, y);
    public void LavaChanged(LMGame game) { }

    /// <summary>
    /// A map that was never written comes back as null. Written arrays are kept in memory as they
    /// are, not copied.
    /// </summary>
    float[]? IResourceMaps.Read(string fileName) => resources.GetValueOrDefault(fileName);
    void IResourceMaps.Write(string fileName, float[] richness) => resources[fileName] = richness;

    public void Leave(LMGame game, int hours)
    {
        // The clock has to move first, since the game then catches up on the time gone by since
        // its last increment.
        clock.Advance(TimeSpan.FromHours(hours));
        game.IncrementResourcesFromLast();
    }
}
