using Oravine.Core;

namespace Oravine.Model;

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

    public bool IsKillswitched() =>
        OVRemoteResources.Instance.LimitedTimeEvents.Killswitch is { Length: > 0 } ids
        && ids.Split(',').Contains(LeanplumEventId);

    /// <summary>Whether all milestones are done and paid, so that only the reward for the whole is left.</summary>
    public bool ShouldComplete() => Milestones.TrueForAll(milestone => milestone.IsComplete && milestone.RewardCollected);

    public bool AnyAvailableUncollectedRewards() =>
        Milestones.Exists(milestone => milestone.IsComplete && !milestone.RewardCollected)
        || !TotalRewardCollected && ShouldComplete();

    public bool IsReadyToDelete(Epoch epoch) => !IsActive(epoch) && !AnyAvailableUncollectedRewards();
}
