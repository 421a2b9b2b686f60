namespace Oravine.Model;

/// <summary>One of a sheet's two lists while it is written.</summary>
internal sealed class SheetColumn
{
    private string group = "";
    private bool isNewGroup;

    public List<StatsRow> Rows { get; } = [];

    /// <summary>What is added from now on belongs together, below the heading if there is one.</summary>
    public SheetColumn Open(string newGroup, string heading = "", LMSite? site = null)
    {
        if (group == newGroup) return this;

        (group, isNewGroup) = (newGroup, Rows.Count > 0);
        if (heading != "") Add(new StatsRow("", heading, "") { Site = site, IsHeading = true });
        return this;
    }

    public void Add(StatsRow row)
    {
        Rows.Add(row with { Key = $"{group}/{row.Key}", BeginsGroup = isNewGroup });
        isNewGroup = false;
    }
}
