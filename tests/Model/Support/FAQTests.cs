namespace Oravine.Model.Tests;

public sealed class FAQTests
{
    [Fact]
    public void Groups_hold_questions_and_these_answers_with_figures()
    {
        var faq = FAQ.Read("""
            # A note.
            == Towns
            ? How large?
            Up to level {highestMineLevel}.
            Or so.
            -> Where?

            == Places
            ? Where?
            Here.
            """);

        Assert.Equal(["Towns", "Places"], faq.Categories.Select(group => group.Title));
        var entry = faq.EntryFor("How large?")!;
        Assert.Equal("Up to level 5.\n\nOr so.", entry.Read(new LMGame()));
        Assert.Equal("Here.", faq.EntryFor(entry.Further.Single())!.Answer.Single().Text);
        Assert.Equal(["Towns", "How large?", "Up to level %@.", "Or so.", "Places", "Where?", "Here."], faq.Texts);
    }

    [Theory]
    [InlineData("? Why?", "Line 1 of the questions belongs to no group.")]
    [InlineData("== A\nBecause.", "Line 2 of the questions answers no question.")]
    [InlineData("== A\n? Why?\nFor {nothing}.", "Line 3 of the questions wants to know \"nothing\".")]
    [InlineData("== A\n? Why?\n-> Who?", "An answer leads to \"Who?\", which nobody asks.")]
    public void A_slip_is_told_with_its_place(string text, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => FAQ.Read(text)).Message);
}
