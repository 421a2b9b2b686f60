/*
 * Checks the texts for durations and Roman numerals, and rounding to a multiple.
 */
using Style = Oravine.Core.TRDurationStringStyle;

namespace Oravine.Core.Tests;

public class TRConstantsTests
{
    /// <summary>
    /// A larger unit starts only above its own length, so 60 stays "60 seconds" and 3600 "60
    /// minutes", while 3661 = 3600 + 60 + 1 shows all three. Negative time counts as zero, and only
    /// the abbreviated style groups the digits of 1000 days.
    /// </summary>
    [Theory]
    [InlineData(-5, "0 seconds", "0s", "00")]
    [InlineData(1, "1 second", "1s", "01")]
    [InlineData(60, "60 seconds", "60s", "60")]
    [InlineData(3600, "60 minutes, 0 seconds", "60m 0s", "60:00")]
    [InlineData(3661, "1 hour, 1 minute, 1 second", "1h 1m 1s", "01:01:01")]
    [InlineData(86_400, "24 hours, 0 minutes, 0 seconds", "24h 0m 0s", "24:00:00")]
    [InlineData(86_400_000, "1000 days, 0 hours, 0 minutes, 0 seconds", "1,000d 0h 0m 0s", "1000:00:00:00")]
    public void Durations(long seconds, string english, string abbreviated, string clock)
    {
        Assert.Equal(english, TRConstants.StringWithDurationAndStyle(seconds, Style.English, hideZeroes: false));
        Assert.Equal(abbreviated, TRConstants.StringWithDurationAndStyle(seconds, Style.Abbreviated, hideZeroes: false));
        // The clock keeps its zeroes even when asked to hide them, as "60:00" would lose its
        // meaning without them.
        Assert.Equal(clock, TRConstants.StringWithDurationAndStyle(seconds, Style.Clock, hideZeroes: true));
    }

    /// <summary>
    /// 90,001 is 86,400 + 3,600 + 1, so the empty minutes drop out. Zero still shows its seconds,
    /// since otherwise no text would be left.
    /// </summary>
    [Theory]
    [InlineData(0, "0s")]
    [InlineData(7200, "2h")]
    [InlineData(90_001, "1d 1h 1s")]
    public void Empty_units_can_be_hidden(long seconds, string expected) =>
        Assert.Equal(expected, TRConstants.StringWithDurationAndStyle(seconds, Style.Abbreviated, hideZeroes: true));

    [Theory]
    [InlineData(0, "")]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(3999, "MMMCMXCIX")]
    public void Roman_numerals(int number, string expected) =>
        Assert.Equal(expected, TRConstants.StringWithRomanNumeral(number));

    [Fact]
    public void Roman_numerals_have_their_limits()
    {
        // 3999 is the largest number accepted; zero gives an empty text, but a negative number
        // throws.
        Assert.Throws<ArgumentOutOfRangeException>(() => TRConstants.StringWithRomanNumeral(4000));
        Assert.Throws<ArgumentOutOfRangeException>(() => TRConstants.StringWithRomanNumeral(-1));
    }

    /// <summary>
    /// 25 / 10 is 2.5 and goes to 2, 35 / 10 is 3.5 and goes to 4.
    /// </summary>
    [Theory]
    [InlineData(25, 20)]
    [InlineData(35, 40)]
    public void The_middle_between_two_multiples_goes_to_the_even_one(float num, float expected) =>
        Assert.Equal(expected, TRConstants.TRRoundByFactor(num, 10));
}
