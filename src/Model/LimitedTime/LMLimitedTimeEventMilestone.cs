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

    public bool CanCollect() => IsComplete && !RewardCollected;

    /// <summary>How far its goals have come together. None counts for more than itself, and one that is met counts in full.</summary>
    public float PercentComplete(LMGame game) => IsComplete ? 1 : SubGoals.Average(goal => ShareOf(goal, game));

    public LMMission? FirstUncompletedSubgoal(LMGame game) => SubGoals.Find(goal => !goal.ShouldComplete(game));

    /// <summary>Pays once, and only for what is reached.</summary>
    public void CollectReward(LMGame game)
    {
        if (!CanCollect()) return;

        RewardCollected = true;
        EventRewards.Pay(game, Id, AllRewards);
        var eventID = game.LimitedTimeEvent?.LeanplumEventId ?? "";
        game.Surroundings.Events.LogCustom("LTE: Event Milestone Reached", new() { ["EventID"] = eventID, ["Milestone"] = Title });
        game.Surroundings.Events.AdjustTrackCustomEvent("lte.milestone_completed", new() { ["event_id"] = eventID, ["milestone_title"] = Title });
    }

    internal void Increment(LMGame game) => IsComplete = SubGoals.TrueForAll(goal => goal.ShouldComplete(game));

    private static float ShareOf(LMMission goal, LMGame game) =>
        goal.ShouldComplete(game) ? 1 : (float)Math.Min(1, goal.PercentComplete(game));
}
