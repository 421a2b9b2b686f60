/*
 * Checks how values are put into texts with printf-like placeholders, and how Localization spaces
 * East Asian punctuation around them.
 */
namespace Oravine.Core.Tests;

public class PlaceholdersTests
{
    /// <summary>
    /// Values go in by order or by number. When they run out the placeholder stays, and so does a
    /// text that names number 2 but not number 1.
    /// </summary>
    [Theory]
    [InlineData("Nothing to fill", "Nothing to fill")]
    [InlineData("%d of %@, %.1f and %lu", "1 of 2, 3 and 4", "1", "2", "3", "4")]
    [InlineData("%d of %@", "1 of %@", "1")]
    [InlineData("%@%% at 100%, +5% d", "7% at 100%, +5% d", "7")]
    [InlineData("%2$@ before %1$.1f, but %@", "B before A, but %@", "A", "B")]
    [InlineData("%2$@ twice: %2$@", "%2$@ twice: %2$@", "A", "B")]
    [InlineData("%1$@ and again %1$@", "A and again A", "A")]
    [InlineData(@"two\nlines", "two\nlines")]
    public void Values_take_their_places(string text, string expected, params string[] values) =>
        Assert.Equal(expected, Placeholders.Fill(text, values));

    [Theory]
    [InlineData("%@")]
    [InlineData("100%%")]
    [InlineData("%1$@")]
    [InlineData(@"C:\new")]
    public void A_name_that_looks_like_a_placeholder_stays_a_name(string city)
    {
        // The city goes in first and may look like a placeholder itself, so 5 must land in the
        // text's own %d.
        Assert.Equal($"{city} has 5 people", Placeholders.Fill("%@ has %d people", city, "5"));
        Assert.Equal($"5 people in {city}", Placeholders.Fill("%2$d people in %1$@", city, "5"));
    }

    [Fact]
    public void The_second_kit_spaces_East_Asian_marks() =>
        Assert.Equal("好! 2、 3。 ", Localization.StringForKey("好！%@、3。", "2"));
}
