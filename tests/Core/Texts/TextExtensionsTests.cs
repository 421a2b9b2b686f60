/*
 * Checks string and date helpers: parting joined words, finding offensive words in names and
 * writing out dates.
 */
namespace Oravine.Core.Tests;

public class TextExtensionsTests
{
    [Theory]
    [InlineData("SkyFarm", "Sky Farm")]
    [InlineData("Already Spaced", "Already Spaced")]
    [InlineData("ABc", "A Bc")]
    [InlineData("", "")]
    public void Joined_words_are_parted(string joined, string expected) =>
        Assert.Equal(expected, joined.InsertSpaceBeforeUpperCase());

    /// <summary>
    /// Bas Tard counts in spite of its space, but letters that meet by chance across the space in
    /// New Shoreline don't.
    /// </summary>
    [Theory]
    [InlineData("New Shoreline", false)]
    [InlineData("Old Bas Tard", true)]
    [InlineData("CRAPOLA", true)]
    public void Offensive_words_are_found_inside_names(string name, bool expected) =>
        Assert.Equal(expected, name.ContainsProfanity());

    [Fact]
    public void Dates_name_the_month()
    {
        var date = new DateTime(2031, 1, 5, 15, 4, 0);

        Assert.Equal("January 5, 2031 3:04 PM", date.ToLocalizedString());
    }
}
