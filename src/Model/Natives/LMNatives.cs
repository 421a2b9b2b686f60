namespace Oravine.Model;

/// <summary>The people who lived here before, if any.</summary>
public sealed partial class LMNatives
{
    /// <summary>Whether there is a species at all, even if none of its villages is left.</summary>
    public bool HasPopulated { get; set; }

    public NativeSpeciesType SpeciesType { get; set; }

    /// <summary>In the plural, as in "Marsians".</summary>
    public string SpeciesName { get; set; } = "";

    public string SpeciesScientificName { get; set; } = "";

    // In the units of the planet.
    public Tolerance HeatTolerance { get; set; }
    public Tolerance PressureTolerance { get; set; }
    public Tolerance OxygenTolerance { get; set; }
    public Tolerance WaterTolerance { get; set; }

    public List<LMVillage> Villages { get; set; } = [];

    /// <summary>Destroyed or abandoned.</summary>
    public List<LMVillage> ExtinctVillages { get; set; } = [];

    // As the player found them.
    public int OriginalVillageCount { get; set; }
    public double OriginalNativePopulation { get; set; }
}
