using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Plays the publisher's program for whoever works on the game. What it is asked goes on to a server of our own.</summary>
public sealed partial class DevelopmentMercury(OnlineServices online, Archiver ids) : PluginMercury
{
    private Task<T?> Ask<T>(string path, params IEnumerable<KeyValuePair<string, string>> fields) where T : class =>
        AskAs<T>(ids.PlayerID(), path, fields);

    /// <summary>Who asks is told with every question.</summary>
    /// <returns>None when there was no answer, or one without sense.</returns>
    private async Task<T?> AskAs<T>(string player, string path, params IEnumerable<KeyValuePair<string, string>> fields) where T : class
    {
        var answer = await online.Ask(online.Settings.Bridge, bridge => new HttpRequestMessage(HttpMethod.Post, new Uri(bridge, path))
        {
            Content = new FormUrlEncodedContent([new("playerID", player), .. fields]),
        }).ConfigureAwait(false);
        return answer is { Outcome: WebOutcome.Answered, IsPage: false } ? Json.Read<T>(answer.Text) : null;
    }
}
