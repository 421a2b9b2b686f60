/*
 * Checks the list of refused names, which is split at commas and line breaks with blanks trimmed
 * and empty entries dropped, and which refuses only whole names in the same case; a list file that
 * doesn't exist refuses nothing.
 */
namespace Oravine.Model.Tests;

public class ShieldingThesaurusTests
{
    [Theory]
    [InlineData("apple", true)]
    [InlineData("pear", true)]
    [InlineData("plum", true)]
    [InlineData("Pear", false)]
    [InlineData("apples", false)]
    [InlineData("", false)]
    public void Whole_names_are_refused_in_exactly_that_spelling(string name, bool expected) =>
        Assert.Equal(expected, new ShieldingThesaurus("apple, pear,,\nplum\n").IsSensitiveWords(name));

    [Fact]
    public void Without_a_list_nothing_is_refused() => Assert.False(ShieldingThesaurus.Read("/no such/list.txt").IsSensitiveWords("apple"));
}
