using Oravine.Core;

namespace Oravine.Model.Tests;

[Collection(nameof(Configuration))]
public sealed class GovernorPackTests : IDisposable
{
    private readonly ResourceGroup settings = OVRemoteResources.Instance.Governors;

    public void Dispose() => OVRemoteResources.Instance.DefineResources();

    [Fact]
    public void A_pack_holds_what_it_guarantees_and_draws_the_rest()
    {
        var cards = GovernorPack.Draw(3, new Chance(5));

        Assert.Equal(200, cards.Common + cards.Rare + cards.Epic + cards.Legendary);
        Assert.InRange(cards.Common, 140, 190);
        Assert.True(cards is { Rare: >= 5, Epic: >= 2, Legendary: 0 });
        Assert.Equal(default, GovernorPack.Draw(4, new Chance(5)));
    }

    [Theory]
    [InlineData(1, 4, 0)] // more guaranteed than the pack has cards
    [InlineData(0, 0, 0)]
    [InlineData(9, 4, 5)]
    public void The_size_counts_the_guaranteed_cards(int size, int epic, int common)
    {
        settings["pack1_cards"] = size;
        settings["pack1_guaranteed_epic"] = 4;
        foreach (var tier in new[] { "rare", "epic", "legendary" }) settings[$"pack1_ratio_{tier}"] = 0;

        Assert.Equal(new GovernorCards(common, 0, epic, 0), GovernorPack.Draw(1, new Chance(5)));
    }
}
