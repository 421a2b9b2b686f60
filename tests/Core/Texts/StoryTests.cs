/*
 * Plays a small branching script and checks which lines are told, which texts are collected and
 * which scripts are refused. Story.Read parses, Begin gives a teller for a named part, and then
 * Next and Choose take turns until no answers are left.
 */
namespace Oravine.Core.Tests;

public class StoryTests
{
    private const string Door = """
        # Two ways through a door.
        == Door
        R: Who is there?
        > Me.
            R: Who is me?
            > [The wind]
                -> Wind
            > [Nobody]
        > [Say nothing]
            N: ...
        A: Come in.

        == Wind
        C: It blows.
        """;

    /// <summary>
    /// With 0 1, Me is spoken as X, but Nobody stands in brackets and isn't. That branch has no
    /// jump, so the story goes on with Come in.
    /// </summary>
    [Theory]
    [InlineData("0 0", "R: Who is there? / X: Me. / R: Who is me? / C: It blows.")]
    [InlineData("0 1", "R: Who is there? / X: Me. / R: Who is me? / A: Come in.")]
    [InlineData("1", "R: Who is there? / N: ... / A: Come in.")]
    public void Answers_lead_apart_and_together_again(string answers, string told)
    {
        var teller = Story.Read(Door).Begin("Door");
        var chosen = new Queue<int>(answers.Split(' ').Select(int.Parse));
        var lines = new List<string>();
        // Next gives null both at a choice and at the end; an empty Answers tells the two apart.
        while (true)
        {
            while (teller.Next() is { } line) lines.Add($"{line.Speaker}: {line.Text}");
            if (teller.Answers.Count == 0) break;
            teller.Choose(chosen.Dequeue());
        }

        Assert.Equal(told, string.Join(" / ", lines));
        Assert.Empty(chosen);
    }

    /// <summary>
    /// Bracketed answers are listed without their brackets, although they aren't spoken. The order
    /// doesn't matter.
    /// </summary>
    [Fact]
    public void All_that_can_be_read_is_known() => Assert.Equivalent(
        new[] { "Who is there?", "Me.", "Who is me?", "The wind", "Nobody", "Say nothing", "...", "Come in.", "It blows." },
        Story.Read(Door).Texts, strict: true);

    [Theory]
    [InlineData("R: Before any part")]
    [InlineData("== Part\nNobody speaks")]
    [InlineData("== Part\n    R: Below nothing")]
    [InlineData("== Part\n-> Elsewhere")]
    public void Mistakes_are_told(string text) => Assert.Throws<FormatException>(() => Story.Read(text));
}
