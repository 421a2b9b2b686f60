using System.Text;

namespace Oravine.Core;

/// <summary>An English text, its translation (empty while there is none) and the comment lines above them.</summary>
public sealed record PoEntry(string Key, string Text, string Comments = "");

/// <summary>Reads translations from gettext's PO format, without its plural forms.</summary>
public static class PoFile
{
    private const string KeyMark = "msgid ", TextMark = "msgstr ";

    public static IEnumerable<PoEntry> Read(TextReader reader)
    {
        string comments = "", key = "";
        string? text = null;

        while (reader.ReadLine() is { } line)
        {
            if (text != null && (line.StartsWith('#') || line.StartsWith(KeyMark, StringComparison.Ordinal)))
            {
                yield return new PoEntry(key, text, comments);
                (comments, text) = ("", null);
            }

            if (line.StartsWith('#')) comments += line + "\n";
            else if (line.StartsWith(KeyMark, StringComparison.Ordinal)) key = Unquoted(line);
            else if (line.StartsWith(TextMark, StringComparison.Ordinal)) text = Unquoted(line);
            else if (text != null) text += Unquoted(line);
            else key += Unquoted(line);
        }

        if (text != null) yield return new PoEntry(key, text, comments);
    }

    private static string Unquoted(string line)
    {
        int start = line.IndexOf('"') + 1, end = line.LastIndexOf('"');
        if (end < start) return "";

        var quoted = line.AsSpan(start, end - start);
        if (!quoted.Contains('\\')) return quoted.ToString();

        var plain = new StringBuilder(quoted.Length);
        for (var i = 0; i < quoted.Length; i++)
        {
            var escaped = quoted[i] == '\\' && i + 1 < quoted.Length;
            plain.Append(!escaped ? quoted[i] : quoted[++i] switch { 'n' => '\n', 't' => '\t', var other => other });
        }

        return plain.ToString();
    }
}
