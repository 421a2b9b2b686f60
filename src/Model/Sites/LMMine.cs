using System.Collections.Immutable;
using System.Text.Json.Serialization;
using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMMine
{
    private static readonly ImmutableArray<string> Letters =
    [
        "Alpha", "Beta", "Gamma", "Delta", "Epsilon", "Zeta", "Eta", "Theta", "Iota", "Kappa", "Lambda", "Mu",
        "Nu", "Ksi", "Omicron", "Pi", "Rho", "Sigma", "Tau", "Upsilon", "Phi", "Chi", "Psi", "Omega",
    ];

    public LMMine() { }

    /// <summary>Still without a resource; the outpost's list of mines is up to the caller.</summary>
    public LMMine(LMGame game, LMOutpost inputOutpost, double xPosition, double yPosition)
    {
        OutpostID = inputOutpost.SiteID;
        ModuleID = game.Surroundings.Chance.StringOfLength(32);
        (X, Y) = (xPosition, yPosition);
        Established = game.Surroundings.Clock.UtcNow;
    }

    public string OutpostID { get; set; } = "";
    public string ModuleID { get; set; } = "";
    public int Level { get; set; } = 1;
    public LMMineResource ResourceID { get; set; }

    /// <summary>In kilograms.</summary>
    public double InitialResourceQuantity { get; set; }
    public double ResourceQuantity { get; set; }

    /// <summary>How rich the spot is, 0..1.</summary>
    public double ResourceScarcity { get; set; }
    public bool IsDepleted { get; set; }

    // Fractions of the outpost's own scanner map. The second counts upwards from its top edge and lies within -1..0.
    public double X { get; set; }
    public double Y { get; set; }

    /// <summary>Of the planet's height range.</summary>
    public double Elevation { get; set; }

    public long EstablishedTimestamp { get; set; }

    [JsonIgnore] public DateTime Established
    {
        get => DateTime.FromFileTimeUtc(EstablishedTimestamp);
        set => EstablishedTimestamp = value.ToFileTimeUtc();
    }

    /// <summary>None once the outpost is lost.</summary>
    public LMOutpost? Outpost(LMGame game) => game.Outposts.Find(outpost => outpost.SiteID == OutpostID);

    /// <summary>The mines of an outpost are counted in Greek letters, after the last of them in pairs.</summary>
    public string Name(LMGame game)
    {
        var number = Outpost(game)?.Modules.IndexOf(this) ?? -1;
        if (number < 0) return "";

        return number < Letters.Length ? Letter(number) : $"{Letter(number / Letters.Length - 1)} {Letter(number)}";

        static string Letter(int place) => LMLocalization.StringForKey(Letters[place % Letters.Length]);
    }

    /// <summary>After its outpost's name.</summary>
    public string FullName(LMGame game) => $"{Outpost(game)?.Name} {Name(game)}";

    public double HeightAboveNadir(LMGame game) => Elevation * game.ElevationRange;
    public double HeightAboveSeaLevel(LMGame game) => HeightAboveNadir(game) - game.SeaLevel();

    public static string NameForResource(LMMineResource resource) => LMLocalization.StringForKey(resource.Rule()?.Name);
    public static string LowercaseNameForResource(LMMineResource resource) => LMLocalization.StringForKey(resource.Rule()?.LowercaseName);
    public static string SymbolForResource(LMMineResource resource) => LMLocalization.StringForKey(resource.Rule()?.Symbol);
    public static string TagForResource(LMMineResource resource) => LMLocalization.StringForKey(resource.Rule()?.Tag);
}
