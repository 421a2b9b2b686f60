namespace Oravine.Model.Tests;

public class HeightMapTests
{
    private static readonly HeightMap Steps = GeneratedHeights.FromShares(4, 2, [0, 0.2f, 0.4f, 0.6f, 0.2f, 0.4f, 0.6f, 0.8f]);

    [Theory]
    [InlineData(0.125, 0, 0)]
    [InlineData(0.25, 0.25, 0.1)]
    [InlineData(0.25, 0.5, 0.2)]
    [InlineData(0, 0, 0.3)]     // halfway between the last column and the first
    [InlineData(1, 0, 0.3)]
    [InlineData(0.125, 1, 0.2)]
    public void Reads_smoothly_and_round_the_world(double u, double v, float share) => Assert.Equal(share, Steps.ShareAt(u, v), 5);

    [Fact]
    public void Sites_stand_on_the_mean_of_nine_points_counted_from_the_top_edge()
    {
        var shares = new float[64 * 32];
        for (var i = 0; i < shares.Length; i++) shares[i] = i / 64 / 31f;
        var slope = GeneratedHeights.FromShares(64, 32, shares);

        Assert.Equal(1, slope.ElevationAt(0.5, 0), 0.02);
        Assert.Equal(0, slope.ElevationAt(0.5, 1), 0.02);
        Assert.Equal(0.75, slope.ElevationAt(0, 0.25), 0.03);
    }

    [Fact]
    public void A_fitted_scale_puts_the_shore_where_it_floods_the_wanted_part()
    {
        var km = Enumerable.Range(0, 64 * 32).Select(i => i % 64 / 8f - 4).ToArray();
        var scale = HeightScale.Fit(km, 64, shoreShare: 0.6f, flooded: 0.25f);

        Assert.Equal(-2, scale.ShoreKm, 0.2);
        Assert.Equal(0.6f, scale.Share(scale.ShoreKm));
        Assert.Equal((0f, 1f), (scale.Share(-9), scale.Share(9)));
    }
}
