using System.Text.Json.Serialization;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Its goals, what they pay, and what its host says of them.
public sealed partial class LMLimitedTimeEvent
{
    private readonly Lazy<EventDefinition?> rules;

    public LMLimitedTimeEvent() => rules = new(ReadRules);

    /// <summary>What held when it was begun.</summary>
    [JsonIgnore] public EventDefinition? Rules => rules.Value;

    /// <summary>The picture of whoever speaks for it.</summary>
    public string Host() => EventHost.PictureOf(HostID, FactionID);

    public LMLimitedTimeEventMilestone? GetFirstUncompletedMilestone() => Milestones.Find(milestone => !milestone.IsComplete);

    /// <summary>Whether its last reward waits.</summary>
    public bool CanComplete() => !TotalRewardCollected && ShouldComplete();

    public float PercentComplete() =>
        (float)Milestones.Count(milestone => milestone is { IsComplete: true, RewardCollected: true }) / Milestones.Count;

    /// <summary>For the header: the next goal and how far it has come.</summary>
    public string ProgressText(LMGame game)
    {
        var isOver = !IsActive(game.Surroundings.Epoch);
        if (isOver || GetFirstUncompletedMilestone() is not { } next)
            return StringForKey(End == EventEnd.RewardsWait ? "Collect Your Rewards" : isOver ? "Limited Time Event Over" : "Completed");

        var goal = next.FirstUncompletedSubgoal(game);
        var isCounted = goal is not null && Math.Round(goal.SuccessThreshold) != 1;
        return isCounted ? $"{StringForKey(next.Title)}  {goal!.ProgressString(game)}" : StringForKey(next.Title);
    }

    /// <summary>Pays for the whole, once.</summary>
    public void CollectTotalReward(LMGame game)
    {
        if (!CanComplete()) return;

        TotalRewardCollected = true;
        EventRewards.Pay(game, ParentGameId, TotalRewards, alsoNote: () =>
            game.Surroundings.Settings.SaveListEntry(LeanplumEventId, LMConstants.CompletedLimitedTimeEvents));
        game.Surroundings.Events.LogCustom("LTE: Event Finished", new() { ["EventID"] = LeanplumEventId });
        game.Surroundings.Events.AdjustTrackCustomEvent("lte.event_completed", new() { ["event_id"] = LeanplumEventId });
    }

    /// <summary>After each tick: measures all goals, and tells of what can be collected, once in every run of the program.</summary>
    internal void Increment(LMGame game)
    {
        foreach (var milestone in Milestones)
        {
            milestone.Increment(game);
            if (!milestone.CanCollect() || milestone.RewardPopupShown) continue;

            milestone.RewardPopupShown = true;
            game.Surroundings.Screens.Show(EventHost.Say(Host(), "Milestone Completed", milestone.CompletedDescription,
                new PopupButton(StringForKey("Ok")),
                new PopupButton(StringForKey("Collect Reward"), game.Surroundings.ShowMilestones)) with { Waits = true });
        }

        IsComplete = Milestones.TrueForAll(milestone => milestone.IsComplete);
    }

    /// <summary>For a game that opens: a crash may have kept its file from hearing of a reward.</summary>
    internal void Settle(LMGame game)
    {
        foreach (var milestone in Milestones)
            milestone.RewardCollected = EventRewards.Settle(game, milestone.Id, milestone.AllRewards, milestone.RewardCollected);
        TotalRewardCollected = EventRewards.Settle(game, ParentGameId, TotalRewards, TotalRewardCollected);
    }

    private EventDefinition? ReadRules()
    {
        try
        {
            return EventDefinition.Read(Definition);
        }
        catch (FormatException error)
        {
            Log.Write($"LTE: {LeanplumEventId}: {error.Message}");
            return null;
        }
    }
}
