/*
 * Records requests as they pass through the pipeline, so that they can be looked up afterwards.
 * Note copies the body, stores it through Add and hands the request on with a body that can be
 * read again; the lock guards the queue and both counters.
 */
namespace Oravine.StandIn;

/// <param name="Address">Path and query.</param>
/// <param name="Body">Byte for byte.</param>
public sealed record ReceivedRequest(int Number, string Method, string Address, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}

/// <summary>All that the game has sent, oldest first. When it becomes too much, the oldest goes.</summary>
public sealed class ReceivedRequests
{
    private const int MostRequests = 2000;
    private const long MostBytes = 300 << 20;

    private readonly Lock gate = new();
    private readonly Queue<ReceivedRequest> requests = [];
    private long bytes;
    /// <summary>
    /// Goes on counting when old requests are dropped, so a Number is never given twice.
    /// </summary>
    private int count;

    public IReadOnlyList<ReceivedRequest> All
    {
        get
        {
            // A copy, which callers can walk through without the lock while new requests arrive.
            lock (gate) return [.. requests];
        }
    }

    /// <param name="path">With its slash: "/server_solvaneThread.php".</param>
    public IEnumerable<ReceivedRequest> At(string path) => All.Where(request => request.Address.Split('?')[0] == path);

    internal async Task Note(HttpContext context, RequestDelegate next)
    {
        var request = context.Request;
        if (!StaffPages.Owns(request.Path))
        {
            var body = new MemoryStream();
            await request.Body.CopyToAsync(body, context.RequestAborted);
            Add(request, body.ToArray());
            // Without the rewind the handlers would find an empty body. They may also read this
            // one synchronously, which Kestrel refuses by default on its own stream.
            body.Position = 0;
            request.Body = body;
        }

        await next(context);
    }

    private void Add(HttpRequest request, byte[] body)
    {
        var headers = request.Headers.ToDictionary(header => header.Key, header => $"{header.Value}", StringComparer.OrdinalIgnoreCase);
        lock (gate)
        {
            requests.Enqueue(new ReceivedRequest(++count, request.Method, $"{request.Path}{request.QueryString}", headers, body));
            // The total must follow each arrival and departure. Request 2001 pushes out the
            // oldest, but the newest stays even if it alone exceeds the 300 MiB.
            bytes += body.Length;
            while (requests.Count > MostRequests || (bytes > MostBytes && requests.Count > 1)) bytes -= requests.Dequeue().Body.Length;
        }
    }
}
