using System.Text;

namespace Oravine.Core;

/// <summary>An English text, its translation (empty while there is none) and the comment lines above them.</summary>
public sealed record PoEntry(string Key, string Text, string Comments = "");

/// <summary>Reads translations from gettext's PO format, without its plural forms.</summary>
public static class PoFile
{
    /// <summary>Works on the bytes of the file: a language is read while the player waits for the first picture.</summary>
    public static List<PoEntry> Read(ReadOnlySpan<byte> file)
    {
        var entries = new List<PoEntry>();
        string comments = "", key = "";
        string? text = null;

        while (!file.IsEmpty)
        {
            var end = file.IndexOf((byte)'\n');
            var line = end < 0 ? file : file[..end];
            file = end < 0 ? default : file[(end + 1)..];
            if (line.IsEmpty) continue;

            var opensKey = line.StartsWith("msgid "u8);
            if (text != null && (opensKey || line[0] == '#'))
            {
                entries.Add(new PoEntry(key, text, comments));
                (comments, text) = ("", null);
            }

            if (line[0] == '#') comments += Encoding.UTF8.GetString(line) + "\n";
            else if (opensKey) key = Unquoted(line);
            else if (line.StartsWith("msgstr "u8)) text = Unquoted(line);
            else if (text != null) text += Unquoted(line);
            else key += Unquoted(line);
        }

        if (text != null) entries.Add(new PoEntry(key, text, comments));
        return entries;
    }

    /// <summary>One translation, without reading all others. Nothing where there is none.</summary>
    public static string? Find(string key, ReadOnlySpan<byte> file)
    {
        var begin = file.IndexOf(Encoding.UTF8.GetBytes($"\nmsgid \"{key.Replace("\\", @"\\").Replace("\"", "\\\"")}\""));
        if (begin < 0) return Text(Read(file)); // over several lines, or not at all

        var entry = file[(begin + 1)..];
        var end = entry.IndexOf("\n\n"u8);
        return Text(Read(end < 0 ? entry : entry[..end]));

        string? Text(List<PoEntry> entries) => entries.Find(entry => entry.Key == key)?.Text is { Length: > 0 } text ? text : null;
    }

    private static string Unquoted(ReadOnlySpan<byte> line)
    {
        int start = line.IndexOf((byte)'"') + 1, end = line.LastIndexOf((byte)'"');
        if (end <= start) return "";

        var quoted = line[start..end];
        var text = Encoding.UTF8.GetString(quoted);
        return quoted.Contains((byte)'\\') ? Unescaped(text) : text;
    }

    private static string Unescaped(ReadOnlySpan<char> text)
    {
        var plain = new StringBuilder(text.Length);
        for (int mark; (mark = text.IndexOf('\\')) >= 0 && mark + 1 < text.Length; text = text[(mark + 2)..])
            plain.Append(text[..mark]).Append(text[mark + 1] switch { 'n' => '\n', 't' => '\t', var other => other });

        return plain.Append(text).ToString();
    }
}
