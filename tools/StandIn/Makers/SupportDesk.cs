using System.Collections.Immutable;
using System.Globalization;

namespace Oravine.StandIn;

/// <summary>One message of a ticket, with what came along.</summary>
public sealed record SupportMessage(int ID, bool IsFromPlayer, string Body, DateTime Written)
{
    /// <summary>Meant for the staff alone.</summary>
    public bool IsHidden { get; init; }

    public byte[] Screenshot { get; init; } = [];
    public byte[] Log { get; init; } = [];

    /// <summary>The game's version, the player's device and the like.</summary>
    public ImmutableArray<KeyValuePair<string, string>> Details { get; init; } = [];
}

public sealed record SupportTicket(int ID, string PlayerID, string Category, string Subject, string Nickname, string Language)
{
    public ImmutableArray<SupportMessage> Messages { get; init; } = [];

    public IEnumerable<SupportMessage> ForPlayer => Messages.Where(message => !message.IsHidden);
}

/// <summary>The makers' support: players write from the game, staff answers.</summary>
public sealed class SupportDesk(Func<DateTime> utcNow)
{
    private static readonly string[] OfTheMessage =
        ["trackID", "playerID", "threadID", "body", "requiresTranslation", "hiddenFromPlayer"];

    private static readonly string[] Always = [.. OfTheMessage, "AppVersion", "DeviceType", "OSVersion", "Platform"];

    private static readonly string[] OfNewTickets = ["Language", "IssueCategory", "Subject", "Nickname"];

    private readonly Lock gate = new();
    private readonly List<SupportTicket> tickets = [];

    // Players keep their tickets when this server is gone, so no later one may give the same numbers again.
    private int lastID = (int)((utcNow() - DateTime.UnixEpoch).TotalMinutes * 10);

    public IReadOnlyList<SupportTicket> Tickets
    {
        get
        {
            lock (gate) return [.. tickets];
        }
    }

    public void Answer(int ticket, string text) =>
        // The game knows line breaks by this mark.
        Add(ticket, new SupportMessage(0, false, text.ReplaceLineEndings("\\n"), utcNow()));

    internal void Map(IEndpointRouteBuilder paths)
    {
        paths.MapPost("/server_solvaneLastMessage.php", (string playerid, int trackid) => string.Concat(Tickets
            .Where(ticket => ticket.PlayerID == playerid)
            .Select(ticket => $"{ticket.ID},{ticket.ForPlayer.LastOrDefault()?.ID ?? 0};")));

        paths.MapPost("/server_solvaneThread.php", (int threadid, string playerid) =>
            Find(threadid, playerid) is { } ticket ? Thread(ticket) : Results.NotFound());

        paths.MapPost("/server_newSolvaneMessage.php", Receive);
    }

    private IResult Receive(HttpRequest request)
    {
        var form = request.Form;
        var isNew = form["threadID"] == "0";
        var named = isNew ? [.. Always, .. OfNewTickets] : Always;
        if (named.FirstOrDefault(name => !form.ContainsKey(name)) is { } missing) return Wire.BadRequest($"{missing} is missing");
        if (!int.TryParse(form["threadID"], out var id)) return Wire.BadRequest("threadID is no number");

        var message = new SupportMessage(0, true, form["body"]!, utcNow())
        {
            IsHidden = form["hiddenFromPlayer"] == "1",
            Screenshot = Wire.File(form, "screenshot"),
            Log = Wire.File(form, "logs"),
            Details = [.. form.ExceptBy(OfTheMessage, field => field.Key).Select(field => KeyValuePair.Create(field.Key, $"{field.Value}"))],
        };
        if (isNew) id = Open(form);
        else if (Find(id, form["playerID"]!) is null) return Results.NotFound();
        return Thread(Add(id, message));
    }

    private int Open(IFormCollection form)
    {
        lock (gate)
        {
            tickets.Add(new SupportTicket(
                ++lastID, form["playerID"]!, form["IssueCategory"]!, form["Subject"]!, form["Nickname"]!, form["Language"]!));
            return lastID;
        }
    }

    private SupportTicket Add(int ticket, SupportMessage message)
    {
        lock (gate)
        {
            var place = tickets.FindIndex(other => other.ID == ticket);
            return tickets[place] = tickets[place] with { Messages = [.. tickets[place].Messages, message with { ID = ++lastID }] };
        }
    }

    /// <summary>Nobody reads another player's ticket.</summary>
    private SupportTicket? Find(int id, string playerID) => Tickets.FirstOrDefault(ticket => ticket.ID == id && ticket.PlayerID == playerID);

    private static IResult Thread(SupportTicket ticket) => Wire.Json(new
    {
        threadID = ticket.ID,
        category = ticket.Category,
        subject = ticket.Subject,
        nickname = ticket.Nickname,
        messages = ticket.ForPlayer.Select(message => new
        {
            seen = false,
            isFromPlayer = message.IsFromPlayer,
            body = message.Body,
            created = message.Written.ToString("MMM d yyyy, HH:mm", CultureInfo.InvariantCulture),
            messageID = message.ID,
        }),
    });
}
