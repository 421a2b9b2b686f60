using System.Text;
using System.Text.Json;
using Oravine.Core;

namespace Oravine.Game;

/// <param name="IsAnswered">False when nobody knows whether there is such a record.</param>
public sealed record StoredRecord<T>(bool IsAnswered, T? Record) where T : class;

/// <summary>The publisher's archive: one whole save for each account, and small records by name. Without a login nothing is asked.</summary>
/// <param name="owner">Whose data it is, if not that of the account that is signed in.</param>
public sealed class GameArchive(GameConfig services, string? owner = null)
{
    /// <summary>Of a zip as it is sent, in Base64.</summary>
    private const int MostBytes = 40 << 20;

    private const int MostBytesOfAnswer = 48 << 20;

    /// <summary>After so long without a sign of life nobody waits for a save any more, nor for a record to be taken.</summary>
    public TimeSpan Silence { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>For a record to come.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(15);

    private string? Target => owner ?? services.Target;
    private Uri? Server => services.Settings.ArchiveServer;

    public static bool HasRoomFor(byte[] zip) => ArchiveContent.LengthOf(zip) <= MostBytes;

    /// <param name="isExpected">Something lies there, as far as anybody knows. Only of a new player the service may say nothing at all.</param>
    /// <returns>The zip, empty if there is none; nothing at all when the service didn't answer.</returns>
    public async Task<byte[]?> PullArchive(bool isExpected = false)
    {
        if (Target is not { } target) return null;

        var reply = await services.AskLong(Server, "pullarchive", Silence, MostBytesOfAnswer, () => services.Written(("target", target)))
            .ConfigureAwait(false);
        return IsDone(reply, "pullarchive") ? Zip(reply) ?? (isExpected ? null : []) : null;
    }

    /// <returns>Whether it has arrived, as far as anybody knows.</returns>
    public async Task<bool> PushArchive(byte[] zip)
    {
        if (Target is not { } target) return false;

        // To sign so much takes longer than a frame.
        var reply = await Task.Run(() => services.AskLong(Server, "pusharchive", Silence, MostBytesOfAnswer,
            () => new ArchiveContent(zip, target, services.Settings.SigningKey))).ConfigureAwait(false);
        return IsDone(reply, "pusharchive");
    }

    /// <param name="data">An example of the record.</param>
    /// <param name="root">The name under which it lies there.</param>
    public async Task<StoredRecord<T>> PullData<T>(T data, string root) where T : class
    {
        var reply = await Ask("pulldata", Patience, data, root).ConfigureAwait(false);
        return new(reply is not null, reply is null ? null : Json.Read<T>(reply.Field("data")));
    }

    public async Task<bool> PushData<T>(T data, string root) where T : class =>
        await Ask("pushdata", Silence, data, root).ConfigureAwait(false) is not null;

    private async Task<ServiceReply?> Ask<T>(string path, TimeSpan limit, T data, string root)
    {
        if (Target is not { } target) return null;

        var reply = await services.Ask(Server, path, limit, ("target", target), ("root", root), ("data", Json.Write(data)))
            .ConfigureAwait(false);
        return IsDone(reply, path) ? reply : null;
    }

    /// <summary>None when the answer doesn't tell of any. What isn't Base64 is handed on as it stands: no save will come of it.</summary>
    private static byte[]? Zip(ServiceReply reply)
    {
        if (reply.Fields["archive"] is not { } archive || archive.GetValueKind() != JsonValueKind.String) return null;
        try
        {
            return archive.GetValue<JsonElement>().TryGetBytesFromBase64(out var zip) ? zip : Encoding.UTF8.GetBytes(reply.Field("archive"));
        }
        catch (InvalidOperationException)
        {
            return [0]; // broken letters
        }
    }

    private static bool IsDone(ServiceReply reply, string path)
    {
        if (!reply.IsSuccess) Log.Once($"CLOUD: {path} failed ({reply.Kind}, {reply.Error})");
        return reply.IsSuccess;
    }
}
