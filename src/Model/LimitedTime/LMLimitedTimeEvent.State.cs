using Oravine.Core;

namespace Oravine.Model;

// Whether an event still runs, and what is left of it.
public sealed partial class LMLimitedTimeEvent
{
    /// <summary>While it is false, the event's game stands still. At the very start and end it is true.</summary>
    public bool IsActive(Epoch epoch, bool logFailureReasons = false)
    {
        var now = epoch.UtcNow();
        var reason = startDate.value > now ? $"before StartDate: {startDate} vs current {now:O}"
            : endDate.value < now ? $"after EndDate: {endDate} vs current {now:O}"
            : isKillswitched() ? $"of killswitch: {leanplumEventId}"
            : null;
        if (reason is not null && logFailureReasons) Log.Write($"LTE: Ending because {reason}");
        return reason is null;
    }

    public bool isKillswitched() =>
        OVRemoteResources.Instance.LimitedTimeEvents.Get("killswitch", "") is { Length: > 0 } ids
        && ids.Split(',').Contains(leanplumEventId);

    /// <summary>Whether all milestones are done and paid, so that only the reward for the whole is left.</summary>
    public bool ShouldComplete() => milestones.TrueForAll(milestone => milestone.isComplete && milestone.rewardCollected);

    public bool AnyAvailableUncollectedRewards() =>
        milestones.Exists(milestone => milestone.isComplete && !milestone.rewardCollected)
        || !totalRewardCollected && ShouldComplete();

    public bool IsReadyToDelete(Epoch epoch) => !IsActive(epoch) && !AnyAvailableUncollectedRewards();
}
