using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// One lab is always there; others can be hired for a while.
public sealed partial class LMResearch
{
    public int AvailableLabs() => Math.Max(0, 1 + purchasedSlotThresholds.Count - projects.Count);

    /// <summary>How many more may be hired.</summary>
    public int UnpurchasedLabs() =>
        Math.Max(0, OVRemoteResources.Instance.Research.Get("extra_labs", 1) - purchasedSlotThresholds.Count);

    /// <summary>The caller has paid for it.</summary>
    public void AddSlot(LMGame game, bool addToHistory)
    {
        var duration = OVRemoteResources.Instance.Research.Get("extra_labs_duration", 86_400);
        purchasedSlotThresholds.Add(game.Surroundings.Epoch.Timestamp(validated: true, revalidate: true) + duration);
        if (!addToHistory) return;

        game.AddHistoryEntry(stringForKey("Extra Lab Hired"),
            stringForKey("You have temporarily engaged the services of an extra research lab."));
    }

    /// <summary>Sends the labs away whose time is up.</summary>
    public void CullSlots(LMGame game)
    {
        var now = game.Surroundings.Epoch.Timestamp(validated: true);
        purchasedSlotThresholds.RemoveAll(end => end < now);
    }

    /// <summary>Researched at once, and once only.</summary>
    public Purchase researchResourceType(LMGame game, LMMineResource type)
    {
        if (game.resourceLog.Contains(type)) return Purchase.NotPossible;

        game.Surroundings.Epoch.Validate();
        CullSlots(game);
        if (!Purse.Shared(game).Charge(LMMine.researchPriceforResource(type))) return Purchase.TooExpensive;

        game.resourceLog.Add(type);
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationResearchChanged);
        return Purchase.Done;
    }
}
