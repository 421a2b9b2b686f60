namespace Oravine.Core.Tests;

public class NumberParsingTests
{
    [Theory]
    [InlineData(null, 0)]
    [InlineData(" -7 ", -7)]
    [InlineData("12.0", 12)]
    [InlineData("1e3", 1000)]
    public void Whole_numbers(string? text, int expected) => Assert.Equal(expected, text.intValue());

    [Theory]
    [InlineData("1,5", 1.5)]
    [InlineData(" +2.5e1", 25)]
    [InlineData("", 0)]
    public void Fractions(string text, double expected) => Assert.Equal(expected, text.doubleValue());

    [Fact]
    public void A_comma_means_something_else_to_each()
    {
        Assert.Equal(1.234f, "1,234".floatValue());
        Assert.Equal(1234567, "1,234,567".longValue());
        Assert.Throws<FormatException>(() => "1,000".intValue());
    }

    [Fact]
    public void What_does_not_fit_is_told()
    {
        Assert.Throws<OverflowException>(() => "2147483648".intValue());
        Assert.Throws<OverflowException>(() => "3.5".intValue());
        Assert.Throws<OverflowException>(() => "1e39".floatValue());
        Assert.Throws<FormatException>(() => "".floatValue());
        Assert.Throws<FormatException>(() => "NaN".doubleValue());
        Assert.Throws<FormatException>(() => "yes".boolValue());
        Assert.True("TRUE".boolValue());
    }

    [Theory]
    [InlineData(0, 4, "0")]
    [InlineData(27, 4, "123")]
    [InlineData(61, 62, "Z")]
    [InlineData(62, 62, "10")]
    public void Other_bases(int number, int numberBase, string expected) =>
        Assert.Equal(expected, NumberParsing.formatNumberToBase(number, numberBase));
}
