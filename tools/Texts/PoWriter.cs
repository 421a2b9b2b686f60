using System.Text;
using Oravine.Core;

namespace Oravine.Texts;

public static class PoWriter
{
    /// <summary>The entries in the order of their keys, so that two people's new texts seldom meet in one place.</summary>
    public static string Write(string languageCode, IEnumerable<PoEntry> entries)
    {
        var file = new StringBuilder();
        var header = new PoEntry("", $"Language: {languageCode}\nContent-Type: text/plain; charset=UTF-8\n");

        foreach (var entry in entries.Where(entry => entry.Key != "").OrderBy(entry => entry.Key, StringComparer.Ordinal).Prepend(header))
        {
            if (file.Length > 0) file.Append('\n');
            file.Append(entry.Comments);
            file.Append("msgid ").Append(Quoted(entry.Key)).Append('\n');
            file.Append("msgstr ").Append(Quoted(entry.Text)).Append('\n');
        }

        return file.ToString();
    }

    /// <summary>A text of several lines begins on a line of its own.</summary>
    private static string Quoted(string text)
    {
        var lines = Escaped(text).Split('\n').ToList();
        if (lines.Count > 1 && lines[^1] == "") lines.RemoveAt(lines.Count - 1);

        var ends = text.EndsWith('\n') ? "\\n\"" : "\"";
        var quoted = "\"" + string.Join("\\n\"\n\"", lines) + ends;
        return lines.Count > 1 ? "\"\"\n" + quoted : quoted;
    }

    private static string Escaped(string text) =>
        text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\t", "\\t");
}
