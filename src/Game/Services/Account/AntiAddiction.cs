using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>As the service numbers them.</summary>
public enum RealNameState { Verified, UnderWay, Failed }

/// <param name="Pi">The player's number at the service, once he is verified.</param>
public sealed record RealNameAnswer(RealNameState State, string Pi);

/// <summary>
/// The national service that checks real names and hears who plays. Each request is signed with a secret key; with the same key its body is
/// enciphered.
/// </summary>
public sealed class AntiAddiction(OnlineServices online, Clock clock)
{
    private const int NonceBytes = 12, TagBytes = 16;
    private const byte EntersPlay = 1, IsVerified = 0;

    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(5);

    private ServiceSettings Settings => online.Settings;

    /// <summary>What it knows of this computer's player.</summary>
    /// <returns>None without an answer.</returns>
    public async Task<RealNameAnswer?> Query(string deviceID) =>
        Read(await Ask(HttpMethod.Get, "idcard/authentication/query", parameter: ("ai", deviceID)).ConfigureAwait(false));

    /// <summary>Asks whether name and number belong together.</summary>
    public async Task<RealNameAnswer?> Check(string deviceID, string realName, string idNumber) =>
        Read(await Post("idcard/authentication/check", new { ai = deviceID, name = realName, idNum = idNumber }).ConfigureAwait(false));

    /// <summary>A verified player begins to play.</summary>
    public Task CertifiedDataReporting(string pi) => Post("behaviour/report", new
    {
        collections = new[]
        {
            new { no = 1, si = $"{Guid.NewGuid():N}", bt = EntersPlay, ot = CurrentTimeStamp(isMinseconds: false), ct = IsVerified, di = "", pi },
        },
    });

    /// <param name="parameter">Name and value of the address's query.</param>
    internal static string GetSign(ServiceSettings settings, string body, string time, (string Name, string Value) parameter)
    {
        var signed = $"{settings.RealNameSecretKey}{parameter.Name}{parameter.Value}"
            + $"appId{settings.RealNameAppID}bizId{settings.RealNameBizID}timestamps{time}{body}";
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(signed)));
    }

    private Task<WebAnswer> Post(string path, object record)
    {
        var plain = JsonSerializer.SerializeToUtf8Bytes(record);
        return Ask(HttpMethod.Post, path, $$"""{"data":"{{AesGcmEncrypt(Convert.FromHexString(Settings.RealNameSecretKey), plain)}}"}""");
    }

    private Task<WebAnswer> Ask(HttpMethod method, string path, string body = "", (string Name, string Value) parameter = default) =>
        online.Ask(Settings.RealNameServer, service =>
        {
            var query = parameter.Name is null ? "" : $"?{parameter.Name}={parameter.Value}";
            var request = new HttpRequestMessage(method, new Uri(service, path + query));
            if (body != "") request.Content = new StringContent(body, Encoding.UTF8, MediaTypeHeaderValue.Parse("application/json;charset=utf-8"));

            var time = StoredText.Of(CurrentTimeStamp(isMinseconds: true));
            request.Headers.Add("appId", Settings.RealNameAppID);
            request.Headers.Add("bizId", Settings.RealNameBizID);
            request.Headers.Add("timestamps", time);
            request.Headers.Add("sign", GetSign(Settings, body, time, parameter));
            return request;
        }, Limit);

    /// <summary>Nonce, cipher and tag in one.</summary>
    private static string AesGcmEncrypt(byte[] key, byte[] plainData)
    {
        var (nonce, hidden, tag) = (RandomNumberGenerator.GetBytes(NonceBytes), new byte[plainData.Length], new byte[TagBytes]);
        using var cipher = new AesGcm(key, TagBytes);
        cipher.Encrypt(nonce, plainData, hidden, tag);
        return Convert.ToBase64String([.. nonce, .. hidden, .. tag]);
    }

    private long CurrentTimeStamp(bool isMinseconds)
    {
        var passed = clock.UtcNow - DateTime.UnixEpoch;
        return (long)Math.Round(isMinseconds ? passed.TotalMilliseconds : passed.TotalSeconds);
    }

    /// <summary>An answer that tells of an error, or of no state that we know, has no good news about the name.</summary>
    private static RealNameAnswer? Read(WebAnswer answer)
    {
        if (answer.Outcome != WebOutcome.Answered) return null;
        try
        {
            if (JsonNode.Parse(answer.Body) is not JsonObject reply) return null;

            var result = reply["data"] is JsonObject data ? data["result"] as JsonObject : null;
            return result?["status"] is JsonValue status && status.TryGetValue<int>(out var state) && Enum.IsDefined((RealNameState)state)
                ? new RealNameAnswer((RealNameState)state, $"{result["pi"]}")
                : new RealNameAnswer(RealNameState.Failed, "");
        }
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException)
        {
            return null;
        }
    }
}
