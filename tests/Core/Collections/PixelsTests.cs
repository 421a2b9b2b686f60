/*
 * Crops and averages a picture whose colours tell each pixel's place, so the bytes show which
 * block was taken.
 */
namespace Oravine.Core.Tests;

public class PixelsTests
{
    // Each pixel's red tells its column, its green the row.
    private readonly Pixels picture = new(4, 3,
        [.. Enumerable.Range(0, 12).SelectMany(i => new[] { (byte)(i % 4 * 10), (byte)(i / 4), (byte)7, (byte)255 })]);

    [Theory]
    [InlineData(1.9, -1.2, 2, 2, 10, 1)]
    [InlineData(3, 2, 2, 2, 20, 1)]
    [InlineData(-5, 0, 99, 99, 0, 0)]
    public void A_cropped_block_lies_inside(double x, double y, double width, double height, byte red, byte green)
    {
        var block = picture.CropAtRect(x, y, width, height);

        Assert.Equal(Math.Min((int)width, 4) * Math.Min((int)height, 3) * 4, block.Rgba.Length);
        Assert.Equal([red, green], block.Rgba[..2]);
        // The third byte from the end is the last pixel's green, hence the block's last row.
        Assert.Equal(green + block.Height - 1, block.Rgba[^3]);
    }

    [Fact]
    public void The_average_is_cut_to_whole_numbers()
    {
        Assert.Equal((15, 1, 7, 255), picture.AverageColor());
        // Greens 0, 0, 1, 1 average 0.5, which is cut to 0.
        Assert.Equal((5, 0, 7, 255), picture.CropAtRect(0, 0, 2, 2).AverageColor());
    }
}
