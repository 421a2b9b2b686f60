using System.Text;

namespace Oravine.Core;

/// <summary>Puts values in the places that a text keeps for them.</summary>
public static class Placeholders
{
    private static readonly string[] Kinds = ["@", "d", "f", ".0f", ".1f", ".2f", "lu"];

    /// <summary>
    /// Fills "%@" and its like in their order, or "%2$@" by its number once the text holds "%1$"; turns "%%" into "%"
    /// and a written-out "\n" into a line break. The values themselves are taken as they are: a city may be called "%@".
    /// </summary>
    public static string Fill(string text, params ReadOnlySpan<string> values)
    {
        if (values.IsEmpty && text.AsSpan().IndexOfAny('%', '\\') < 0) return text;

        var numbered = text.Contains("%1$", StringComparison.Ordinal);
        var filled = new StringBuilder(text.Length + 16);
        var next = 0;

        for (var i = 0; i < text.Length;)
        {
            var rest = text.AsSpan(i);
            if (rest.StartsWith("%%") || rest.StartsWith(@"\n"))
            {
                filled.Append(rest[0] == '%' ? '%' : '\n');
                i += 2;
            }
            else if (Placeholder(rest, numbered) is var (length, number) && (number ?? next) < values.Length)
            {
                filled.Append(values[number ?? next++]);
                i += length;
            }
            else
            {
                filled.Append(text[i++]);
            }
        }

        if (!numbered && next < values.Length) Log.Once("Placeholder not found: " + text);
        return filled.ToString();
    }

    /// <summary>The length of the placeholder that begins here, and in a numbered text the index of its value.</summary>
    private static (int Length, int? Number)? Placeholder(ReadOnlySpan<char> text, bool numbered)
    {
        if (text[0] != '%') return null;

        var kindAt = 1;
        int? number = null;
        if (numbered)
        {
            var mark = text.IndexOf('$');
            if (mark < 2 || !int.TryParse(text[1..mark], out var counted) || counted < 1) return null;
            (kindAt, number) = (mark + 1, counted - 1);
        }

        foreach (var kind in Kinds)
            if (text[kindAt..].StartsWith(kind)) return (kindAt + kind.Length, number);

        return null;
    }
}
