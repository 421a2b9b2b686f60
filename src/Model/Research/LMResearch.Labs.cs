using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// One lab is always there; others can be hired for a while.
public sealed partial class LMResearch
{
    private static int LabSeconds => OVRemoteResources.Instance.Research.ExtraLabsDuration;

    /// <summary>Of an extra lab.</summary>
    public static Price LabPrice => Price.Points(OVRemoteResources.Instance.Research.ExtraLabCost);

    /// <summary>For how long it comes, as the player reads it.</summary>
    public static string LabDuration => StringForKey("%@ h", NumberText.Of(LabSeconds / 3600));

    /// <summary>Whether another lab would have room. One whose time is up stays with its last project and keeps the place taken.</summary>
    public bool CanHireLab => UnpurchasedLabs() > 0 && Projects.Count <= 1 + PurchasedSlotThresholds.Count;

    public int AvailableLabs() => Math.Max(0, 1 + PurchasedSlotThresholds.Count - Projects.Count);

    /// <summary>How many more may be hired.</summary>
    public int UnpurchasedLabs() =>
        Math.Max(0, OVRemoteResources.Instance.Research.ExtraLabs - PurchasedSlotThresholds.Count);

    /// <summary>When each hired lab that has nothing to do will leave, by the player's clock.</summary>
    public IEnumerable<DateTime> IdleHiredLabs(LMGame game)
    {
        var idle = Projects.Count > 0 ? AvailableLabs() : AvailableLabs() - 1;
        return PurchasedSlotThresholds.Take(idle)
            .Select(end => game.Surroundings.Clock.LocalNow.AddSeconds(game.Surroundings.Epoch.SecondsElapsed(end, validated: true)));
    }

    /// <summary>Pays and hires, or changes nothing and says why.</summary>
    /// <param name="agreed">What the player has read.</param>
    public Purchase HireLab(LMGame game, Price? agreed = null)
    {
        CullSlots(game);
        if (game.Paused || !CanHireLab) return Purchase.NotPossible;

        var paid = LabPrice.Pay(game, agreed);
        if (paid != Purchase.Done) return paid;

        AddSlot(game, addToHistory: true);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationResearchChanged);
        game.SaveGame();
        return Purchase.Done;
    }

    /// <summary>The caller has paid for it.</summary>
    public void AddSlot(LMGame game, bool addToHistory)
    {
        PurchasedSlotThresholds.Add(game.Surroundings.Epoch.Timestamp(validated: true, revalidate: true) + LabSeconds);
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

    /// <summary>Researched at once and once only, but a lab must be free for it.</summary>
    public Purchase ResearchResourceType(LMGame game, LMMineResource type)
    {
        game.Surroundings.Epoch.Validate();
        CullSlots(game);
        if (game.ResourceLog.Contains(type) || AvailableLabs() == 0) return Purchase.NotPossible;
        var price = LMMine.ResearchPriceforResource(type);
        if (!Purse.Shared(game).Charge(price)) return Purchase.TooExpensive;

        game.ResourceLog.Add(type);
        if (type == LMMineResource.Rhodium) game.RewardAchievement(AchievementRules.Rhodium);
        ReportBegin(game, "research_resource", type, price);
        return Purchase.Done;
    }

    private static void ReportBegin(LMGame game, string action, Enum item, double paid)
    {
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationResearchChanged);
        game.ReportDeal(action, item, Price.Credits(paid));
        game.SaveGame();
    }
}
