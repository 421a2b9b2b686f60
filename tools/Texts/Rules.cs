/*
 * Compares a translation with its English key and yields a message for each rule it breaks, so one
 * entry can give several. Faults checks the places for values first, then "%%", the line breaks at
 * both ends and the tokens. Entries without key or text, or with the exempting comment, yield
 * nothing.
 */
using System.Text.RegularExpressions;
using Oravine.Core;

namespace Oravine.Texts;

/// <summary>What a translation must keep of its English text.</summary>
public static partial class Rules
{
    /// <summary>Marks an entry whose marks differ on purpose.</summary>
    private const string Exempt = "no-c-format";

    public static IEnumerable<string> Faults(PoEntry entry)
    {
        if (entry.Key == "" || entry.Text == "" || entry.Comments.Contains(Exempt)) yield break;

        int values = Places().Count(entry.Key), places = Places().Count(entry.Text);
        // Unnumbered places are only counted. Once one is numbered, the numbers must be 1 up to
        // the count of values, each once, in any order: for two values, 2 and 1 pass, 2 and 2
        // don't.
        var numbers = Places().Matches(entry.Text).Select(place => place.Groups["number"].Value).ToList();
        if (numbers.All(number => number == ""))
        {
            if (places != values) yield return $"{values} values, {places} places";
        }
        else if (!numbers.Order().SequenceEqual(Enumerable.Range(1, values).Select(number => number.ToString())))
        {
            yield return $"numbers its places {string.Join(", ", numbers)}";
        }

        if (entry.Key.Split("%%").Length != entry.Text.Split("%%").Length) yield return "other \"%%\"";
        if (Breaks(entry.Key) != Breaks(entry.Text)) yield return "other line breaks at its ends";
        if (!Tokens().Matches(entry.Key).Select(token => token.Value).SequenceEqual(Tokens().Matches(entry.Text).Select(token => token.Value)))
            yield return "other tokens";
    }

    private static (int, int) Breaks(string text) =>
        (text.Length - text.TrimStart('\n').Length, text.Length - text.TrimEnd('\n').Length);

    /// <summary>
    /// Whole pairs of "%%" are passed over first, so "%%d" holds no place and "%%%d" holds one.
    /// </summary>
    [GeneratedRegex(@"(?<!%)(%%)*%((?<number>\d)\$)?(@|d|f|\.[012]f|lu)")]
    private static partial Regex Places();

    [GeneratedRegex("@time|&value")]
    private static partial Regex Tokens();
}
