using System.Net.Http.Headers;
using System.Text;
using Oravine.Core;

namespace Oravine.Game;

/// <summary>One message on its way to the support desk.</summary>
/// <param name="Thread">Without a number yet, the message opens it.</param>
internal sealed record SupportLetter(SolvaneThread Thread, string Body)
{
    public bool NeedsTranslation { get; init; } = true;

    /// <summary>For the staff alone: the player never sees it in his conversation.</summary>
    public bool IsHidden { get; init; }

    public byte[]? Picture { get; init; }
    public byte[]? Log { get; init; }

    /// <summary>What every message tells of the computer, to be read before it goes.</summary>
    /// <param name="account">Its number, if the player is signed in: the staff find his cloud saves by it.</param>
    public static IEnumerable<KeyValuePair<string, string>> Device(string version, string? account) =>
    [
        new("AppVersion", version),
        new("DeviceType", ThisComputer.DeviceType),
        new("OSVersion", ThisComputer.OSVersion),
        new("Platform", ThisComputer.Platform),
        .. account is null ? Array.Empty<KeyValuePair<string, string>>() : [new("FirebaseID", account)],
    ];

    public HttpContent ToForm(int trackID, string playerID, string version, string? account)
    {
        KeyValuePair<string, string>[] fields =
        [
            new("trackID", $"{trackID}"),
            new("playerID", playerID),
            new("threadID", $"{Thread.ThreadID}"),
            new("body", Body),
            new("requiresTranslation", NeedsTranslation ? "1" : "0"),
            new("hiddenFromPlayer", IsHidden ? "1" : "0"),
            .. Device(version, account),
            .. Thread.ThreadID == 0 ? Opening() : [],
        ];
        if (Picture is null && Log is null) return new FormUrlEncodedContent(fields);

        var form = new MultipartFormDataContent();
        foreach (var (name, value) in fields) form.Add(new StringContent(value, Encoding.UTF8), Quoted(name));
        Add(form, Picture, "screenshot", "upload.jpg", "image/jpg");
        Add(form, Log, "logs", "log.txt", "text/plain");
        return form;
    }

    private IEnumerable<KeyValuePair<string, string>> Opening() =>
    [
        new("Language", LMLocalization.CurrentLanguage()),
        new("IssueCategory", Thread.Category),
        new("Subject", Thread.Subject),
        new("Nickname", Thread.Nickname),
    ];

    private static void Add(MultipartFormDataContent form, byte[]? file, string name, string fileName, string type)
    {
        if (file is null) return;

        var content = new ByteArrayContent(file);
        content.Headers.ContentType = new MediaTypeHeaderValue(type);
        form.Add(content, Quoted(name), Quoted(fileName));
    }

    /// <summary>Some servers know no name without them.</summary>
    private static string Quoted(string name) => $"\"{name}\"";
}
