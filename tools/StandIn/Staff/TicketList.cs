namespace Oravine.StandIn;

/// <summary>What players have written, the newest first, with a field for an answer.</summary>
internal static class TicketList
{
    public static string Of(IReadOnlyList<SupportTicket> tickets) => tickets.Count == 0
        ? "<p>Nobody has written yet.</p>"
        : string.Concat(tickets.OrderByDescending(ticket => ticket.Messages.LastOrDefault()?.ID).Select(Ticket));

    private static string Ticket(SupportTicket ticket) => $"""
        <article>
        <h2>{Html.Text(ticket.Subject)}</h2>
        <p>{Html.Text($"{ticket.Category} · {ticket.Nickname} · {ticket.Language}")}</p>
        {string.Concat(ticket.Messages.Select(Message))}
        <form method="post" action="/staff/answer">
        <input type="hidden" name="ticket" value="{ticket.ID}">
        <textarea name="text" rows="3" required></textarea>
        <button>Answer</button>
        </form>
        </article>
        """;

    private static string Message(SupportMessage message) => $"""
        <section class="{(message.IsFromPlayer ? "player" : "staff")}">
        <p class="text">{Html.Text(message.Body.Replace("\\n", "\n"))}</p>
        <p><small>{message.Written:yyyy-MM-dd HH:mm} UTC{(message.IsHidden ? " · hidden from the player" : "")}</small></p>
        {Screenshot(message)}{Log(message)}{Details(message)}
        </section>
        """;

    private static string Screenshot(SupportMessage message) => message.Screenshot.Length == 0 ? "" : $"""
        <a href="/staff/messages/{message.ID}/screenshot"><img src="/staff/messages/{message.ID}/screenshot" alt="Screenshot"></a>
        """;

    private static string Log(SupportMessage message) => message.Log.Length == 0 ? "" : $"""
        <p><a href="/staff/messages/{message.ID}/log">Log</a>, {message.Log.Length:N0} bytes</p>
        """;

    private static string Details(SupportMessage message) => message.Details.IsEmpty ? "" : $"""
        <details><summary>Details</summary>
        {Html.Table([], message.Details.Select(detail => new[] { Html.Text(detail.Key), Html.Text(detail.Value) }))}
        </details>
        """;
}
