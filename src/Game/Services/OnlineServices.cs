using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// All that reaches beyond this computer. It outlives every screen, and nothing of it asks anybody before the player has agreed.
/// </summary>
/// <param name="time">By which servers have to answer.</param>
public sealed class OnlineServices(ServiceSettings settings, HttpMessageHandler? network = null, TimeProvider? time = null) : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly Web web = new(network, time);

    public ServiceSettings Settings => settings;

    /// <summary>The player has agreed that something is sent.</summary>
    public bool IsAllowed { get; set; }

    public PluginMercury Bridge { get; set; } = new();

    /// <summary>None without a server to ask: then nothing of the support desk is seen.</summary>
    public Solvane? Support { get; set; }

    /// <summary>None without its address: then no way leads there.</summary>
    public Storefront? Shop { get; set; }

    /// <summary>Whether a question to this server is worth a try.</summary>
    public bool CanAsk(Uri? server) => IsAllowed && server is not null && Web.CanReach(server);

    /// <summary>Asks one of the servers in the settings.</summary>
    public Task<WebAnswer> Ask(Uri? server, Func<Uri, HttpRequestMessage> make, TimeSpan? limit = null) => CanAsk(server)
        ? web.Send(() => make(server!), limit ?? Patience)
        : NotConnected;

    /// <summary>The same for whole saves: it may take long as long as something moves.</summary>
    /// <param name="silence">After which nobody waits any more.</param>
    public Task<WebAnswer> AskLong(Uri? server, Func<Uri, HttpRequestMessage> make, TimeSpan silence, int mostBytes) => CanAsk(server)
        ? web.SendLong(() => make(server!), silence, mostBytes)
        : NotConnected;

    /// <summary>Sends fields to the makers' server.</summary>
    /// <param name="path">What follows its address.</param>
    public Task<WebAnswer> Post(string path, IEnumerable<KeyValuePair<string, string>> form, TimeSpan? limit = null) => Ask(settings.Server,
        server => new HttpRequestMessage(HttpMethod.Post, new Uri(server, path)) { Content = new FormUrlEncodedContent(form) }, limit);

    private static Task<WebAnswer> NotConnected => Task.FromResult(new WebAnswer(WebOutcome.NoConnection, 0, [], "not connected"));

    /// <summary>The server's clock, in seconds since 1970.</summary>
    public async Task<string?> Time()
    {
        var answer = await Ask(settings.Server, server => new HttpRequestMessage(HttpMethod.Get, new Uri(server, "AppSupport/timestamp.php")))
            .ConfigureAwait(false);
        return answer.Outcome == WebOutcome.Answered ? answer.Text : null;
    }

    public void Dispose()
    {
        Support?.Dispose();
        web.Dispose();
    }
}
