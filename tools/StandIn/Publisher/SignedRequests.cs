/*
 * Wraps handlers of POST requests so that they see only complete, correctly signed fields. Map
 * registers a path with its field names; Answer then checks the names and their order, takes the
 * signature off, recomputes it and calls the handler. Refusals are ordinary JSON answers with an
 * error number.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Oravine.StandIn;

/// <summary>
/// The publisher's services take a JSON object that ends in a signature over all its other fields. Every answer tells an error, 0 for none.
/// </summary>
public sealed class SignedRequests(IEndpointRouteBuilder paths, string key)
{
    public const int Malformed = 40000, WrongSignature = 40001, WrongLoginCode = 40003, LoginEnded = 40004, Declined = 40005;

    public static object Done { get; } = new { error = 0, msg = "" };

    public static object Refuse(int error, string reason) => new { error, msg = reason };

    /// <param name="fields">Their names as the request has them, without the signature.</param>
    internal void Map(string path, string fields, Func<IReadOnlyDictionary<string, string>, object> answer) =>
        paths.MapPost(path, (HttpRequest request) => Answer(request, $"{fields} sign", answer));

    private IResult Answer(HttpRequest request, string wanted, Func<IReadOnlyDictionary<string, string>, object> answer)
    {
        try
        {
            using var json = JsonDocument.Parse(request.Body);
            // A field that comes twice makes ToDictionary throw ArgumentException, which is
            // answered as malformed.
            var sent = json.RootElement.EnumerateObject().ToDictionary(field => field.Name, field => Plain(field.Value));
            // The names must come in exactly the order given to Map, with "sign" last; one more or
            // one fewer is refused.
            if (string.Join(' ', sent.Keys) != wanted) return Wire.Json(Refuse(Malformed, $"These fields belong here: {wanted}"));

            // The signature can't cover itself, so it leaves the fields before they are signed.
            sent.Remove("sign", out var signature);
            return Wire.Json(signature == Sign(sent, key) ? answer(sent) : Refuse(WrongSignature, "The signature is wrong."));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            return Wire.Json(Refuse(Malformed, "This is no JSON object."));
        }
    }

    private static string Sign(IEnumerable<KeyValuePair<string, string>> fields, string key)
    {
        // Sorted by name, whatever order they came in: target 7 and game a give
        // "game=a&target=7&key=" and the key. The digits of the hash are upper-case.
        var pairs = fields.OrderBy(field => field.Key, StringComparer.Ordinal).Select(field => $"{field.Key}={field.Value}");
        return Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes($"{string.Join('&', pairs)}&key={key}")));
    }

    /// <summary>
    /// Numbers and other values keep their spelling, so 1.0 is signed as "1.0" and not as "1".
    /// </summary>
    private static string Plain(JsonElement value) => value.ValueKind == JsonValueKind.String ? value.GetString()! : value.GetRawText();
}
