namespace Oravine.Model.Tests;

public class MineScannerTests : IResourceMaps
{
    private const double MapSide = 600;

    private readonly TestWorld world = new();
    private readonly Dictionary<string, float[]> files = [];
    private readonly LMGame game;
    private readonly LMOutpost outpost = new() { siteID = "q7TbWm", name = "Post", x = 0.5, y = 0.5 };

    public MineScannerTests()
    {
        game = world.Game();
        game.outposts.Add(outpost);
        world.Surroundings.Fleet.fleetData.TotalResources = 1000;
    }

    float[]? IResourceMaps.Read(string fileName) => files.GetValueOrDefault(fileName);
    void IResourceMaps.Write(string fileName, float[] richness) => files[fileName] = [.. richness];

    [Fact]
    public void A_tight_scan_of_dry_ground_leads_to_one_mine_that_is_paid_once()
    {
        var scanner = Scanner();
        Assert.Equal(MinePlacement.Unclear, scanner.Survey().Answer);

        scanner.SetFocus(MineScanner.TightestFocus);
        scanner.MoveTo(150, 450);
        var (answer, deposit) = scanner.Survey();
        scanner.MoveTo(300, 300);

        Assert.Equal(MinePlacement.Allowed, answer);
        Assert.Equal(Purchase.Done, outpost.EstablishMine(game, deposit!, withLumoraPoints: false));
        Assert.Equal(Purchase.NotPossible, outpost.EstablishMine(game, deposit!, withLumoraPoints: false));
        Assert.Equal(950, world.Surroundings.Fleet.fleetData.TotalResources);

        var mine = Assert.Single(outpost.modules);
        Assert.Equal((0.25, -0.75, 0.5), (mine.x, mine.y, mine.elevation));
        Assert.Equal(1_000_000 * deposit!.Richness, mine.resourceQuantity);
    }

    [Theory]
    [InlineData(0.149, 0.149, MinePlacement.TooClose)]
    [InlineData(0.151, 0, MinePlacement.Allowed)]
    [InlineData(0, 0.151, MinePlacement.Allowed)]
    public void Mines_keep_a_square_free_around_them(double right, double down, MinePlacement expected)
    {
        outpost.modules.Add(new LMMine { x = 0.3, y = -0.3 });

        Assert.Equal(expected, outpost.CanPlaceMine(game, new Deposit(LMMineResource.Carbon, 0.3 + right, -0.3 - down, 0.5, 1)));
    }

    [Fact]
    public void The_sea_may_rise_while_the_player_reads()
    {
        var deposit = new Deposit(LMMineResource.Carbon, 0.5, -0.5, 0.5, 1);
        Assert.Equal(MinePlacement.Allowed, outpost.CanPlaceMine(game, deposit));

        (game.baseHeat, game.airPressure, game.baseSeaLevel) = (300_000, 1000, game.elevationRange);

        Assert.Equal(Purchase.NotPossible, outpost.EstablishMine(game, deposit, withLumoraPoints: true));
        Assert.Equal(100, world.Surroundings.Account.lumoraPoints);
    }

    [Fact]
    public void Points_pay_for_what_credits_cant()
    {
        world.Surroundings.Fleet.fleetData.TotalResources = 149;
        var deposit = new Deposit(LMMineResource.Silver, 0.5, -0.5, 0.5, 1);

        Assert.Equal(Purchase.TooExpensive, outpost.EstablishMine(game, deposit, withLumoraPoints: false));
        Assert.Equal(Purchase.Done, outpost.EstablishMine(game, deposit, withLumoraPoints: true));
        Assert.Equal((149, 97), (world.Surroundings.Fleet.fleetData.TotalResources, world.Surroundings.Account.lumoraPoints));
    }

    [Fact]
    public void The_target_stays_on_the_map()
    {
        var scanner = Scanner();
        scanner.MoveTo(0, MapSide);
        Assert.Equal((75, MapSide - 75), (scanner.X, scanner.Y));

        scanner.SetFocus(MineScanner.TightestFocus);
        scanner.MoveTo(0, MapSide);
        scanner.SetFocus(MineScanner.WidestFocus);
        Assert.Equal((75, MapSide - 75), (scanner.X, scanner.Y));
    }

    [Fact]
    public void Only_researched_resources_are_searched_for()
    {
        game.resourceLog.Add(LMMineResource.Iron);
        Assert.False(Scanner().Choose(LMMineResource.Silver));
        Assert.True(Scanner().Choose(LMMineResource.Iron));
        Assert.Equal(LMMineResource.Iron, Scanner().Resource);

        game.resourceLog.Remove(LMMineResource.Iron);
        Assert.Equal(LMMineResource.Carbon, Scanner().Resource);
    }

    [Fact]
    public void A_lost_or_broken_map_grows_again_as_it_was()
    {
        var map = Map(LMMineResource.Carbon);
        var (file, first) = Assert.Single(files);

        files[file] = [0.5f];
        Assert.Equal(first, Map(LMMineResource.Carbon).Richness);
        Assert.Equal(first, files[file]);
        Assert.NotEqual(first, Map(LMMineResource.Rhodium).Richness);
        Assert.InRange(map.Mean(0, 0, 1), 0.2, 0.8);
    }

    [Theory]
    [InlineData(0.5, -0.5)]
    [InlineData(0, -1)]
    public void A_mine_that_is_given_up_leaves_poorer_ground(double x, double y)
    {
        var before = Map(LMMineResource.Carbon).Richness.Sum();
        var mine = new LMMine { x = x, y = y, initialResourceQuantity = 100, resourceQuantity = 100 };

        outpost.depleteResources(game, mine, this);
        Assert.Equal(before, Map(LMMineResource.Carbon).Richness.Sum());

        mine.resourceQuantity = 0;
        outpost.depleteResources(game, mine, this);
        Assert.Equal(4293, Map(LMMineResource.Carbon).Richness.Count(value => value == 0));
    }

    private MineScanner Scanner() => new(game, outpost, this, MapSide);

    private ResourceMap Map(LMMineResource resource) => outpost.distributionMapForResource(game, resource, this);
}
