namespace Oravine.Model;

/// <summary>How high a species stands in the food chain. Saved by number.</summary>
public enum LZIdoveismTier { Micro, Plant, Herbivore, Carnivore }

public enum LZIdoveismTerrainType { Sea, Land }

/// <summary>A designed or native species.</summary>
public sealed partial class LZIdoveism
{
    public LZIdoveismTier Tier { get; set; }

    public LZIdoveismGeneType Kingdom { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Phylum { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Attribute1 { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Attribute2 { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Attribute3 { get; set; } = LZIdoveismGeneType.Empty;

    public string Name { get; set; } = "";

    /// <summary>A file time.</summary>
    public long CreatedTimestamp { get; set; }

    /// <summary>In percent: 0 is extinct, and more than 100 is possible.</summary>
    public double CurrentHealth { get; set; } = 100;

    /// <summary>What the colony does for the species, or against it: -1..1.</summary>
    public double Conservation { get; set; }

    public LMBackgroundEffects Effects { get; set; } = new();

    // In the units of the planet.
    public Tolerance HeatTolerance { get; set; }
    public Tolerance PressureTolerance { get; set; }
    public Tolerance OxygenTolerance { get; set; }
    public Tolerance WaterTolerance { get; set; }

    /// <summary>It was here before the colony, and suits the planet as it was.</summary>
    public bool IsAlienOrganism { get; set; }

    public LZIdoveismTerrainType TerrainType() =>
        Kingdom < LZIdoveismGeneType.KingdomLandMicros ? LZIdoveismTerrainType.Sea : LZIdoveismTerrainType.Land;
}
