using System.Globalization;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// What players do, for the makers: who wants to mend a step of the game has to know where people give up. Each event stays on this computer
/// until the server has taken it. Nothing is noted unless the settings ask for it and the player has agreed.
/// </summary>
public sealed class LanternisEvents(Archiver files, OnlineServices online, Quillet quillet, Epoch epoch, string version) : IDisposable
{
    /// <summary>Who plays without a network for years loses the oldest.</summary>
    public const int MostKept = 1000;

    private const int EventsTogether = 10;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly Lock gate = new();
    private readonly bool isWanted = online.Settings is { SendsEvents: true, Server: not null, TrackID: > 0 };
    private KeptRecord<LanternisBuffer>? file;
    private List<BKDictionary> kept = [];
    private List<BKDictionary>? inherited;

    /// <summary>Since the last upload began: a server that refuses isn't asked again with every event.</summary>
    private int fresh;

    private Task uploading = Task.CompletedTask;

    public void Event(string title, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (!isWanted || !online.IsAllowed) return;

        var playerID = files.PlayerID();
        var record = Record(title, playerID, parameters ?? new Dictionary<string, object>());
        var together = Math.Clamp(quillet.GetValue("lanternis_buffer_size", EventsTogether), 1, MostKept);
        lock (gate)
        {
            LoadBuffer(playerID);
            kept.Add(record);
            if (kept.Count > MostKept) kept.RemoveRange(0, kept.Count - MostKept);
            if (++fresh >= together && uploading.IsCompleted && online.CanAsk(online.Settings.Server)) uploading = Task.Run(Upload);
        }

        file!.Save();
    }

    /// <summary>The game has only begun anew. What isn't sent yet goes on, though nobody can read its file once the player has another id.</summary>
    public void GoOnFrom(LanternisEvents former)
    {
        if (former.file is not null) inherited = former.Copy();
    }

    /// <summary>After the network has closed.</summary>
    public void Dispose()
    {
        uploading.Wait();
        file?.Finish();
    }

    private BKDictionary Record(string title, string playerID, IReadOnlyDictionary<string, object> parameters)
    {
        var record = new BKDictionary("trackID", StoredText.Of(online.Settings.TrackID));
        record.Add("playerID", playerID);
        record.Add("title", title);
        record.Add("AppVersion", version);
        record.Add("Platform", ThisComputer.Platform);
        record.Add("DeviceType", ThisComputer.DeviceType);
        record.Add("OSVersion", ThisComputer.OSVersion);
        record.Add("Language", LMLocalization.CurrentLanguage());
        record.Add("Timestamp", StoredText.Of(epoch.Timestamp(validated: true)));
        foreach (var (key, value) in parameters) record.AddDefault(key, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
        return record;
    }

    private void LoadBuffer(string playerID)
    {
        if (file is not null) return;
        file = new(files, "lanternisBuffer.json", playerID, () => new() { Entries = Copy() });
        kept = inherited ?? file.Load()?.Entries ?? [];
        fresh = kept.Count;
    }

    private List<BKDictionary> Copy()
    {
        lock (gate) return [.. kept];
    }

    private async Task Upload()
    {
        List<BKDictionary> batch;
        lock (gate) (batch, fresh) = ([.. kept], 0);

        var json = Json.Write(new LanternisBuffer { Entries = batch });
        var answer = await online.Post("server_lanternisUpload.php", [new("json", json)], Patience).ConfigureAwait(false);
        if (answer.Outcome != WebOutcome.Answered || answer.IsPage)
        {
            Log.Write($"Lanternis Error: {answer.Outcome} {answer.Status}");
            return;
        }

        lock (gate) kept.RemoveAll(batch.ToHashSet().Contains);
        file!.Save();
    }
}

/// <summary>What is kept and sent.</summary>
public sealed class LanternisBuffer
{
    public List<BKDictionary> Entries = [];
}
