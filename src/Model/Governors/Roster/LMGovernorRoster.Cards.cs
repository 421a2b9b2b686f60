using Oravine.Core;

namespace Oravine.Model;

// Cards drawn for the player, and what there is to show of them.
public sealed partial class LMGovernorRoster
{
    private readonly List<GovernorCardReceipt> receipts = [];

    /// <summary>Each card goes to any governor of its tier. Levels only rise when the player says so.</summary>
    public void AwardShards(GovernorCards cards, Chance chance)
    {
        Repopulate();
        Award(LMGovernorTier.Common, cards.Common, chance);
        Award(LMGovernorTier.Rare, cards.Rare, chance);
        Award(LMGovernorTier.Epic, cards.Epic, chance);
        Award(LMGovernorTier.Legendary, cards.Legendary, chance);
    }

    public void LogCardReceipt(LMGovernor governor, int cards)
    {
        var known = receipts.FindIndex(receipt => receipt.Governor == governor);
        if (known < 0) receipts.Add(new(governor, cards));
        else receipts[known] = new(governor, receipts[known].Cards + cards);
    }

    /// <summary>The most cards first.</summary>
    public List<GovernorCardReceipt> RecentReceipts() => [.. receipts.OrderByDescending(receipt => receipt.Cards)];

    public void ClearReceipts() => receipts.Clear();

    private void Award(LMGovernorTier tier, int cards, Chance chance)
    {
        if (cards <= 0) return;

        var governors = Drawable(tier);
        for (; cards > 0 && governors.Count > 0; cards--)
        {
            var governor = governors.RandomObject(chance)!;
            governor.ChangeShards(1);
            LogCardReceipt(governor, 1);
        }
    }

    /// <summary>A tier without anybody to draw, as the legendary one is today, gives from the next below.</summary>
    internal List<LMGovernor> Drawable(LMGovernorTier tier)
    {
        var excluded = ExcludedGovernors();
        List<LMGovernor> governors;
        do governors = Roster.FindAll(governor => governor.Tier == tier && !excluded.Contains(governor.Type));
        while (governors.Count == 0 && tier-- > LMGovernorTier.Common);

        return governors;
    }

    /// <summary>Who is in no pack, and never the governor of the day.</summary>
    public static List<LMGovernorType> ExcludedGovernors()
    {
        var types = OVRemoteResources.Instance.Governors.ExcludeGovernorsFromPacks;
        return types == "" ? [] : [.. types.Split(',').Select(type => (LMGovernorType)StoredText.ToInt(type))];
    }
}
