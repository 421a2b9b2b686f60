using Oravine.Core;

namespace Oravine.Model;

/// <summary>How many governor cards of each tier somebody gets.</summary>
public readonly record struct GovernorCards(int Common, int Rare, int Epic, int Legendary);

/// <summary>The three packs of governor cards: some cards are certain, the others are drawn by weight.</summary>
public static class GovernorPack
{
    /// <param name="pack">1 to 3; any other pack is empty.</param>
    public static GovernorCards Draw(int pack, Chance chance)
    {
        if (OVRemoteResources.Instance.Governors.Pack(pack) is not { Cards: > 0 } rule) return default;

        var cards = ByTier(rule.Guaranteed);
        var drawn = rule.Cards - cards.Sum();

        var tiers = new WeightedRandom<int>(chance);
        var weights = ByTier(rule.Ratio);
        for (var tier = 0; tier < weights.Length; tier++) tiers.Add(tier, weights[tier]);
        if (tiers.OptionCount == 0) drawn = 0;

        for (; drawn > 0; drawn--) cards[tiers.Result()]++;
        return new GovernorCards(cards[0], cards[1], cards[2], cards[3]);
    }

    /// <summary>Each tier but the legendary one is as likely as the others.</summary>
    public static LMGovernorType DrawGovernor(Chance chance)
    {
        ReadOnlySpan<LMGovernorType> firsts = [LMGovernorType.Common1, LMGovernorType.Rare1, LMGovernorType.Epic1, LMGovernorType.Legendary1];
        var tier = chance.Integer(0, firsts.Length - 1);
        return (LMGovernorType)chance.Integer((int)firsts[tier], (int)firsts[tier + 1]);
    }

    private static int[] ByTier(Tuning.Tiers tiers) =>
        [Math.Max(0, tiers.Common), Math.Max(0, tiers.Rare), Math.Max(0, tiers.Epic), Math.Max(0, tiers.Legendary)];
}
