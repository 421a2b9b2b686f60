using System.Text.Json.Serialization;

namespace Oravine.Model;

/// <summary>A set of goals within an event, with a reward of its own.</summary>
public sealed partial class LMLimitedTimeEventMilestone
{
    public string id { get; set; } = "";
    public string title { get; set; } = "";
    public string description { get; set; } = "";
    public string completedDescription { get; set; } = "";

    /// <summary>Ids of goods, joined by commas.</summary>
    public string allRewards { get; set; } = "";

    /// <summary>A reward that waits is told of once in every run of the program.</summary>
    [JsonIgnore] public bool rewardPopupShown { get; set; }

    /// <summary>Whether every goal was met at the last tick; that can pass again.</summary>
    public bool isComplete { get; set; }

    public bool rewardCollected { get; set; }
    public List<LMMission> subGoals { get; set; } = [];
}
