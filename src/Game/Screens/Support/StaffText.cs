using System.Text.RegularExpressions;

namespace Oravine.Game;

/// <summary>Answers come from outside: of all that could be a tag, only links to web pages are live.</summary>
public static partial class StaffText
{
    // Between the sign and what follows it, this keeps a label from reading a tag.
    private const string WordJoiner = "\u2060";

    /// <summary>Line breaks as the server writes them.</summary>
    public static string WithLines(string body) => body.Replace("\\n", "\n", StringComparison.Ordinal);

    /// <summary>For a label that reads tags.</summary>
    public static string ForLabel(string body)
    {
        body = WithLines(body);
        var text = "";
        var read = 0;
        foreach (Match link in Link().Matches(body))
        {
            var (address, words) = (link.Groups["address"].Value, Literal(link.Groups["words"].Value));
            text += Literal(body[read..link.Index]);
            text += OpenHyperlinks.IsPage(address) ? $"<link=\"{address}\">{Lettering.Glowing(words)}</link>" : words;
            read = link.Index + link.Length;
        }

        return text + Literal(body[read..]);
    }

    private static string Literal(string text) => text.Replace("<", "<" + WordJoiner, StringComparison.Ordinal);

    [GeneratedRegex(
        """<a\s+href\s*=\s*["']?(?<address>[^"'<>\s]+)["']?[^<>]*>(?<words>.*?)</a>""", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex Link();
}
