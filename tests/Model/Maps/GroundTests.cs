namespace Oravine.Model.Tests;

public class GroundTests
{
    private const int Width = 128;

    public static TheoryData<string> Worlds => [.. WorldPreset.All.Select(preset => preset.World)];

    [Theory, MemberData(nameof(Worlds))]
    public void Every_named_world_has_land_and_sea_at_its_ideal_level(string world)
    {
        var heights = Shape(world);
        var ideal = WorldPreset.Of(world)!.IdealWater;

        Assert.InRange(Flooded(heights, ideal), 0.3, 0.85);
        Assert.InRange(Flooded(heights, ideal / 2), 0.002, Flooded(heights, ideal) * 0.9);
        Assert.InRange(Flooded(heights, (1 + ideal) / 2), Flooded(heights, ideal) * 1.1, 0.9999);
        Assert.All(heights.Share, share => Assert.InRange(share, 0, 1));
    }

    [Theory]
    [InlineData("Earth")]
    [InlineData("Europa")]
    [InlineData("Mars")]
    [InlineData("Titan")]
    public void No_seam_shows_where_the_map_closes(string world)
    {
        var heights = Shape(world);

        var across = Enumerable.Range(0, heights.Height).Average(y => Math.Abs(At(0, y) - At(Width - 1, y)));
        var elsewhere = Enumerable.Range(0, heights.Height).Average(y => Math.Abs(At(Width / 3, y) - At(Width / 3 - 1, y)));

        Assert.InRange(across, 0, elsewhere * 2.5);

        float At(int x, int y) => heights.Share[y * Width + x];
    }

    [Fact]
    public void Mars_is_dry_at_first_and_later_floods_its_north_and_its_great_basins()
    {
        var mars = Ground.Shape(GroundRules.Of("Mars")!, 1024).Heights;

        Assert.All(mars.Share, share => Assert.True(share > 0.012, $"{share} would be wet at the start"));
        Assert.InRange(Flooded(mars, 0.2), 0.32, 0.40);
        AssertHeight(-133.8, 17.4, 0.75, 1);      // the flank of the highest volcano
        AssertHeight(70, -42, 0, 0.09);           // the deepest basin
        AssertHeight(-44, -49, 0.12, 0.2);
        AssertHeight(-60, 65, 0.05, 0.2);         // the northern plain
        AssertHeight(-63, -13, 0.05, 0.2);        // the great canyon
        AssertHeight(0, -60, 0.25, 0.45);         // the southern highlands

        void AssertHeight(double longitude, double latitude, double from, double to) =>
            Assert.InRange(mars.ShareAt((longitude + 180) / 360, (latitude + 90) / 180), from, to);
    }

    /// <summary>By the level of the sea at the start of a game.</summary>
    [Theory]
    [InlineData("Earth")]
    [InlineData("Lethe")]
    [InlineData("Chibania")]
    public void The_first_cities_and_villages_stand_on_dry_land(string world)
    {
        var game = new TestWorld().Game(world);
        game.SetupPlanetSpecifics();
        LMSite[] sites = [.. game.Cities, .. game.Natives.Villages];

        Assert.NotEmpty(sites);
        Assert.All(sites, site =>
            Assert.InRange(Shape(world, 256).ElevationAt(site.X, site.Y), WorldPreset.StartOf(world).WaterLevel + 0.002, 1));
    }

    [Fact]
    public void A_world_is_always_shaped_alike() =>
        Assert.Equal(Ground.Shape(GroundRules.Of("Io")!, 128).Heights.Km, Ground.Shape(GroundRules.Of("Io")!, 128).Heights.Km);

    private static readonly Dictionary<(string, int), HeightMap> Shaped = [];

    private static HeightMap Shape(string world, int width = Width) => Shaped.TryGetValue((world, width), out var known)
        ? known
        : Shaped[(world, width)] = Ground.Shape(GroundRules.Of(world)!, width).Heights;

    private static double Flooded(HeightMap heights, double level)
    {
        double sea = 0, all = 0;
        for (var i = 0; i < heights.Share.Length; i++)
        {
            var area = Math.Sin((i / heights.Width + 0.5) / heights.Height * Math.PI);
            all += area;
            if (heights.Share[i] < level) sea += area;
        }

        return sea / all;
    }
}
