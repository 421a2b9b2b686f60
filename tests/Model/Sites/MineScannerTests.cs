namespace Oravine.Model.Tests;

public class MineScannerTests : IResourceMaps
{
    private const double MapSide = 600;

    private readonly TestWorld world = new();
    private readonly Dictionary<string, float[]> files = [];
    private readonly LMGame game;
    private readonly LMOutpost outpost = new() { SiteID = "q7TbWm", Name = "Post", X = 0.5, Y = 0.5 };

    public MineScannerTests()
    {
        game = world.Game();
        game.Outposts.Add(outpost);
        world.Surroundings.Fleet.FleetData.TotalResources = 1000;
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
        Assert.Equal(Purchase.Done, outpost.EstablishMine(game, deposit!));
        Assert.Equal(Purchase.NotPossible, outpost.EstablishMine(game, deposit!));
        Assert.Equal(950, world.Surroundings.Fleet.FleetData.TotalResources);

        var mine = Assert.Single(outpost.Modules);
        Assert.Equal((0.25, -0.75, 0.5), (mine.X, mine.Y, mine.Elevation));
        Assert.Equal(1_000_000 * deposit!.Richness, mine.ResourceQuantity);
    }

    [Theory]
    [InlineData(0.149, 0.149, MinePlacement.TooClose)]
    [InlineData(0.151, 0, MinePlacement.Allowed)]
    [InlineData(0, 0.151, MinePlacement.Allowed)]
    public void Mines_keep_a_square_free_around_them(double right, double down, MinePlacement expected)
    {
        outpost.Modules.Add(new LMMine { X = 0.3, Y = -0.3 });

        Assert.Equal(expected, outpost.CanPlaceMine(game, new Deposit(LMMineResource.Carbon, 0.3 + right, -0.3 - down, 0.5, 1)));
    }

    [Fact]
    public void The_sea_may_rise_while_the_player_reads()
    {
        var deposit = new Deposit(LMMineResource.Carbon, 0.5, -0.5, 0.5, 1);
        Assert.Equal(MinePlacement.Allowed, outpost.CanPlaceMine(game, deposit));

        (game.BaseHeat, game.AirPressure, game.BaseSeaLevel) = (300_000, 1000, game.ElevationRange);

        Assert.Equal(Purchase.NotPossible, outpost.EstablishMine(game, deposit));
        Assert.Equal(100, world.Surroundings.Account.LumoraPoints);
    }

    [Fact]
    public void Points_pay_for_what_credits_cant()
    {
        world.Surroundings.Fleet.FleetData.TotalResources = 149;
        var deposit = new Deposit(LMMineResource.Silver, 0.5, -0.5, 0.5, 1);

        Assert.Equal(Purchase.PriceChanged, outpost.EstablishMine(game, deposit, Price.Credits(150)));
        Assert.Equal(Purchase.Done, outpost.EstablishMine(game, deposit, Price.Points(3)));
        Assert.Equal((149, 97), (world.Surroundings.Fleet.FleetData.TotalResources, world.Surroundings.Account.LumoraPoints));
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
        game.ResourceLog.Add(LMMineResource.Iron);
        Assert.False(Scanner().Choose(LMMineResource.Silver));
        Assert.True(Scanner().Choose(LMMineResource.Iron));
        Assert.Equal(LMMineResource.Iron, Scanner().Resource);

        game.ResourceLog.Remove(LMMineResource.Iron);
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
    [InlineData("q7TbWm")]
    [InlineData("Kx03nPzE")]
    [InlineData("aaaaaaaaaa")]
    [InlineData("zR9vLm2WcY")]
    [InlineData("5uGhtOOp1")]
    [InlineData("Bd8sQeJf")]
    public void At_every_outpost_the_dearer_resource_earns_more_in_its_best_place(string siteID)
    {
        var earnings = MineResourceRules.All.Select(rule => Best(rule.Resource) * LMMine.ValueForResource(rule.Resource)).ToList();

        Assert.Equal(earnings.Order(), earnings);

        double Best(LMMineResource resource)
        {
            const int Steps = 20;
            var map = ResourceMap.Make(siteID, resource);
            return Enumerable.Range(0, Steps * Steps).Max(i => map.Mean(i % Steps / (double)Steps, i / Steps / (double)Steps, 1.0 / Steps));
        }
    }

    [Theory]
    [InlineData(0.5, -0.5)]
    [InlineData(0, -1)]
    public void A_mine_that_is_given_up_leaves_poorer_ground(double x, double y)
    {
        var before = Map(LMMineResource.Carbon).Richness.Sum();
        var mine = new LMMine { X = x, Y = y, InitialResourceQuantity = 100, ResourceQuantity = 100 };

        outpost.DepleteResources(game, mine, this);
        Assert.Equal(before, Map(LMMineResource.Carbon).Richness.Sum());

        mine.ResourceQuantity = 0;
        outpost.DepleteResources(game, mine, this);
        Assert.Equal(4293, Map(LMMineResource.Carbon).Richness.Count(value => value == 0));
    }

    private MineScanner Scanner() => new(game, outpost, this, MapSide);

    private ResourceMap Map(LMMineResource resource) => outpost.DistributionMapForResource(game, resource, this);
}
