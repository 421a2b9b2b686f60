using Oravine.Core;

namespace Oravine.Model;

/// <summary>A world with goals of its own that can be played for some days only. Its texts are English, to be looked up.</summary>
public sealed partial class LMLimitedTimeEvent
{
    public string parentGameId { get; set; } = "";
    public string leanplumEventId { get; set; } = "";

    /// <summary>The number of the governor who speaks in its popups, or -1 for the faction's character.</summary>
    public int hostID { get; set; } = -1;

    public int factionID { get; set; }
    public string title { get; set; } = "";

    // In UTC.
    public BKDateTime startDate { get; set; } = BKDateTime.MinValue;
    public BKDateTime endDate { get; set; } = BKDateTime.MinValue;

    /// <summary>Ids of goods, joined by commas.</summary>
    public string totalRewards { get; set; } = "";

    public string invitation { get; set; } = "";
    public string description { get; set; } = "";
    public string completedDescription { get; set; } = "";
    public string purchaseInvitation { get; set; } = "";
    public string loadDescription { get; set; } = "";

    /// <summary>Whether every milestone was complete at the last tick.</summary>
    public bool isComplete { get; set; }

    public bool totalRewardCollected { get; set; }
    public List<LMLimitedTimeEventMilestone> milestones { get; set; } = [];
    public List<LMLimitedTimeEventRandomEvent> randomEvents { get; set; } = [];
}
