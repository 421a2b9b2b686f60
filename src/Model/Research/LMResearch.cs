namespace Oravine.Model;

/// <summary>What a game's labs work on. What they found stands in the game's logs.</summary>
public sealed partial class LMResearch
{
    public List<LMResearchProject> Projects { get; set; } = [];

    /// <summary>When each hired lab leaves again, as Unix time.</summary>
    public List<long> PurchasedSlotThresholds { get; set; } = [];
}

public sealed partial class LMResearchProject
{
    public LMFacilityType Type { get; set; }

    // In ticks.
    public int IncrementsTotal { get; set; }
    public int IncrementsRemaining { get; set; }

    /// <summary>Unknown in older games, which paid the whole price.</summary>
    public double? Paid { get; set; }
}
