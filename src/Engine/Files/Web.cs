using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text;

namespace Oravine.Engine;

public enum WebOutcome
{
    Answered,

    /// <summary>The server answered with another status than success. A redirection is one, too: nothing follows it.</summary>
    Refused,
    TimedOut,
    NoConnection,
}

public sealed record WebAnswer(WebOutcome Outcome, int Status, byte[] Body, string Fault = "")
{
    /// <summary>Without the mark of their alphabet that some servers put before everything.</summary>
    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    /// <summary>Written for people, though a program has asked: a hotel's network puts its login in the way of every answer.</summary>
    public bool IsPage => Text.AsSpan().TrimStart().StartsWith("<");
}

/// <summary>
/// Requests with a limit for each as a whole, in time and in size. They never throw: the answer says what happened. They go over HTTPS; only
/// a server on this computer may do without.
/// </summary>
/// <param name="time">By which the limits run.</param>
public sealed class Web(HttpMessageHandler? network = null, TimeProvider? time = null) : IDisposable
{
    private const int MostBytes = 1 << 20;

    /// <summary>Waits to be sent at most. Of what the system has taken nobody knows whether it moves.</summary>
    private const int SendBuffer = 1 << 18;

    private readonly HttpClient client = new(network ?? new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false, // by which a server would know the player again
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        ConnectCallback = Connect,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private readonly CancellationTokenSource closing = new();

    /// <summary>Whether it is worth a try: there is a network, though perhaps none that leads anywhere.</summary>
    public static bool HasConnection => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>A server on this computer is there without any network.</summary>
    public static bool CanReach(Uri address) => address.IsLoopback || HasConnection;

    public static bool IsSafe(Uri address) =>
        address.IsAbsoluteUri && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));

    public Task<WebAnswer> Get(string address, TimeSpan limit) =>
        Send(() => new HttpRequestMessage(HttpMethod.Get, address), limit);

    public Task<WebAnswer> Post(string address, IEnumerable<KeyValuePair<string, string>> form, TimeSpan limit) =>
        Send(() => new HttpRequestMessage(HttpMethod.Post, address) { Content = new FormUrlEncodedContent(form) }, limit);

    /// <param name="make">Also runs off the caller's thread, so that a wrong address is an outcome, too.</param>
    /// <param name="mostBytes">A longer answer counts as none.</param>
    public Task<WebAnswer> Send(Func<HttpRequestMessage> make, TimeSpan limit, int mostBytes = MostBytes) =>
        Send(make, limit, async (response, clock) =>
        {
            await response.Content.LoadIntoBufferAsync(mostBytes, clock.Token).ConfigureAwait(false);
            return await response.Content.ReadAsByteArrayAsync(clock.Token).ConfigureAwait(false);
        });

    /// <summary>For what is long: it may take its time as long as something moves.</summary>
    /// <param name="silence">After which nobody waits any more.</param>
    /// <param name="mostBytes">A longer answer counts as none.</param>
    public Task<WebAnswer> SendLong(Func<HttpRequestMessage> make, TimeSpan silence, int mostBytes) => Send(make, silence,
        (response, clock) => WebPace.Read(response.Content, mostBytes, () => clock.CancelAfter(silence), clock.Token),
        (request, clock) => request.Content = request.Content is { } content ? WebPace.Told(content, () => clock.CancelAfter(silence)) : null);

    private async Task<WebAnswer> Send(Func<HttpRequestMessage> make, TimeSpan limit,
        Func<HttpResponseMessage, CancellationTokenSource, Task<byte[]>> read, Action<HttpRequestMessage, CancellationTokenSource>? prepare = null)
    {
        using var clock = new CancellationTokenSource(limit, time ?? TimeProvider.System);
        using var end = closing.Token.Register(clock.Cancel);
        try
        {
            using var request = make();
            if (request.RequestUri is not { } address || !IsSafe(address)) return new WebAnswer(WebOutcome.NoConnection, 0, [], "the address isn't safe");

            prepare?.Invoke(request, clock);
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, clock.Token).ConfigureAwait(false);
            var body = await read(response, clock).ConfigureAwait(false);
            return new WebAnswer(response.IsSuccessStatusCode ? WebOutcome.Answered : WebOutcome.Refused, (int)response.StatusCode, body);
        }
        catch (OperationCanceledException) when (clock.IsCancellationRequested && !closing.IsCancellationRequested)
        {
            return new WebAnswer(WebOutcome.TimedOut, 0, [], "timeout");
        }
        catch (Exception error) when (error is HttpRequestException or IOException or UriFormatException
            or InvalidOperationException or NotSupportedException or OperationCanceledException)
        {
            return new WebAnswer(WebOutcome.NoConnection, 0, [], error.Message);
        }
    }

    /// <summary>Ends what is under way, also in the midst of an answer.</summary>
    public void Dispose()
    {
        closing.Cancel();
        client.Dispose();
    }

    private static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken end)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, SendBufferSize = SendBuffer };
        try
        {
            await socket.ConnectAsync(context.DnsEndPoint, end).ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
