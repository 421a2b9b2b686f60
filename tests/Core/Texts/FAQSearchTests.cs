namespace Oravine.Core.Tests;

public sealed class FAQSearchTests
{
    [Theory]
    [InlineData("city water", "Will rising water flood my city?", "Will rising [water] flood my [city]?")]
    [InlineData("The WATER, the water!", "Why is there no water?", "Why is there no [water]?")]
    [InlineData("out", "Where are the outposts?", "Where are the [out]posts?")] // alone, a common word counts
    [InlineData("how do I get points", "How do I get Lumora Points?", "[How] [do] [I] [get] Lumora [Points]?")]
    [InlineData("city lights", "Will rising water flood my city?", null)]
    [InlineData("怎么建城市", "怎样建立新的城市？", "怎样[建]立新的[城市]？")]
    [InlineData("火星city", "火星上的 City", "[火星]上的 [City]")]
    [InlineData("没钱了", "怎样赚钱？", "怎样赚[钱]？")]
    [InlineData("为什么", "为什么水位自己在上升？", "[为什么]水位自己在上升？")]
    public void All_words_that_tell_something_must_be_there(string query, string question, string? marked) =>
        Assert.Equal(marked, new FAQSearch(query).Mark(question, "[", "]"));

    [Theory]
    [InlineData("")]
    [InlineData("  ?! ")]
    public void Without_a_word_nothing_is_looked_for(string query) => Assert.Empty(new FAQSearch(query).Terms);
}
