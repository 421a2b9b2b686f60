using Oravine.Core;

namespace Oravine.Model;

/// <summary>A place on the map. Positions are fractions of the map, from its left and its top edge.</summary>
public partial class LMSite
{
    public LMSite() { }

    /// <summary>A new place, for the caller to put into its list. Without a name it gets one that nobody has heard before.</summary>
    public LMSite(LMGame game, string? inputName, double xPosition, double yPosition)
    {
        var chance = game.Surroundings.Chance;
        siteID = chance.StringOfLength(32);
        name = string.IsNullOrWhiteSpace(inputName) ? InventedName(chance) : inputName.Trim();
        (x, y) = (xPosition, yPosition);
        elevation = elevationForXPositionAndYPosition(x, y, game);
    }

    public string siteID { get; set; } = "";
    public string name { get; set; } = "";
    public double x { get; set; }
    public double y { get; set; }

    /// <summary>Of the planet's height range.</summary>
    public double elevation { get; set; }

    public LMBackgroundEffects effects { get; set; } = new();

    /// <summary>The ids of the sites it trades with.</summary>
    public List<string> tradeRoutes { get; set; } = [];

    /// <summary>Cities first. Moons and villages are not among them.</summary>
    public static List<LMSite> allSites(LMGame game) => [.. game.cities, .. game.outposts];

    /// <summary>In thousands of credits.</summary>
    public virtual double demolishPrice(LMGame game) => 0;

    /// <summary>How far it reaches over the map around it.</summary>
    public virtual double mapRadius(LMGame game) => 0;

    public virtual double mapLightCount(LMGame game) => 0;

    private static string InventedName(Chance chance)
    {
        var words = new WordGenerator("names", chance);
        string invented;
        do invented = words.name().capitalizedString();
        while (invented.ContainsProfanity());
        return invented;
    }
}
