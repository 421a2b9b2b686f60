using System.Net;
using System.Web;

namespace Oravine.Game.Tests;

/// <summary>How a server can fail whoever asks it.</summary>
public enum NetFault { None, NoNetwork, Silent, Slow, Broken, LoginPage, Redirection, HalfAnAnswer, NoEnd, Endless }

/// <summary>The makers' server without a network: it notes what it hears, and answers in its way.</summary>
internal class SmallServer : HttpMessageHandler
{
    private const int Megabyte = 1 << 20;
    private static readonly byte[] Half = """{"version":"2","entr"""u8.ToArray();

    public static readonly TheoryData<NetFault> Faults = [.. Enum.GetValues<NetFault>().Where(fault => fault != NetFault.None)];

    private readonly Lock gate = new();
    private readonly List<(string Path, string Body)> heard = [];

    public NetFault Fault { get; set; }

    /// <summary>By the request's last word.</summary>
    public Dictionary<string, string> Answers { get; } = [];

    public (string Path, string Body)[] Heard
    {
        get
        {
            lock (gate) return [.. heard];
        }
    }

    /// <summary>For one run of the program, which closes its network at the end; the server stays.</summary>
    public HttpMessageHandler Line() => new Connection(this);

    /// <summary>The value of a field in each request to this path.</summary>
    public string[] Fields(string path, string field) =>
        [.. Heard.Where(request => request.Path == path).Select(request => HttpUtility.ParseQueryString(request.Body)[field] ?? "")];

    public void WaitFor(string path, int times = 1) =>
        Assert.True(SpinWait.SpinUntil(() => Heard.Count(request => request.Path == path) >= times, TimeSpan.FromSeconds(20)), path);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken end)
    {
        var path = request.RequestUri!.Segments[^1];
        var body = request.Content is null ? "" : await request.Content.ReadAsStringAsync(end);
        lock (gate) heard.Add((path, body));

        if (Fault == NetFault.NoNetwork) throw new HttpRequestException("unreachable");
        if (Fault == NetFault.Silent) await Task.Delay(Timeout.Infinite, end);
        if (Fault == NetFault.Slow) await Task.Delay(1000, end);
        return new HttpResponseMessage(Fault switch
        {
            NetFault.Broken => HttpStatusCode.InternalServerError,
            NetFault.Redirection => HttpStatusCode.Redirect,
            _ => HttpStatusCode.OK,
        })
        {
            Headers = { Location = Fault == NetFault.Redirection ? new Uri("https://elsewhere.example/") : null },
            Content = Fault switch
            {
                NetFault.None or NetFault.Slow => new StringContent(await Answer(request)),
                NetFault.LoginPage => new StringContent("\n<!DOCTYPE html><title>Room 204, please sign in</title> 1,2; {\"threadID\":5}"),
                NetFault.HalfAnAnswer => new Words(Half, 1, _ => throw new HttpRequestException("The response ended prematurely.")),
                NetFault.NoEnd => new Words(Half, 1, closed => Task.Delay(Timeout.Infinite, closed)),
                NetFault.Endless => new Words(new byte[Megabyte], 100, _ => Task.CompletedTask),
                _ => new StringContent("Oops"),
            },
        };
    }

    protected virtual Task<string> Answer(HttpRequestMessage request) =>
        Task.FromResult(Answers.GetValueOrDefault(request.RequestUri!.Segments[^1], "ok"));

    private sealed class Connection(HttpMessageHandler server) : DelegatingHandler(server)
    {
        protected override void Dispose(bool disposing) { }
    }

    private sealed class Words(byte[] part, int parts, Func<CancellationToken, Task> end) : HttpContent
    {
        protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) => SerializeToStreamAsync(stream, context, default);

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken closed)
        {
            for (var i = 0; i < parts; i++) await stream.WriteAsync(part, closed);
            await end(closed);
        }

        protected override bool TryComputeLength(out long length)
        {
            length = 0;
            return false;
        }
    }
}
