using Oravine.Core;

namespace Oravine.Model;

public enum EventEnd { RewardsWait, RewardsCollected, NothingEarned }

// Whether an event still runs, and what is left of it.
public sealed partial class LMLimitedTimeEvent
{
    /// <summary>While it is false, the event's game stands still. At the very start and end it is true.</summary>
    public bool IsActive(Epoch epoch, bool logFailureReasons = false)
    {
        var now = epoch.UtcNow();
        var reason = StartDate.Value > now ? $"before StartDate: {StartDate} vs current {now:O}"
            : EndDate.Value < now ? $"after EndDate: {EndDate} vs current {now:O}"
            : IsKillswitched() ? $"of killswitch: {LeanplumEventId}"
            : null;
        if (reason is not null && logFailureReasons) Log.Write($"LTE: Ending because {reason}");
        return reason is null;
    }

    public bool IsKillswitched() => IsKillswitched(LeanplumEventId);

    internal static bool IsKillswitched(string eventID) =>
        OVRemoteResources.Instance.LimitedTimeEvents.Killswitch is { Length: > 0 } ids && ids.Split(',').Contains(eventID);

    /// <summary>
    /// Whether its game has come to a standstill. After an absence the time before the end has to pass first, and may still reach
    /// a goal.
    /// </summary>
    public bool IsOver(LMGame game, Epoch epoch) =>
        !IsActive(epoch) && (game.IsPaused || IsKillswitched() || game.LastIncrement >= EndDate.Value);

    /// <summary>Since when its game stands still. None while it runs, or when it was switched off.</summary>
    public TimeSpan SinceEnd(Epoch epoch) =>
        epoch.UtcNow() - EndDate.Value is var since && since > TimeSpan.Zero && !IsKillswitched() ? since : TimeSpan.Zero;

    /// <summary>Whether all milestones are done and paid, so that only the reward for the whole is left.</summary>
    public bool ShouldComplete() => Milestones.TrueForAll(milestone => milestone.IsComplete && milestone.RewardCollected);

    public bool AnyAvailableUncollectedRewards() =>
        Milestones.Exists(milestone => milestone.CanCollect()) || CanComplete();

    /// <summary>What an event that is over leaves to its player.</summary>
    public EventEnd End => AnyAvailableUncollectedRewards() ? EventEnd.RewardsWait
        : TotalRewardCollected || Milestones.Exists(milestone => milestone.RewardCollected) ? EventEnd.RewardsCollected
        : EventEnd.NothingEarned;

    public bool IsReadyToDelete(LMGame game, Epoch epoch) => IsOver(game, epoch) && !AnyAvailableUncollectedRewards();
}
