using Oravine.Core;

namespace Oravine.Model;

/// <summary>How many governor cards of each tier somebody gets.</summary>
public readonly record struct GovernorCards(int Common, int Rare, int Epic, int Legendary);

/// <summary>The three packs of governor cards: some cards are certain, the others are drawn by weight.</summary>
public static class GovernorPack
{
    private static readonly string[] Tiers = ["common", "rare", "epic", "legendary"];

    /// <param name="pack">1 to 3; any other pack is empty.</param>
    public static GovernorCards Draw(int pack, Chance chance)
    {
        var size = Setting("cards");
        if (size < 1) return default;

        var cards = Tiers.Select(tier => Math.Max(0, Setting($"guaranteed_{tier}"))).ToArray();
        var drawn = size - cards.Sum();

        var tiers = new WeightedRandom<int>(chance);
        for (var tier = 0; tier < Tiers.Length; tier++) tiers.Add(tier, Setting($"ratio_{Tiers[tier]}"));
        if (tiers.OptionCount == 0) drawn = 0;

        for (; drawn > 0; drawn--) cards[tiers.Result()]++;
        return new GovernorCards(cards[0], cards[1], cards[2], cards[3]);

        int Setting(string name) => OVRemoteResources.Instance.Governors.Get($"pack{pack}_{name}", 0);
    }
}
