using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public class HighwaysTests
{
    private const int Width = 2048, Height = 1024;

    [Fact]
    public void A_road_goes_round_the_mountains_to_the_cities_themselves()
    {
        // A ridge from pole to pole, but for a pass in the north.
        var heights = Heights((column, row) => column == 20 && row != 25 ? 1 : 0.2f);
        var map = Highways.Paint(heights, [new TradeRoute((0.251, 0.5), (0.401, 0.5))]).Pixels;

        Assert.True(IsRoad(map, 0.251, 0.5) && IsRoad(map, 0.401, 0.5));
        var ridge = (20 * Width / RouteGrid.Columns)..(21 * Width / RouteGrid.Columns);
        var crossed = Enumerable.Range(0, Height).Where(y => map.AsSpan(y * Width, Width)[ridge].ContainsAnyExcept((byte)255));
        Assert.All(crossed, y => Assert.InRange(y * RouteGrid.Rows / Height, 24, 26));
    }

    [Fact]
    public void A_road_takes_the_short_way_over_the_maps_side()
    {
        var map = Highways.Paint(Heights((_, _) => 0.5f), [new TradeRoute((0.01, 0.5), (0.99, 0.5))]).Pixels;

        Assert.True(IsRoad(map, 0.002, 0.5) && IsRoad(map, 0.998, 0.5));
        Assert.DoesNotContain(Enumerable.Range(0, Height), y => map[y * Width + Width / 2] < 255);

        var corner = Highways.Paint(Heights((_, _) => 0.5f), [new TradeRoute((0.01, 0.1), (1, 0))]).Pixels;
        Assert.True(IsRoad(corner, 0, 0.0005));
    }

    [Fact]
    public void Nobody_cuts_corners_along_the_maps_edges()
    {
        Assert.Equal([1, 63, 64, 65], RouteGrid.Adjacent(0).Order());
        Assert.Equal([4, 6, 69], RouteGrid.Adjacent(5).Order());
        Assert.Equal([576, 641, 703, 704], RouteGrid.Adjacent(640).Order());
        Assert.Equal(8, RouteGrid.Adjacent(645).Count());
    }

    [Fact]
    public void Cities_that_trade_share_one_road_as_long_as_both_stand()
    {
        using var screen = new OpenGameScreen();
        var partner = new LMCity { SiteID = "partner", X = 0.5, Y = 0.5, Elevation = 0.6, Population = 1000, Habitations = 1000 };
        screen.Game.Cities.Add(partner);
        screen.City.TradeRoutes.Add(partner.SiteID);
        partner.TradeRoutes.Add(screen.City.SiteID);
        screen.Hand.Wait(3);
        Assert.Single(screen.App.Sky.Globe.Routes);

        partner.Remove(screen.Game);
        screen.Hand.Wait(5);
        Assert.Equal((0, 0), (screen.App.Sky.Globe.Routes.Count, screen.City.TradeRoutes.Count));
    }

    private static bool IsRoad(byte[] map, double x, double y) => map[(int)((1 - y) * Height) * Width + (int)(x * Width)] < 200;

    private static HeightMap Heights(Func<int, int, float> height)
    {
        var share = new float[RouteGrid.Columns * RouteGrid.Rows];
        for (var i = 0; i < share.Length; i++) share[i] = height(i % RouteGrid.Columns, i / RouteGrid.Columns);
        return new HeightMap(RouteGrid.Columns, RouteGrid.Rows, share, share);
    }
}
