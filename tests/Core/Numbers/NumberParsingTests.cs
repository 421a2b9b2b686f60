/*
 * Pins down how texts become numbers and which exception tells of a failure: FormatException for
 * what is no number, OverflowException for what the type cannot hold, a fraction asked for as an
 * int included. Null gives 0 for an int and empty text 0 for a double, but empty text throws for a
 * float.
 */
namespace Oravine.Core.Tests;

public class NumberParsingTests
{
    [Theory]
    [InlineData(null, 0)]
    [InlineData(" -7 ", -7)]
    [InlineData("12.0", 12)]
    [InlineData("1e3", 1000)]
    public void Whole_numbers(string? text, int expected) => Assert.Equal(expected, text.IntValue());

    [Theory]
    [InlineData("1,5", 1.5)]
    [InlineData(" +2.5e1", 25)]
    [InlineData("", 0)]
    public void Fractions(string text, double expected) => Assert.Equal(expected, text.DoubleValue());

    [Fact]
    public void A_comma_means_something_else_to_each()
    {
        // A lone comma is a decimal sign to FloatValue, LongValue drops commas as grouping, and
        // IntValue refuses them.
        Assert.Equal(1.234f, "1,234".FloatValue());
        Assert.Equal(1234567, "1,234,567".LongValue());
        Assert.Throws<FormatException>(() => "1,000".IntValue());
    }

    [Fact]
    public void What_does_not_fit_is_told()
    {
        Assert.Throws<OverflowException>(() => "2147483648".IntValue());
        Assert.Throws<OverflowException>(() => "3.5".IntValue());
        Assert.Throws<OverflowException>(() => "1e39".FloatValue());
        Assert.Throws<FormatException>(() => "".FloatValue());
        Assert.Throws<FormatException>(() => "NaN".DoubleValue());
        Assert.Throws<FormatException>(() => "yes".BoolValue());
        Assert.True("TRUE".BoolValue());
    }

    /// <summary>
    /// 27 in base 4 is 1 * 16 + 2 * 4 + 3, so "123"; Z is the last digit of base 62, after which 62
    /// needs two.
    /// </summary>
    [Theory]
    [InlineData(0, 4, "0")]
    [InlineData(27, 4, "123")]
    [InlineData(61, 62, "Z")]
    [InlineData(62, 62, "10")]
    public void Other_bases(int number, int numberBase, string expected) =>
        Assert.Equal(expected, NumberParsing.FormatNumberToBase(number, numberBase));
}
