using System.Text.RegularExpressions;

namespace Oravine.Game;

/// <summary>Players send their log to strangers: it names no folder, mail address or key of theirs.</summary>
public static partial class Redaction
{
    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    public static string Redact(string line)
    {
        if (Home.Length > 1) line = line.Replace(Home, "~");
        if (line.Contains('@')) line = MailAddress().Replace(line, "(address)");
        return line.Contains("://") ? Query().Replace(line, "?(hidden)") : line;
    }

    [GeneratedRegex(@"[\w.+-]+@[\w-]+(\.[\w-]+)+")]
    private static partial Regex MailAddress();

    [GeneratedRegex(@"(?<=://[^\s?]*)\?\S+")]
    private static partial Regex Query();
}
