namespace Oravine.Model.Tests;

public class ReadingTests
{
    [Theory]
    [InlineData(50, 0, 100, false, 0.5, 1, false)]
    [InlineData(100, 0, 100, false, 1, 0, false)]
    [InlineData(120, 0, 100, false, 1, 0, true)]
    [InlineData(120, 0, 100, true, 1, 0, false)]
    [InlineData(-1, 0, 100, true, 0, 0, true)]
    [InlineData(5, 5, 5, false, 0, 0, false)]
    public void A_value_has_its_place_in_the_band(
        double value, double low, double high, bool isOneSided, double position, double score, bool isOutside)
    {
        var reading = new Reading(value, low, high, IsOneSided: isOneSided);
        Assert.Equal((position, score, isOutside), (reading.Position, reading.Score, reading.IsOutside));
    }

    [Theory]
    [InlineData(0.4, 0)]
    [InlineData(1, 0)]
    [InlineData(6, 1)]
    [InlineData(10, 2)]
    [InlineData(-50, -3)]
    [InlineData(216, 3)]
    [InlineData(217, 4)]
    public void Each_step_of_growth_has_an_arrow(double change, int arrows) => Assert.Equal(arrows, new Reading(0, 0, 1, change).Arrows);
}
