namespace Oravine.StandIn;

/// <summary>The pages of whoever plays the makers' staff. Faults don't touch them, and nothing of them counts as received.</summary>
internal sealed class StaffPages(StandInServer server)
{
    private const string Ways = """
        <p><a href="/">Tickets</a> · <a href="/staff/faults">Faults</a> · <a href="/staff/received">Received</a> ·
        <a href="/staff/players">Players</a> · <a href="/staff/strings">Remote strings</a></p>
        """;

    public static bool Owns(PathString path) => path == "/" || path == "/favicon.ico" || path.StartsWithSegments("/staff");

    public void Map(IEndpointRouteBuilder paths)
    {
        paths.MapGet("/", () => Html.Page("Tickets", Ways + TicketList.Of(server.Support.Tickets)));
        paths.MapPost("/staff/answer", (HttpRequest request) =>
            Then("/", () => server.Support.Answer(int.Parse(Field(request, "ticket")), Field(request, "text"))));
        paths.MapGet("/staff/messages/{id}/screenshot", (int id) => Attachment(id, "image/jpeg", message => message.Screenshot));
        paths.MapGet("/staff/messages/{id}/log", (int id) => Attachment(id, "text/plain;charset=utf-8", message => message.Log));

        paths.MapGet("/staff/faults", () => Html.Page("Faults", Ways + FaultList.Of(server.Faults)));
        paths.MapPost("/staff/faults", (HttpRequest request) =>
            Then("/staff/faults", () => server.Faults.Set(Field(request, "path"), FaultList.Read(request.Form))));

        paths.MapGet("/staff/received", () => Html.Page("Received", Ways + Received()));
        paths.MapGet("/staff/received/{number}", (int number) =>
            server.Received.All.FirstOrDefault(request => request.Number == number) is { } found
                ? Results.Bytes(found.Body, "text/plain;charset=utf-8")
                : Results.NotFound());

        paths.MapGet("/staff/players", () => Html.Page("Players", Ways + Players()));
        paths.MapPost("/staff/players", (HttpRequest request) =>
            Then("/staff/players", () => server.Accounts.EndLogins(Field(request, "name"))));

        paths.MapGet("/staff/strings", () => Html.Page("Remote strings", Ways + Strings()));
        paths.MapPost("/staff/strings", (HttpRequest request) =>
            Then("/staff/strings", () => server.Strings[Field(request, "name")] = Field(request, "value")));
    }

    private static IResult Then(string page, Action act)
    {
        act();
        return Results.Redirect(page);
    }

    private IResult Attachment(int id, string kind, Func<SupportMessage, byte[]> of) =>
        server.Support.Tickets.SelectMany(ticket => ticket.Messages).FirstOrDefault(message => message.ID == id) is { } found
            ? Results.Bytes(of(found), kind)
            : Results.NotFound();

    private string Received() => Html.Table(["", "Request", "Bytes"], server.Received.All.Reverse().Select(request => new[]
    {
        $"""<a href="/staff/received/{request.Number}">{request.Number}</a>""",
        Html.Text($"{request.Method} {request.Address}"),
        $"{request.Body.Length:N0}",
    }));

    private string Players() => Html.Table(["Name", "User", "Real name", ""], server.Accounts.All.Select(account => new[]
    {
        Html.Text(account.Name), $"{account.UserID}", Html.Text(account.Pi is null ? "not verified" : account.RealName!),
        $"""<form method="post"><button name="name" value="{Html.Text(account.Name)}">End logins</button></form>""",
    }));

    private string Strings() => Html.Table(["Name", "Value"],
        server.Strings.All.Select(entry => new[] { Html.Text(entry.Key), Html.Text(entry.Value) })) + """
        <form method="post"><input name="name" placeholder="Name" required> <input name="value" placeholder="Value"> <button>Set</button></form>
        """;

    private static string Field(HttpRequest request, string name) => $"{request.Form[name]}";
}
