/*
 * Checks noise by its statistics and by how neighbouring values differ, as single values say
 * little.
 */
namespace Oravine.Core.Tests;

public class NoiseTests
{
    [Fact]
    public void Noise_is_smooth_and_uses_its_whole_range()
    {
        const int steps = 200_000;
        // The first coordinate runs from -500 to almost 1500, so negative input and the crossing
        // of zero are covered too.
        var line = Enumerable.Range(0, steps).Select(i => Noise.Perlin(i * 0.01 - 500, i * 0.0037)).ToList();

        Assert.InRange(line.Min(), 0, 0.15);
        Assert.InRange(line.Max(), 0.85, 1);
        Assert.Equal(0.5, line.Average(), 0.02);
        Assert.All(line.Zip(line.Skip(1)), pair => Assert.True(Math.Abs(pair.First - pair.Second) < 0.03));
    }

    [Fact]
    public void A_wrapped_map_has_no_seam()
    {
        const int width = 200, height = 60;
        var map = Noise.WrappedPerlinMapOfSizeAndContrast(new Chance(3), width, height, contrast: 1);

        // Mean difference between two columns over all rows; the map lies row by row, so a cell is
        // at y * width + column.
        double Step(int left, int right) =>
            Enumerable.Range(0, height).Average(y => Math.Abs(map[y * width + left] - map[y * width + right]));

        Assert.Equal(Step(width - 2, width - 1), Step(width - 1, 0), 0.01);
        // Distant columns must differ clearly, or a flat map would pass the seam check as well.
        Assert.True(Step(width / 2, 0) > 0.1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Maps_hold_shares_and_repeat_with_their_seed(bool addDetailing)
    {
        float[] Map() => Noise.PerlinMapOfSizeAndContrast(new Chance(11), 120, 80, contrast: 1.5f, addDetailing);

        Assert.All(Map(), value => Assert.InRange(value, 0, 1));
        Assert.Equal(Map(), Map());
    }
}
