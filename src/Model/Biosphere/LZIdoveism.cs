namespace Oravine.Model;

/// <summary>How high a species stands in the food chain. Saved by number.</summary>
public enum LZIdoveismTier { Micro, Plant, Herbivore, Carnivore }

public enum LZIdoveismTerrainType { Sea, Land }

/// <summary>A designed or native species.</summary>
public sealed partial class LZIdoveism
{
    public LZIdoveismTier tier { get; set; }

    public LZIdoveismGeneType kingdom { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType phylum { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType attribute1 { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType attribute2 { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType attribute3 { get; set; } = LZIdoveismGeneType.Empty;

    public string name { get; set; } = "";

    /// <summary>A file time.</summary>
    public long createdTimestamp { get; set; }

    /// <summary>In percent: 0 is extinct, and more than 100 is possible.</summary>
    public double currentHealth { get; set; } = 100;

    /// <summary>What the colony does for the species, or against it: -1..1.</summary>
    public double conservation { get; set; }

    public LMBackgroundEffects effects { get; set; } = new();

    // In the units of the planet.
    public Tolerance heatTolerance { get; set; }
    public Tolerance pressureTolerance { get; set; }
    public Tolerance oxygenTolerance { get; set; }
    public Tolerance waterTolerance { get; set; }

    /// <summary>It was here before the colony, and suits the planet as it was.</summary>
    public bool isAlienOrganism { get; set; }

    public LZIdoveismTerrainType terrainType() =>
        kingdom < LZIdoveismGeneType.KingdomLandMicros ? LZIdoveismTerrainType.Sea : LZIdoveismTerrainType.Land;
}
