using System.Text.RegularExpressions;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Players send their log to strangers: it names no folder, mail address or key of theirs.</summary>
public static partial class Redaction
{
    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    /// <summary>Whatever they are called: not all names can be told from the words round them.</summary>
    private static readonly string[] OwnFolders =
    [
        .. new[] { PlayerFolder.Place, AppContext.BaseDirectory }
            .Select(folder => Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder))).Where(folder => folder.Length > 3),
    ];

    public static string Redact(string line)
    {
        if (line.AsSpan().ContainsAny('/', '\\')) line = WithoutFolders(line);
        if (line.Contains('@')) line = MailAddress().Replace(line, "(address)");
        return line.Contains("://") ? Query().Replace(line, "?(hidden)") : line;
    }

    private static string WithoutFolders(string line)
    {
        foreach (var folder in OwnFolders) line = line.Replace(folder, "…");
        if (Home.Length > 1) line = line.Replace(Home, "~");
        line = Folders().Replace(QuotedFolders().Replace(line, "…/"), "…/");
        return line.Replace($"…/{Environment.UserName}", "…/(user)");
    }

    [GeneratedRegex(@"[\w.+-]+@[\w-]+(\.[\w-]+)+")]
    private static partial Regex MailAddress();

    [GeneratedRegex(@"(?<=://[^\s?]*)\?\S+")]
    private static partial Regex Query();

    /// <summary>What leads to a file, in quotes. Blanks belong to it.</summary>
    [GeneratedRegex(@"(?<=['""])(~|[A-Za-z]:)?[/\\][^'""]*[/\\](?=[^'""/\\]*['""])")]
    private static partial Regex QuotedFolders();

    /// <summary>The same without them. Neither a web address nor a date is meant.</summary>
    [GeneratedRegex(@"(?<![\w:/\\.~…])(~|[A-Za-z]:)?[/\\]{1,2}([^\s/\\'""]+[/\\])+")]
    private static partial Regex Folders();
}
