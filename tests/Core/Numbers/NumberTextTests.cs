/*
 * Pins down the texts shown for numbers, sums and points, and two calculations whose exact results
 * matter.
 */
namespace Oravine.Core.Tests;

public class NumberTextTests
{
    /// <summary>
    /// Halves go to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. The sign follows the
    /// rounded value: -0.4 becomes 0 and gets a plus.
    /// </summary>
    [Theory]
    [InlineData(1234567.4, 0, "+1,234,567")]
    [InlineData(2.34, 1, "+2.3")]
    [InlineData(-2.34, 1, "-2.3")]
    [InlineData(2.5, 0, "+2")]
    [InlineData(3.5, 0, "+4")]
    [InlineData(0, 0, "+0")]
    [InlineData(-0.4, 0, "+0")]
    [InlineData(-0.0, 2, "+0.00")]
    [InlineData(-0.5, 1, "-0.5")]
    public void Signs_and_halves(double value, int decimals, string expected)
    {
        Assert.Equal(expected, LMConstants.LMAddPlusIfNecessary(value, decimals));
        // Without its plus, the same expected text serves the unsigned form.
        Assert.Equal(expected.TrimStart('+'), NumberText.Of(value, decimals));
    }

    [Fact]
    public void Money_is_counted_in_thousands()
    {
        Assert.Equal("1,500\u00A0Credits", LMConstants.LMFormatCurrency(1.5));
        Assert.Equal("-2,000\u00A0Credits", LMConstants.LMFormatCurrency(-2));
        Assert.Equal(LMConstants.LMFormatCurrency(2.6775), LMConstants.LMFormatCurrency(2.6774998)); // the same sum, in single precision
        Assert.Equal("+0\u00A0Credits", LMConstants.LMFormatCurrencyWithPlus(0));
        Assert.Equal("+1,200 LP", LMConstants.LMFormatLumoraPointsWithPlus(1200));
        Assert.Equal("-5 LP", LMConstants.LMFormatLumoraPointsWithPlus(-5));
    }

    /// <summary>
    /// The distance from the target is measured against the farther end of 0 to 1: for 0.8 and 0.2
    /// that is 1 - 0.6 / 0.8 = 0.25.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0.5, 1)]
    [InlineData(0, 0.5, 0)]
    [InlineData(1, 0.5, 0)]
    [InlineData(0.8, 0.2, 0.25)]
    public void Accuracy_falls_to_nothing_at_the_far_end(double ratio, double target, double expected) =>
        Assert.Equal(expected, LMConstants.LMRatioAccuracy(ratio, target), 1e-6);

    [Fact]
    public void The_largest_biomass_keeps_its_single_precision_third()
    {
        Assert.Equal(900_000, LMConstants.LMGameMaximumBiomass(3));
        // A third in single precision is slightly too large, which adds 0.0089 to 300,000; four
        // decimals are compared to catch a change to double.
        Assert.Equal(300_000.0089, LMConstants.LMGameMaximumBiomass(1), 4);
    }
}
