using System.Globalization;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// Switches and small settings by name, which the makers can change for everybody without a new release. Their server is asked once in a
/// run; a copy on this computer answers the readers. Without a server, what each reader passes holds.
/// </summary>
public sealed class Quillet(Archiver files, OnlineServices online) : IDisposable
{
    private readonly Lock gate = new();
    private readonly bool hasServer = online.Settings is { Server: not null, TrackID: > 0 };
    private KeptRecord<QuilletData>? cache;
    private QuilletData? data;
    private Task refreshing = Task.CompletedTask;

    private string TrackID => StoredText.Of(online.Settings.TrackID);

    /// <summary>What is stored under the name, if it is of this type. An unknown name is noted, and told to the server next time.</summary>
    public T GetValue<T>(string key, T defaultValue) where T : IParsable<T>
    {
        if (!hasServer) return defaultValue;
        lock (gate)
        {
            var known = LoadCache();
            if (known.LookupValue(key) is { } text) return Read(text, defaultValue);

            data = known with { Entries = [.. known.Entries, new(key, string.Create(CultureInfo.InvariantCulture, $"{defaultValue}"))] };
        }

        cache!.Save();
        return defaultValue;
    }

    /// <summary>Returns at once; the values change when the answer comes.</summary>
    public void RefreshDatabase()
    {
        if (!hasServer) return;
        var playerID = files.PlayerID();
        lock (gate) LoadCache();
        refreshing = Task.Run(() => Refresh(playerID));
    }

    /// <summary>After the network has closed.</summary>
    public void Dispose()
    {
        refreshing.Wait();
        cache?.Finish();
    }

    private static T Read<T>(string text, T defaultValue) where T : IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var value) && value is not (float.NaN or float.PositiveInfinity or float.NegativeInfinity)
            ? value
            : defaultValue;

    /// <summary>Under the lock.</summary>
    private QuilletData LoadCache()
    {
        cache ??= new(files, "quillet.json", files.PlayerID(), () => data!);
        return data ??= cache.Load() ?? new();
    }

    private async Task Refresh(string playerID)
    {
        var answer = await online.Post("server_quilletVariables.php", [new("trackID", TrackID), new("playerID", playerID)]).ConfigureAwait(false);
        if (answer.Outcome != WebOutcome.Answered)
        {
            Log.Write("QUILLET: No internet");
            return;
        }

        if (answer.IsPage || Json.Read<QuilletData>(answer.Text) is not { } fresh)
        {
            Log.Write("QUILLET: Could not parse server");
            return;
        }

        QuilletData old;
        lock (gate) (old, data) = (data!, fresh);
        cache!.Save();
        await Task.WhenAll(old.Without(fresh).Select(ReportMissingKey)).ConfigureAwait(false);
    }

    /// <summary>So that the makers learn which names there are. What fails is told again after another start.</summary>
    private async Task ReportMissingKey(QuilletEntry entry)
    {
        Log.Write($"QUILLET: Reporting new key to server - {entry.Name}");
        var answer = await online.Post("server_quilletNewField.php", [new("trackID", TrackID), new("key", entry.Name), new("value", entry.Value)])
            .ConfigureAwait(false);
        if (answer.Outcome != WebOutcome.Answered) Log.Write($"QUILLET Error: {answer.Outcome} {answer.Status}");
    }
}

/// <summary>What the server sends, and what is kept of it.</summary>
public sealed record QuilletData
{
    public string Version { get; init; } = "";
    public List<QuilletEntry> Entries { get; init; } = [];

    /// <summary>Of several entries of that name, the first counts.</summary>
    public string? LookupValue(string key) => Entries.Find(entry => entry.Name == key)?.Value;

    public bool ContainsKey(string key) => LookupValue(key) is not null;

    /// <summary>The entries whose names the other doesn't have.</summary>
    public IEnumerable<QuilletEntry> Without(QuilletData other) =>
        Entries.Where(entry => !other.ContainsKey(entry.Name)).DistinctBy(entry => entry.Name);
}

public sealed record QuilletEntry(string Name, string Value);
