using System.Globalization;
using System.Text;

namespace Oravine.Engine;

/// <summary>How letters look from <paramref name="Start"/> on, where tags changed it.</summary>
internal readonly record struct Mark(int Start, Tint? Colour, float? Size, bool IsBold, string? Link);

/// <summary>Takes the tags color, size, b and link out of a text. What is no tag of ours stays as it is written.</summary>
internal static class Markup
{
    private static readonly Dictionary<string, Tint> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Tint.White,
        ["black"] = Tint.Black,
        ["red"] = Tint.Hex(0xFF0000),
        ["green"] = Tint.Hex(0x008000),
        ["blue"] = Tint.Hex(0x0000FF),
        ["yellow"] = Tint.Hex(0xFFFF00),
        ["grey"] = Tint.Hex(0x808080),
    };

    /// <summary>Gives the letters that are seen, and at least one mark.</summary>
    public static string Read(string text, bool isPlain, List<Mark> marks)
    {
        marks.Clear();
        marks.Add(default);
        if (isPlain || !text.Contains('<')) return text;

        var letters = new StringBuilder(text.Length);
        var open = new Stack<(string Tag, Mark Before)>();
        for (var at = 0; at < text.Length; at++)
        {
            var end = text[at] == '<' ? text.IndexOf('>', at) : -1;
            if (end < 0 || Change(text[(at + 1)..end], marks[^1], open) is not { } mark)
            {
                letters.Append(text[at]);
                continue;
            }

            mark = mark with { Start = letters.Length };
            if (marks[^1].Start == mark.Start) marks[^1] = mark;
            else marks.Add(mark);
            at = end;
        }

        return letters.ToString();
    }

    private static Mark? Change(string tag, Mark now, Stack<(string Tag, Mark Before)> open)
    {
        if (tag.StartsWith('/'))
            return open.TryPeek(out var last) && last.Tag == tag[1..] ? open.Pop().Before : null;

        var (name, value) = tag.IndexOf('=') is var sign and >= 0
            ? (tag[..sign], tag[(sign + 1)..].Trim('"'))
            : (tag, "");
        Mark? changed = name switch
        {
            "color" when Colour(value) is { } colour => now with { Colour = colour },
            "size" when float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size is > 0 and < 1000 =>
                now with { Size = size },
            "b" => now with { IsBold = true },
            "link" => now with { Link = value },
            _ => null,
        };
        if (changed is not null) open.Push((name, now));
        return changed;
    }

    /// <summary>A name, #RRGGBB or #RRGGBBAA.</summary>
    private static Tint? Colour(string text)
    {
        if (Names.TryGetValue(text, out var named)) return named;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, null, out var number)) return null;
        return text.Length == 7 ? Tint.Hex(number) : Tint.Hex(number >> 8, (number & 255) / 255f);
    }
}
