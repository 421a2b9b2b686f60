namespace Oravine.Model;

/// <summary>The player's governor cards, shared by all games.</summary>
public sealed partial class LMGovernorRoster
{
    public List<LMGovernor> roster { get; set; } = [];
}
