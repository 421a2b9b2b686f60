using System.Globalization;
using System.Web;
using Oravine.Core;

namespace Oravine.Game.Tests;

/// <summary>With a support desk.</summary>
internal sealed class SmallDesk : SmallServer
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(0.5);

    private readonly Lock gate = new();
    private readonly List<SolvaneThread> threads = [];
    private int lastID = 100;

    /// <summary>Answers in place of the desk.</summary>
    public Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>>? Trouble { get; set; }

    /// <summary>What came with each message, by the names of its fields.</summary>
    public List<Dictionary<string, string>> Received { get; } = [];

    /// <summary>Until now nothing of it is known to the game.</summary>
    public SolvaneThread Open(string subject, params (bool IsFromPlayer, string Body)[] messages)
    {
        lock (gate)
        {
            var thread = new SolvaneThread { ThreadID = ++lastID, Category = "Bug", Subject = subject, Nickname = "Mira" };
            threads.Add(thread);
            foreach (var (isFromPlayer, body) in messages) Add(thread.ThreadID, isFromPlayer, body);
            return threads[^1];
        }
    }

    public void Reply(int thread, string body) => Add(thread, isFromPlayer: false, body);

    /// <summary>The service as the game has it, with a folder of its own.</summary>
    public Solvane Serve(string folder, Clock clock) => new(
        new OnlineServices(ServiceSettings.Read("server = http://127.0.0.1:9/\ntrack_id = 7"), this) { IsAllowed = true },
        new Archiver(folder, new Encryption()), clock, "1.0.0")
    {
        SendingLimit = Patience, AskingLimit = Patience, Account = () => "4711",
    };

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken end) =>
        Trouble is { } trouble ? trouble(request, end) : base.SendAsync(request, end);

    protected override async Task<string> Answer(HttpRequestMessage request)
    {
        var query = HttpUtility.ParseQueryString(request.RequestUri!.Query);
        return request.RequestUri.AbsolutePath switch
        {
            "/server_solvaneLastMessage.php" => Newest(),
            "/server_solvaneThread.php" => Json.Write(Find(int.Parse(query["threadid"]!, CultureInfo.InvariantCulture))),
            _ => Take(await Read(request.Content!)),
        };
    }

    private string Newest()
    {
        lock (gate) return string.Concat(threads.Select(thread => $"{thread.ThreadID},{thread.LastMessageID};"));
    }

    private SolvaneThread Find(int id)
    {
        lock (gate) return threads.Find(thread => thread.ThreadID == id)!;
    }

    private string Take(Dictionary<string, string> form)
    {
        lock (gate)
        {
            Received.Add(form);
            var id = int.Parse(form["threadID"], CultureInfo.InvariantCulture);
            if (id == 0) id = Open(form["Subject"]).ThreadID;
            if (form["hiddenFromPlayer"] == "0") Add(id, isFromPlayer: true, form["body"]);
            return Json.Write(Find(id));
        }
    }

    private void Add(int id, bool isFromPlayer, string body)
    {
        lock (gate)
        {
            var place = threads.FindIndex(thread => thread.ThreadID == id);
            var message = SolvaneMessage.FromPlayer(body, new DateTime(2031, 1, 1).AddMinutes(lastID)) with
            {
                IsFromPlayer = isFromPlayer, MessageID = ++lastID,
            };
            threads[place] = threads[place] with { Messages = [.. threads[place].Messages, message] };
        }
    }

    /// <summary>Files stand under the name of their field, too.</summary>
    private static async Task<Dictionary<string, string>> Read(HttpContent content)
    {
        if (content is not MultipartFormDataContent parts)
        {
            var form = HttpUtility.ParseQueryString(await content.ReadAsStringAsync());
            return form.AllKeys.ToDictionary(name => name!, name => form[name]!);
        }

        var fields = new Dictionary<string, string>();
        foreach (var part in parts)
            fields[part.Headers.ContentDisposition!.Name!.Trim('"')] = System.Text.Encoding.Latin1.GetString(await part.ReadAsByteArrayAsync());
        return fields;
    }
}
