/*
 * Checks made-up words against regular expressions that restate the two grammars, with a seeded
 * Chance so that each run sees the same words.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

public class WordGeneratorTests
{
    // One or two middle syllables, between a start with or without consonant and an end with or without vowel.
    private const string Names = "^(gr|st|th|[bdgklmnprstvz])?[aeiou]"
        + "((gr|ll|rs|st|th|[bdfgklmnprstvwz])[aeiou]){1,2}(nt|[dlnrst])(ey|oi|[aeiouy])?$";

    /// <summary>
    /// Unlike a name, a species may begin with ae or iu, and its closing consonants come from a
    /// much smaller set.
    /// </summary>
    private const string Species = "^(gr|ph|sph|st|tr|[bdglmnprstv])?(ae|iu|[aeo])"
        + "((gr|rs|st|th|tr|[bcdfglmnprstv])[aeiouy]){1,2}(ns|nx|[rsx])(ae|[aeiou])?$";

    [Theory]
    [InlineData("names", Names)]
    [InlineData("species", Species)]
    public void Words_follow_their_grammar(string grammar, string pattern)
    {
        var generator = new WordGenerator(grammar, new Chance(7));
        var words = Enumerable.Range(0, 2000).Select(_ => generator.Name()).ToList();

        Assert.All(words, word => Assert.Matches(pattern, word));
        // A generator that kept to the grammar but repeated a few words would pass the check
        // above, so half of the words must differ.
        Assert.True(words.Distinct().Count() > 1000);
    }

    [Fact]
    public void Short_letter_groups_stand_for_themselves() =>
        Assert.Equal("sphba", new WordGenerator("names", new Chance(1)).ReplaceKey("sph,b,a"));
}
