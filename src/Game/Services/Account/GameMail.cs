using System.Collections.Immutable;
using System.Text.Json;

namespace Oravine.Game;

[Flags]
public enum MailFlags
{
    None = 0,
    Attachment = 1,
}

/// <summary>A letter from the publisher.</summary>
/// <param name="Global">It went to everybody.</param>
/// <param name="Time">As the service writes it.</param>
public sealed record Mail(int Id, MailFlags Flag, bool Global, string Title, string Content, string Attachment, long Time);

/// <summary>The mail service of the publisher, for the account that is signed in.</summary>
public sealed class GameMail(GameConfig services)
{
    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(5);
    private static readonly JsonSerializerOptions ByName = new(JsonSerializerDefaults.Web);

    /// <returns>None without an answer, or while nobody is signed in.</returns>
    public async Task<ImmutableArray<Mail>?> PullMails()
    {
        if (services.Target is not { } target) return null;

        var reply = await services.Ask(services.Settings.MailServer, "pullmail", Limit, ("target", target)).ConfigureAwait(false);
        if (!reply.IsSuccess) return null;
        try
        {
            return JsonSerializer.Deserialize<ImmutableArray<Mail>>(reply.Fields["mails"], ByName);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <returns>What it holds, in the service's words; none as above.</returns>
    public async Task<string?> GetAttachment(int id)
    {
        if (services.Target is not { } target) return null;

        var reply = await services.Ask(services.Settings.MailServer, "getattachment", Limit, ("id", id), ("game", ""), ("target", target))
            .ConfigureAwait(false);
        return reply.IsSuccess ? reply.Field("attachment") : null;
    }
}
