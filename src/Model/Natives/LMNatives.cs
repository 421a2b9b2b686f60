namespace Oravine.Model;

/// <summary>The people who lived here before, if any.</summary>
public sealed partial class LMNatives
{
    /// <summary>Whether there is a species at all, even if none of its villages is left.</summary>
    public bool hasPopulated { get; set; }

    public NativeSpeciesType speciesType { get; set; }

    /// <summary>In the plural, as in "Marsians".</summary>
    public string speciesName { get; set; } = "";

    public string speciesScientificName { get; set; } = "";

    // In the units of the planet.
    public Tolerance heatTolerance { get; set; }
    public Tolerance pressureTolerance { get; set; }
    public Tolerance oxygenTolerance { get; set; }
    public Tolerance waterTolerance { get; set; }

    public List<LMVillage> villages { get; set; } = [];

    /// <summary>Destroyed or abandoned.</summary>
    public List<LMVillage> extinctVillages { get; set; } = [];

    // As the player found them.
    public int originalVillageCount { get; set; }
    public double originalNativePopulation { get; set; }

    public double totalPopulation() => villages.Sum(village => village.population);
}
