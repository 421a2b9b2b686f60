using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// One lab is always there; others can be hired for a while.
public sealed partial class LMResearch
{
    public int AvailableLabs() => Math.Max(0, 1 + PurchasedSlotThresholds.Count - Projects.Count);

    /// <summary>How many more may be hired.</summary>
    public int UnpurchasedLabs() =>
        Math.Max(0, OVRemoteResources.Instance.Research.Get("extra_labs", 1) - PurchasedSlotThresholds.Count);

    /// <summary>The caller has paid for it.</summary>
    public void AddSlot(LMGame game, bool addToHistory)
    {
        var duration = OVRemoteResources.Instance.Research.Get("extra_labs_duration", 86_400);
        PurchasedSlotThresholds.Add(game.Surroundings.Epoch.Timestamp(validated: true, revalidate: true) + duration);
        if (!addToHistory) return;

        game.AddHistoryEntry(StringForKey("Extra Lab Hired"),
            StringForKey("You have temporarily engaged the services of an extra research lab."));
    }

    /// <summary>Sends the labs away whose time is up.</summary>
    public void CullSlots(LMGame game)
    {
        var now = game.Surroundings.Epoch.Timestamp(validated: true);
        PurchasedSlotThresholds.RemoveAll(end => end < now);
    }

    /// <summary>Researched at once, and once only.</summary>
    public Purchase ResearchResourceType(LMGame game, LMMineResource type)
    {
        if (game.ResourceLog.Contains(type)) return Purchase.NotPossible;

        game.Surroundings.Epoch.Validate();
        CullSlots(game);
        if (!Purse.Shared(game).Charge(LMMine.ResearchPriceforResource(type))) return Purchase.TooExpensive;

        game.ResourceLog.Add(type);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationResearchChanged);
        return Purchase.Done;
    }
}
