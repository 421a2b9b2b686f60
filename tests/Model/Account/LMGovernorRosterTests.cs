using Oravine.Core;

namespace Oravine.Model.Tests;

[Collection(nameof(Configuration))]
public sealed class LMGovernorRosterTests : IDisposable
{
    private readonly LMGovernorRoster roster = new();

    public void Dispose() => OVRemoteResources.Instance.DefineResources();

    [Fact]
    public void Cards_go_to_governors_of_their_tier()
    {
        roster.AwardShards(new GovernorCards(30, 20, 0, 0), new Chance(3));

        Assert.Equal((30, 20, 0), (Shards(LMGovernorTier.Common), Shards(LMGovernorTier.Rare), Shards(LMGovernorTier.Epic)));
        Assert.Equal(50, roster.RecentReceipts().Sum(receipt => receipt.Cards));
        Assert.All(roster.RecentReceipts(), receipt => Assert.Equal(receipt.Governor.Shards, receipt.Cards));
    }

    [Fact]
    public void A_tier_without_governors_gives_from_the_next_below()
    {
        roster.AwardShards(new GovernorCards(0, 0, 0, 5), new Chance(3));
        Assert.Equal(5, Shards(LMGovernorTier.Epic));
    }

    [Fact]
    public void Excluded_governors_are_never_drawn()
    {
        OVRemoteResources.Instance.Governors["exclude_governors_from_packs"] = string.Join(", ", Enumerable.Range(1, 19));
        roster.AwardShards(new GovernorCards(7, 0, 0, 0), new Chance(3));
        Assert.Equal(7, roster.Roster[0].Shards);

        OVRemoteResources.Instance.Governors["exclude_governors_from_packs"] = string.Join(",", Enumerable.Range(0, 20));
        roster.AwardShards(new GovernorCards(7, 0, 0, 0), new Chance(3));
        Assert.Equal(7, Shards(LMGovernorTier.Common));
    }

    [Fact]
    public void Receipts_add_up_and_list_the_most_cards_first()
    {
        roster.Repopulate();
        roster.LogCardReceipt(roster.Roster[4], 1);
        roster.LogCardReceipt(roster.Roster[5], 2);
        roster.LogCardReceipt(roster.Roster[4], 3);
        Assert.Equal([(roster.Roster[4], 4), (roster.Roster[5], 2)], roster.RecentReceipts().Select(r => (r.Governor, r.Cards)));

        roster.ClearReceipts();
        Assert.Empty(roster.RecentReceipts());
    }

    private int Shards(LMGovernorTier tier) => roster.Roster.Where(governor => governor.Tier == tier).Sum(governor => governor.Shards);
}
