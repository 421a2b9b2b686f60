using System.Globalization;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Oravine.Engine;

namespace Oravine.Game;

public enum ReplyKind
{
    Success,

    /// <summary>The service understood and said no. <see cref="ServiceReply.Error"/> and <see cref="ServiceReply.Message"/> say why.</summary>
    Refused,
    TimedOut,
    HttpError,

    /// <summary>No connection, or an answer without sense.</summary>
    None,
}

/// <param name="Message">The service's own words, in its language.</param>
/// <param name="Fields">What it answered.</param>
public sealed record ServiceReply(ReplyKind Kind, int Error, string Message, JsonObject Fields)
{
    public bool IsSuccess => Kind == ReplyKind.Success;

    /// <summary>Empty when it isn't there, or can't be read.</summary>
    public string Field(string field)
    {
        try
        {
            return Fields[field] is JsonValue value && value.TryGetValue<string>(out var text) ? text : "";
        }
        catch (InvalidOperationException)
        {
            return ""; // cut in the middle of a letter
        }
    }

    /// <summary>None when it isn't there, or is no number.</summary>
    public int? Number(string field) => Fields[field] is JsonValue value && value.TryGetValue<int>(out var number) ? number : null;
}

/// <summary>How the publisher's services are asked: one JSON object for each question, signed with a key that both sides know.</summary>
/// <param name="deviceID">By which they know this computer.</param>
public sealed class GameConfig(OnlineServices online, string deviceID)
{
    internal const string Game = "oravine";

    private static readonly JsonSerializerOptions AsItStands = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public ServiceSettings Settings => online.Settings;
    public string DeviceID => deviceID;

    /// <summary>Whose data the services address: the number of the account that is signed in, or none.</summary>
    public string? Target { get; set; }

    /// <param name="fields">In the order of the service, without the game and the signature; numbers stay numbers.</param>
    public async Task<ServiceReply> Ask(Uri? service, string path, TimeSpan limit, params (string Name, object Value)[] fields)
    {
        var answer = await online.Ask(service, address => new HttpRequestMessage(HttpMethod.Post, new Uri(address, path))
        {
            Content = Written(fields),
        }, limit).ConfigureAwait(false);

        return ReplyIn(answer);
    }

    /// <summary>The same for what is long on either way: the limit counts silence.</summary>
    /// <param name="content">From <see cref="Written"/>, or made by whoever sends more than fits into a text.</param>
    public async Task<ServiceReply> AskLong(Uri? service, string path, TimeSpan silence, int mostBytes, Func<HttpContent> content) =>
        ReplyIn(await online.AskLong(service, address => new HttpRequestMessage(HttpMethod.Post, new Uri(address, path))
        {
            Content = content(),
        }, silence, mostBytes).ConfigureAwait(false));

    internal HttpContent Written(params (string Name, object Value)[] fields) =>
        new StringContent(Signed(fields), Encoding.UTF8, MediaTypeHeaderValue.Parse("application/json;charset=utf-8"));

    private static ServiceReply ReplyIn(WebAnswer answer) => answer.Outcome switch
    {
        WebOutcome.TimedOut => Nothing(ReplyKind.TimedOut),
        WebOutcome.Refused => Nothing(ReplyKind.HttpError),
        WebOutcome.Answered => Read(answer),
        _ => Nothing(ReplyKind.None),
    };

    /// <summary>The signature covers all values as they are, in the order of their names.</summary>
    internal static string Sign(IEnumerable<KeyValuePair<string, object>> fields, string key)
    {
        var pairs = fields.OrderBy(field => field.Key, StringComparer.Ordinal)
            .Select(field => string.Create(CultureInfo.InvariantCulture, $"{field.Key}={field.Value}"));
        return Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes($"{string.Join('&', pairs)}&key={key}")));
    }

    private string Signed((string Name, object Value)[] fields)
    {
        // Only one question has another field before the game's name.
        var all = new OrderedDictionary<string, object>(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        if (!all.ContainsKey("game")) all.Insert(0, "game", Game);
        else all["game"] = Game;

        all.Add("sign", Sign(all, online.Settings.SigningKey));
        return JsonSerializer.Serialize(all, AsItStands);
    }

    /// <summary>Only the services write how it went. What doesn't say so, though it may be JSON, is no answer of theirs.</summary>
    private static ServiceReply Read(WebAnswer answer)
    {
        try
        {
            if (JsonNode.Parse(answer.Text) is not JsonObject fields) return Nothing(ReplyKind.None);

            var reply = new ServiceReply(ReplyKind.Success, 0, "", fields);
            if (reply.Number("error") is not { } error) return Nothing(ReplyKind.None);

            return reply with { Kind = error == 0 ? ReplyKind.Success : ReplyKind.Refused, Error = error, Message = reply.Field("msg") };
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            return Nothing(ReplyKind.None);
        }
    }

    private static ServiceReply Nothing(ReplyKind kind) => new(kind, 0, "", []);
}
