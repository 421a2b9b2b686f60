namespace Oravine.Model;

/// <summary>The people who lived here before, if any.</summary>
public sealed partial class LMNatives
{
    public bool hasPopulated { get; set; }
    public List<LMVillage> villages { get; set; } = [];
    public List<LMVillage> extinctVillages { get; set; } = [];
}

public sealed partial class LMVillage : LMSite;
