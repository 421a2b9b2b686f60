namespace Oravine.Model.Tests;

public class PlacementTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(0.06, 0, false, false, SitePlacement.Allowed)]
    [InlineData(0.06, 0, false, true, SitePlacement.TooClose)]
    [InlineData(0.06, 0, true, false, SitePlacement.TooClose)]
    [InlineData(0.08, 0, true, true, SitePlacement.Allowed)]
    [InlineData(0, 0.15, true, true, SitePlacement.TooClose)]
    [InlineData(0, 0.17, true, true, SitePlacement.Allowed)]
    [InlineData(0.95, 0, true, true, SitePlacement.TooClose)]
    public void Sites_keep_their_distance_round_the_whole_globe(double right, double down, bool nextToCity, bool isCity, SitePlacement expected)
    {
        var game = Game();
        if (nextToCity) game.Cities.Add(new LMCity { X = 0.04, Y = 0.5 });
        else game.Outposts.Add(new LMOutpost { X = 0.04, Y = 0.5 });

        Assert.Equal(expected, LMCity.CanFoundSiteAtCoordinatesXAndY(game, 0.04 + right, 0.5 + down, isCity));
    }

    [Theory]
    [InlineData(LMPlanetSize.Tiny, 0.24)]
    [InlineData(LMPlanetSize.Huge, 0.048)]
    public void A_small_world_has_room_for_few(LMPlanetSize size, double distance)
    {
        var game = Game();
        game.PlanetSize = size;
        game.Cities.Add(new LMCity { X = 0.5, Y = 0.5 });

        Assert.Equal(SitePlacement.TooClose, At(distance - 0.001));
        Assert.Equal(SitePlacement.Allowed, At(distance + 0.001));

        SitePlacement At(double away) => LMCity.CanFoundSiteAtCoordinatesXAndY(game, 0.5 + away, 0.5, isCity: true);
    }

    [Fact]
    public void Neighbours_count_before_villages_and_villages_before_the_ground()
    {
        var game = Game();
        world.Elevation = 0;
        game.BaseSeaLevel = 1_000_000;

        Assert.Equal(SitePlacement.UnderWater, Here());
        game.Natives.Villages.Add(new LMVillage { X = 0.52, Y = 0.5 });
        Assert.Equal(SitePlacement.TooCloseToVillage, Here());
        game.Outposts.Add(new LMOutpost { X = 0.5, Y = 0.5 });
        Assert.Equal(SitePlacement.TooClose, Here());

        (game.Outposts, game.Natives.Villages, game.BaseSeaLevel, game.BaseHeat) = ([], [], 0, 1_800_000);
        Assert.Equal(SitePlacement.UnderLava, Here());

        SitePlacement Here() => LMCity.CanFoundSiteAtCoordinatesXAndY(game, 0.5, 0.5, isCity: false);
    }

    /// <summary>Near an edge of the map it doesn't stand in their middle.</summary>
    [Theory]
    [InlineData(0.5, 0.5, 0.4733, 0.4467)]
    [InlineData(0.01, 0.99, 0, 0.8933)]
    [InlineData(0.99, 0.01, 0.9467, 0)]
    public void A_sites_surroundings_never_leave_the_map(double x, double y, double left, double top)
    {
        var area = new LMOutpost { X = x, Y = y }.ViewArea(Game());

        Assert.Equal((left, top), (Math.Round(area.Left, 4), Math.Round(area.Top, 4)));
    }

    private LMGame Game()
    {
        var game = world.Game("Venus");
        (game.PlanetSize, game.BaseHeat, game.AirPressure) = (LMPlanetSize.Normal, 300_000, 100_000);
        return game;
    }
}
