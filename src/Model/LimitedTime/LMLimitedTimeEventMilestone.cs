using System.Text.Json.Serialization;

namespace Oravine.Model;

/// <summary>A set of goals within an event, with a reward of its own.</summary>
public sealed partial class LMLimitedTimeEventMilestone
{
    public string Id { get; set; } = "";
    public string Title { get; set; } = "";
    public string Description { get; set; } = "";
    public string CompletedDescription { get; set; } = "";

    /// <summary>Ids of goods, joined by commas.</summary>
    public string AllRewards { get; set; } = "";

    /// <summary>A reward that waits is told of once in every run of the program.</summary>
    [JsonIgnore] public bool RewardPopupShown { get; set; }

    /// <summary>Whether every goal was met at the last tick; that can pass again.</summary>
    public bool IsComplete { get; set; }

    public bool RewardCollected { get; set; }
    public List<LMMission> SubGoals { get; set; } = [];
}
