/*
 * Imitates the identity check and the report of playing time, over HTTP and, through Check, for
 * direct callers. Each HTTP request goes through Answer, which tests the headers and the signature
 * before any work is done; requests with a body come by way of Open, which decrypts it once the
 * signature has held. Results of the HTTP check are kept under the caller's "ai", where the query
 * finds them later. The caller needs AppID, SecretKey and BizID of this very instance, since they
 * are made anew for each.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Oravine.StandIn;

/// <summary>
/// The order is part of the protocol, because Result sends the number: 0 for Verified, 1 for
/// UnderWay, 2 for Failed.
/// </summary>
public enum RealNameState { Verified, UnderWay, Failed }

/// <summary>The national service: knows who somebody is, and hears how long he plays.</summary>
public sealed class RealNameService
{
    private const int NonceBytes = 12, TagBytes = 16;

    private readonly ConcurrentDictionary<string, (RealNameState State, string? Pi)> known = [];

    // What the game needs to ask.
    public string AppID { get; } = Secret.New();
    /// <summary>
    /// Serves twice: as text at the head of what is signed, and as the AES key, where its 32
    /// hexadecimal digits make 16 bytes.
    /// </summary>
    public string SecretKey { get; } = Secret.New();
    public string BizID { get; } = $"{RandomNumberGenerator.GetInt32(1_000_000_000, int.MaxValue)}";

    /// <summary>
    /// Takes every name with a number of 18 signs that holds a date of birth. Names with "待审" stay under way, and nobody is called "查无".
    /// </summary>
    /// <returns>With the player's number here, once he is verified.</returns>
    public (RealNameState State, string? Pi) Check(string name, string number)
    {
        // The length is tested first, so the slice of signs 6 to 13 can't run past the end. A
        // thirteenth month makes the number unsound.
        var isSound = number.Length == 18
            && DateOnly.TryParseExact(number[6..14], "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out _);
        // Failure comes before waiting: a name with "待审" and an unsound number has failed.
        if (!isSound || name == "" || name.Contains("查无")) return (RealNameState.Failed, null);
        if (name.Contains("待审")) return (RealNameState.UnderWay, null);
        // The same number gives the same result each time, whatever the name: the first 38 of the
        // hash's 64 digits.
        return (RealNameState.Verified, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(number)))[..38].ToLowerInvariant());
    }

    internal void Map(IEndpointRouteBuilder paths)
    {
        // An "ai" that was never checked counts as failed.
        paths.MapGet("/idcard/authentication/query", (HttpRequest request) => Answer(request, "", () =>
            Result(known.GetValueOrDefault($"{request.Query["ai"]}", (RealNameState.Failed, null)))));

        paths.MapPost("/idcard/authentication/check", (HttpRequest request) => Open(request, person =>
        {
            var result = Check(Text(person, "name"), Text(person, "idNum"));
            known[Text(person, "ai")] = result;
            return Result(result);
        }));

        // Nothing of the report is kept. An empty list throws, so that Answer reports an
        // unreadable body.
        paths.MapPost("/behaviour/report", (HttpRequest request) => Open(request, report =>
            report.GetProperty("collections").GetArrayLength() > 0 ? new { errcode = 0, errmsg = "ok" } : throw new JsonException()));

        static string Text(JsonElement record, string name) => record.GetProperty(name).GetString()!;
    }

    /// <summary>A body holds one text, "data": nonce, cipher and tag in Base64.</summary>
    private IResult Open(HttpRequest request, Func<JsonElement, object> answer)
    {
        // The signature covers the body as it was sent, so the raw text is read before anything is
        // parsed.
        var body = new StreamReader(request.Body).ReadToEndAsync().Result;
        return Answer(request, body, () =>
        {
            using var wrapped = JsonDocument.Parse(body);
            var data = wrapped.RootElement.GetProperty("data").GetBytesFromBase64();
            // What remains between nonce and tag: 40 bytes of data leave 12. With fewer than 28
            // the size is negative, and the OverflowException ends in Answer.
            var plain = new byte[data.Length - NonceBytes - TagBytes];
            using var cipher = new AesGcm(Convert.FromHexString(SecretKey), TagBytes);
            cipher.Decrypt(data.AsSpan(0, NonceBytes), data.AsSpan(NonceBytes, plain.Length), data.AsSpan()[^TagBytes..], plain);
            using var record = JsonDocument.Parse(plain);
            // The answer must not hold on to the element, whose document is disposed on return.
            return answer(record.RootElement);
        });
    }

    private IResult Answer(HttpRequest request, string body, Func<object> answer)
    {
        var headers = request.Headers;
        // Names and values are joined without any separator: "?ai=7" adds "ai7".
        var query = string.Concat(request.Query.Select(pair => $"{pair.Key}{pair.Value}"));
        var signed = $"{SecretKey}{query}appId{AppID}bizId{BizID}timestamps{headers["timestamps"]}{body}";
        var isSound = headers["appId"] == AppID && headers["bizId"] == BizID
            && headers["sign"] == Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(signed))).ToLowerInvariant();
        if (!isSound) return Wire.Json(new { errcode = 2, errmsg = "wrong signature" });

        try
        {
            return Wire.Json(answer());
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or FormatException or CryptographicException
            or InvalidOperationException or OverflowException)
        {
            return Wire.Json(new { errcode = 1, errmsg = "unreadable body" });
        }
    }

    /// <summary>Readers cut it at its braces and quotes: the state comes first, then the player's number.</summary>
    private static object Result((RealNameState State, string? Pi) result) =>
        new { errcode = 0, errmsg = "ok", data = new { result = new { status = (int)result.State, pi = result.Pi ?? "" } } };
}
