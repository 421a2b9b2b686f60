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
        SiteID = chance.StringOfLength(32);
        Name = string.IsNullOrWhiteSpace(inputName) ? InventedName(chance) : inputName.Trim();
        (X, Y) = (xPosition, yPosition);
        Elevation = ElevationForXPositionAndYPosition(X, Y, game);
    }

    public string SiteID { get; set; } = "";
    public string Name { get; set; } = "";
    public double X { get; set; }
    public double Y { get; set; }

    /// <summary>Of the planet's height range.</summary>
    public double Elevation { get; set; }

    public LMBackgroundEffects Effects { get; set; } = new();

    /// <summary>The ids of the sites it trades with.</summary>
    public List<string> TradeRoutes { get; set; } = [];

    /// <summary>Cities first. Moons and villages are not among them.</summary>
    public static List<LMSite> AllSites(LMGame game) => [.. game.Cities, .. game.Outposts];

    /// <summary>In thousands of credits.</summary>
    public virtual double DemolishPrice(LMGame game) => 0;

    /// <summary>Cities and outposts only.</summary>
    /// <param name="agreed">The most to be paid: a city's price grows with its people, every day, so that nobody could read and agree in time.</param>
    public Purchase Demolish(LMGame game, Price? agreed = null)
    {
        if (!IsStanding(game) || this is LMMoon) return Purchase.NotPossible;

        var price = Price.Credits(DemolishPrice(game));
        if (agreed is { } read && price.IsAbove(read)) price = read;
        var answer = price.Pay(game);
        if (answer != Purchase.Done) return answer;

        if (this is LMCity city) city.Remove(game);
        else ((LMOutpost)this).Remove(game);
        game.ReportDeal(this is LMCity ? "demolish_colony" : "demolish_outpost", item: null, price);
        game.SaveGame();
        return Purchase.Done;
    }

    /// <summary>Fate may strike a site while its screens are open.</summary>
    public bool IsStanding(LMGame game) => this switch
    {
        LMMoon moon => game.Orbit.Moons.Contains(moon),
        LMCity city => game.Cities.Contains(city),
        LMOutpost outpost => game.Outposts.Contains(outpost),
        LMVillage village => game.Natives.Villages.Contains(village),
        _ => false,
    };

    /// <summary>How far it reaches over the map around it.</summary>
    public virtual double MapRadius(LMGame game) => 0;

    public virtual double MapLightCount(LMGame game) => 0;

    internal static string InventedName(Chance chance)
    {
        var words = new WordGenerator("names", chance);
        return Profanity.Decent(() => words.Name().CapitalizedString());
    }
}
