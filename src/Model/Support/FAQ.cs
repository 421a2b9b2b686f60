using System.Text.RegularExpressions;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What players ask, with answers, read from a text file whose head explains how it is written.</summary>
public sealed partial record FAQ(IReadOnlyList<FAQCategory> Categories)
{
    private const string Group = "== ", Question = "? ", Further = "-> ", Note = "#";

    /// <summary>Everything that can be read in it, in English.</summary>
    public IEnumerable<string> Texts => Categories
        .SelectMany(category => category.Entries.SelectMany(entry => entry.Answer.Select(part => part.Text).Prepend(entry.Question)).Prepend(category.Title))
        .Distinct();

    /// <summary>The first of that wording.</summary>
    public FAQEntry? EntryFor(string question) =>
        Categories.SelectMany(category => category.Entries).FirstOrDefault(entry => entry.Question == question);

    /// <summary>A mistake in the file is told with its line.</summary>
    public static FAQ Read(string text)
    {
        List<FAQCategory> categories = [];
        List<FAQEntry> entries = [];
        var number = 0;
        foreach (var line in text.Split('\n').Select(line => line.Trim()))
        {
            number++;
            if (line == "" || line.StartsWith(Note, StringComparison.Ordinal)) continue;

            if (After(Group, line) is { } title) categories.Add(new(title, entries = []));
            else if (categories.Count == 0) throw Slip("belongs to no group");
            else if (After(Question, line) is { } question) entries.Add(new(question, [], []));
            else if (entries.Count == 0) throw Slip("answers no question");
            else if (After(Further, line) is { } further) entries[^1] = entries[^1] with { Further = [.. entries[^1].Further, further] };
            else entries[^1] = entries[^1] with { Answer = [.. entries[^1].Answer, Part(line)] };
        }

        var faq = new FAQ(categories);
        var lost = categories.SelectMany(category => category.Entries).SelectMany(entry => entry.Further).FirstOrDefault(further => faq.EntryFor(further) is null);
        return lost is null ? faq : throw new FormatException($"An answer leads to \"{lost}\", which nobody asks.");

        FormatException Slip(string what) => new($"Line {number} of the questions {what}.");

        FAQParagraph Part(string line)
        {
            string[] figures = [.. Figure().Matches(line).Select(figure => figure.Groups[1].Value)];
            return figures.FirstOrDefault(name => !FAQFigures.Names.Contains(name)) is { } unknown
                ? throw Slip($"wants to know \"{unknown}\"")
                : new(Figure().Replace(line, "%@"), figures);
        }
    }

    private static string? After(string mark, string line) => line.StartsWith(mark, StringComparison.Ordinal) ? line[mark.Length..] : null;

    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex Figure();
}

/// <param name="Title">In English, to be looked up.</param>
public sealed record FAQCategory(string Title, IReadOnlyList<FAQEntry> Entries);

/// <param name="Question">In English, to be looked up.</param>
/// <param name="Further">Other questions, to which this answer leads.</param>
public sealed record FAQEntry(string Question, IReadOnlyList<FAQParagraph> Answer, IReadOnlyList<string> Further)
{
    /// <summary>As it holds in this game, now.</summary>
    public string Read(LMGame game) => string.Join("\n\n", Answer.Select(part => part.Read(game)));
}

/// <param name="Text">In English, to be looked up, with a place for each figure.</param>
/// <param name="Figures">The names of <see cref="FAQFigures"/>.</param>
public sealed record FAQParagraph(string Text, IReadOnlyList<string> Figures)
{
    public string Read(LMGame game) => StringForKey(Text, [.. Figures.Select(name => FAQFigures.Of(name, game))]);
}
