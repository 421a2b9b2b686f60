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
        outpostID = inputOutpost.siteID;
        moduleID = game.Surroundings.Chance.StringOfLength(32);
        (x, y) = (xPosition, yPosition);
        established = game.Surroundings.Clock.UtcNow;
    }

    public string outpostID { get; set; } = "";
    public string moduleID { get; set; } = "";
    public int level { get; set; } = 1;
    public LMMineResource resourceID { get; set; }

    /// <summary>In kilograms.</summary>
    public double initialResourceQuantity { get; set; }
    public double resourceQuantity { get; set; }

    /// <summary>How rich the spot is, 0..1.</summary>
    public double resourceScarcity { get; set; }
    public bool isDepleted { get; set; }

    // Fractions of the outpost's own scanner map. The second counts upwards from its top edge and lies within -1..0.
    public double x { get; set; }
    public double y { get; set; }

    /// <summary>Of the planet's height range.</summary>
    public double elevation { get; set; }

    public long establishedTimestamp { get; set; }

    [JsonIgnore] public DateTime established
    {
        get => DateTime.FromFileTimeUtc(establishedTimestamp);
        set => establishedTimestamp = value.ToFileTimeUtc();
    }

    /// <summary>None once the outpost is lost.</summary>
    public LMOutpost? outpost(LMGame game) => game.outposts.Find(outpost => outpost.siteID == outpostID);

    /// <summary>The mines of an outpost are counted in Greek letters, after the last of them in pairs.</summary>
    public string name(LMGame game)
    {
        var number = outpost(game)?.modules.IndexOf(this) ?? -1;
        if (number < 0) return "";

        return number < Letters.Length ? Letter(number) : $"{Letter(number / Letters.Length - 1)} {Letter(number)}";

        static string Letter(int place) => LMLocalization.stringForKey(Letters[place % Letters.Length]);
    }

    /// <summary>Nothing stands between the two names.</summary>
    public string fullName(LMGame game) => outpost(game)?.name + name(game);

    public double heightAboveNadir(LMGame game) => elevation * game.elevationRange;
    public double heightAboveSeaLevel(LMGame game) => heightAboveNadir(game) - game.seaLevel();

    public static string nameForResource(LMMineResource resource) => LMLocalization.stringForKey(resource.Rule()?.Name);
    public static string lowercaseNameForResource(LMMineResource resource) => LMLocalization.stringForKey(resource.Rule()?.LowercaseName);
    public static string symbolForResource(LMMineResource resource) => LMLocalization.stringForKey(resource.Rule()?.Symbol);
    public static string tagForResource(LMMineResource resource) => LMLocalization.stringForKey(resource.Rule()?.Tag);
}
