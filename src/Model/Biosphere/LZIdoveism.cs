using System.Text.Json.Serialization;

namespace Oravine.Model;

/// <summary>How high a species stands in the food chain. Saved by number.</summary>
public enum LZIdoveismTier { Micro, Plant, Herbivore, Carnivore }

public enum LZIdoveismTerrainType { Sea, Land }

/// <summary>A designed or native species.</summary>
public sealed partial class LZIdoveism
{
    private Genome? genome;

    public LZIdoveism() { }

    public LZIdoveism(
        LMGame game, string inputName, LZIdoveismTerrainType terrain, LZIdoveismTier tier, LZIdoveismGeneType phylum,
        params ReadOnlySpan<LZIdoveismGeneType> attributes)
    {
        Name = inputName;
        Tier = tier;
        Kingdom = GeneFamilies.KingdomFor(terrain, tier);
        Phylum = phylum;
        (Attribute1, Attribute2, Attribute3) = (attributes[0], attributes[1], attributes[2]);
        CreatedTimestamp = game.Surroundings.Clock.UtcNow.ToFileTimeUtc();
        UpdateTolerances(game);
    }

    public LZIdoveismTier Tier { get; set; }

    public LZIdoveismGeneType Kingdom { get; set; } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Phylum { get; set => field = Changed(value); } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Attribute1 { get; set => field = Changed(value); } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Attribute2 { get; set => field = Changed(value); } = LZIdoveismGeneType.Empty;
    public LZIdoveismGeneType Attribute3 { get; set => field = Changed(value); } = LZIdoveismGeneType.Empty;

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

    /// <summary>What the genes amount to.</summary>
    [JsonIgnore] public Genome Genome => genome ??= new Genome(Phylum, Attribute1, Attribute2, Attribute3);

    public LZIdoveismTerrainType TerrainType() =>
        Kingdom < LZIdoveismGeneType.KingdomLandMicros ? LZIdoveismTerrainType.Sea : LZIdoveismTerrainType.Land;

    /// <summary>The kingdom, the phylum and the three attributes.</summary>
    public LZIdoveismGeneType GeneAtIndex(int index) => index switch
    {
        0 => Kingdom,
        1 => Phylum,
        2 => Attribute1,
        3 => Attribute2,
        4 => Attribute3,
        _ => LZIdoveismGeneType.Empty,
    };

    /// <summary>Fifteen letters, three for each gene.</summary>
    public string FullGeneString() => string.Concat(Enumerable.Range(0, 5).Select(index => GeneStringForType(GeneAtIndex(index))));

    /// <summary>The gene's number in the four letters of life; dashes for a gene not chosen yet.</summary>
    public static string GeneStringForType(LZIdoveismGeneType gene)
    {
        ReadOnlySpan<char> letters = ['A', 'T', 'G', 'C'];
        var number = (int)gene;
        return gene is < 0 or >= LZIdoveismGeneType.Empty
            ? "---"
            : new string([letters[number / 16], letters[number / 4 % 4], letters[number % 4]]);
    }

    /// <summary>The same genes, whatever the order of the attributes.</summary>
    public bool HasGenesOf(LZIdoveism other) =>
        Kingdom == other.Kingdom && Phylum == other.Phylum && SortedAttributes().SequenceEqual(other.SortedAttributes());

    private LZIdoveismGeneType Changed(LZIdoveismGeneType gene)
    {
        genome = null;
        return gene;
    }

    private LZIdoveismGeneType[] SortedAttributes()
    {
        LZIdoveismGeneType[] attributes = [Attribute1, Attribute2, Attribute3];
        Array.Sort(attributes);
        return attributes;
    }
}
