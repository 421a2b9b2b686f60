namespace Oravine.Model;

/// <summary>A place on the map. Positions are fractions of the map, from its left and its top edge.</summary>
public partial class LMSite
{
    public string siteID { get; set; } = "";
    public string name { get; set; } = "";
    public double x { get; set; }
    public double y { get; set; }

    /// <summary>Of the planet's height range.</summary>
    public double elevation { get; set; }

    public LMBackgroundEffects effects { get; set; } = new();

    /// <summary>The ids of the sites it trades with.</summary>
    public List<string> tradeRoutes { get; set; } = [];
}
