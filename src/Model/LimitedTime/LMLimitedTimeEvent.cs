using Oravine.Core;

namespace Oravine.Model;

/// <summary>A world with goals of its own that can be played for some days only. Its texts are English, to be looked up.</summary>
public sealed partial class LMLimitedTimeEvent
{
    /// <summary>The text that it was made from. What is on offer now may be another event.</summary>
    public string Definition { get; set; } = "";

    public string ParentGameId { get; set; } = "";
    public string LeanplumEventId { get; set; } = "";

    /// <summary>The number of the governor who speaks in its popups, or -1 for the faction's character.</summary>
    public int HostID { get; set; } = -1;

    public int FactionID { get; set; }
    public string Title { get; set; } = "";

    // In UTC.
    public BKDateTime StartDate { get; set; } = BKDateTime.MinValue;
    public BKDateTime EndDate { get; set; } = BKDateTime.MinValue;

    /// <summary>Ids of goods, joined by commas.</summary>
    public string TotalRewards { get; set; } = "";

    public string Invitation { get; set; } = "";
    public string Description { get; set; } = "";
    public string CompletedDescription { get; set; } = "";
    public string PurchaseInvitation { get; set; } = "";
    public string LoadDescription { get; set; } = "";

    /// <summary>Whether every milestone was complete at the last tick.</summary>
    public bool IsComplete { get; set; }

    public bool TotalRewardCollected { get; set; }
    public List<LMLimitedTimeEventMilestone> Milestones { get; set; } = [];
    public List<LMLimitedTimeEventRandomEvent> RandomEvents { get; set; } = [];
}
