namespace Oravine.Model;

public sealed partial class LMResearch
{
    public List<LMResearchProject> projects { get; set; } = [];

    /// <summary>When each hired lab leaves again, as Unix time.</summary>
    public List<long> purchasedSlotThresholds { get; set; } = [];
}

public sealed partial class LMResearchProject
{
    public LMFacilityType type { get; set; }
    public int incrementsTotal { get; set; }
    public int incrementsRemaining { get; set; }
}
