using System.Text;

namespace Oravine.Game;

/// <summary>
/// Cuts a report into what a list shows: sheets of a few lines, none of which is wider than the list. Laid end to end they are the
/// report again, letter by letter.
/// </summary>
public static class ReportLines
{
    public const int LinesOnASheet = 8;

    /// <summary>Letters from here on are twice as wide.</summary>
    private const char FirstWide = '\u1100';

    /// <param name="columns">How many narrow letters fit into a line.</param>
    public static IEnumerable<ReportSheet> Sheets(byte[] report, int columns)
    {
        var text = Encoding.UTF8.GetString(report);
        for (var at = 0; at < text.Length;)
        {
            List<string> lines = [];
            while (at < text.Length && lines.Count < LinesOnASheet)
            {
                var end = EndOfLine(text, at, columns);
                lines.Add(text[at..end]);
                at = end;
            }

            yield return new ReportSheet(lines);
        }
    }

    /// <summary>Words stay whole if they can.</summary>
    private static int EndOfLine(string text, int start, int columns)
    {
        for (int at = start, width = 0, afterWord = start; at < text.Length; at++)
        {
            if (text[at] == '\n') return at + 1;
            width += text[at] >= FirstWide ? 2 : 1;
            if (text[at] == ' ') afterWord = at + 1; // a space may hang over the edge
            else if (width > columns && afterWord > start) return afterWord;
            else if (width > columns && at > start) return char.IsLowSurrogate(text[at]) ? at - 1 : at;
        }

        return text.Length;
    }
}

/// <param name="Lines">Those that end in the report have their line break with them.</param>
public sealed record ReportSheet(IReadOnlyList<string> Lines)
{
    public string Text => string.Concat(Lines);

    /// <summary>Every line on a line of its own.</summary>
    public string Shown => string.Join('\n', Lines.Select(line => line.TrimEnd('\n')));
}
