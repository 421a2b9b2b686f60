namespace Oravine.Model;

/// <summary>What a game's labs work on. What they found stands in the game's logs.</summary>
public sealed partial class LMResearch
{
    public List<LMResearchProject> projects { get; set; } = [];

    /// <summary>When each hired lab leaves again, as Unix time.</summary>
    public List<long> purchasedSlotThresholds { get; set; } = [];
}

public sealed partial class LMResearchProject
{
    public LMFacilityType type { get; set; }

    // In ticks.
    public int incrementsTotal { get; set; }
    public int incrementsRemaining { get; set; }
}
