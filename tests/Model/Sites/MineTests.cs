namespace Oravine.Model.Tests;

public class MineTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_mine_digs_until_nothing_is_left_and_says_so_once()
    {
        var (game, outpost) = Outpost();
        var mine = Mine(outpost, LMMineResource.Carbon, quantity: 20, richness: 1);
        mine.Level = 2;
        var money = game.Money;

        outpost.IncrementWithCount(game, 1);
        Assert.Equal((5, false), (mine.ResourceQuantity, mine.IsDepleted));
        outpost.IncrementWithCount(game, 1);
        outpost.IncrementWithCount(game, 1);

        Assert.Equal((0, true), (mine.ResourceQuantity, mine.IsDepleted));
        Assert.Equal(money + 2 * 15 * 0.04 / 30, game.Money, 1e-6);
        Assert.Contains("Alpha", Assert.Single(world.Popups).Text);
        Assert.Equal(Purchase.NotPossible, mine.Upgrade(game)); // the player may be reading the question
    }

    [Fact]
    public void Earnings_follow_an_upgrade_at_once_and_a_boost_after_half_a_minute()
    {
        var (game, outpost) = Outpost();
        var mine = Mine(outpost, LMMineResource.Silver, quantity: 1_000_000, richness: 0.5);
        var first = mine.HarvestReturnWithCount(game, 30);
        Assert.Equal(5 * 0.33, first, 1e-6);

        Assert.Equal(Purchase.Done, mine.Upgrade(game));
        Assert.Equal(first * 1.5, mine.HarvestReturnWithCount(game, 30), 1e-6);

        (game.MineBoostFactor, game.MineBoostSecondsRemaining) = (2, 60);
        Assert.Equal(first * 1.5, outpost.OutpostRevenue(game), 1e-6);
        world.Wait(31);
        Assert.Equal(first * 3, outpost.OutpostRevenue(game), 1e-6);
    }

    [Fact]
    public void Mines_have_letters_for_names_and_go_on_in_pairs()
    {
        var (game, outpost) = Outpost();
        for (var i = 0; i < 49; i++) Mine(outpost, LMMineResource.Carbon, quantity: 1, richness: 1);

        Assert.Equal(
            ["Alpha", "Omega", "Alpha Alpha", "Alpha Beta", "Beta Alpha"],
            new[] { 0, 23, 24, 25, 48 }.Select(i => outpost.Modules[i].Name(game)));
        Assert.Equal("Post Beta", outpost.Modules[1].FullName(game));
        Assert.Equal("", new LMMine { OutpostID = "post" }.Name(game));
    }

    [Fact]
    public void Prices_rise_with_number_level_and_rarity()
    {
        var (game, outpost) = Outpost();
        Mine(outpost, LMMineResource.Iron, quantity: 1, richness: 1).Level = 2;
        Mine(outpost, LMMineResource.Rhodium, quantity: 1, richness: 1);

        Assert.Equal(500 + 4 + 5, outpost.DemolishPrice(game));
        Assert.Equal(Price.Credits(450), outpost.MinePrice(game, LMMineResource.Silver));
        Assert.Equal(40, outpost.Modules[0].UpgradePrice());
    }

    private (LMGame Game, LMOutpost Outpost) Outpost()
    {
        var game = world.Game();
        var outpost = new LMOutpost { SiteID = "post", Name = "Post", X = 0.5, Y = 0.5 };
        game.Outposts.Add(outpost);
        return (game, outpost);
    }

    private static LMMine Mine(LMOutpost outpost, LMMineResource resource, double quantity, double richness)
    {
        var mine = new LMMine
        {
            OutpostID = outpost.SiteID, ResourceID = resource, ResourceScarcity = richness,
            ResourceQuantity = quantity, InitialResourceQuantity = quantity,
        };
        outpost.Modules.Add(mine);
        return mine;
    }
}
