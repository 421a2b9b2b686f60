using System.Buffers;
using System.Collections.Concurrent;

namespace Oravine.Core;

/// <summary>What the player should hear of, once.</summary>
public enum ArchiveTrouble { None, IndexRebuilt, DiskRefuses, OlderCopy, WalletLost }

/// <summary>
/// All that is kept between runs: the index with the settings, and a file per game. Reading writes nothing but what it had
/// to restore. Saving hands the record to a writer thread, and a read gets what still waits there; <see cref="Dispose"/>
/// waits for the disk.
/// </summary>
/// <typeparam name="TSummary">The part of a game's record that lists of games need.</typeparam>
public class Archive<TIndex, TSummary, TGame>(SaveFolder folder, Clock clock, Func<string> deviceID) : SettingsStore, IDisposable
    where TIndex : ArchiveIndex, new()
    where TSummary : class
    where TGame : class
{
    private readonly SaveQueue queue = new(folder);
    private readonly ConcurrentDictionary<string, TSummary?> summaries = [];
    private readonly HashSet<string> unsaid = [];
    private readonly ArrayBufferWriter<byte> lastIndex = new(), freshIndex = new();
    private TIndex? infoData;
    private readonly Queue<ArchiveTrouble> troubles = [];
    private bool wasRefused;

    public string ArchivePath => folder.ArchivePath;

    protected override ArchiveIndex Index => LoadAll();

    /// <summary>The one index record; changes made to it last from the next write on.</summary>
    public TIndex LoadAll() => infoData ??= ReadIndex();

    /// <summary>After others have replaced the files. Call <see cref="Flush"/> before they do.</summary>
    public void MarkDataCacheDirty()
    {
        infoData = null;
        lastIndex.ResetWrittenCount();
        queue.Forget();
        summaries.Clear();
    }

    public void Flush() => queue.Flush();

    /// <summary>Done as soon as all that was saved until now is on disk. Fails when the disk has refused some of it.</summary>
    public Task Written() => queue.BetweenSaves(() => { });

    /// <summary>Waits for the disk, on any thread. False as long as it has refused the game.</summary>
    public bool IsOnDisk(string identifier)
    {
        queue.Flush();
        return SaveFolder.IsFileValid(folder.DataPath(identifier));
    }

    /// <summary>The next one, until there is none.</summary>
    public ArchiveTrouble TakeTrouble()
    {
        var isRefused = queue.IsRefused || unsaid.Count > 0;
        if (isRefused && !wasRefused) Report(ArchiveTrouble.DiskRefuses);
        wasRefused = isRefused;
        if (folder.TakeRestored()) Report(ArchiveTrouble.OlderCopy);
        return troubles.TryDequeue(out var trouble) ? trouble : ArchiveTrouble.None;
    }

    public DateTime FirstInstalled() =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.FromFileTimeUtc(LoadAll().FirstInstalled), clock.Zone);

    public string? FirstVersion() => LoadAll().FirstVersion;

    public int CountGames() => LoadAll().CountGames();

    public void Save(TGame value, string identifier)
    {
        ArgumentException.ThrowIfNullOrEmpty(identifier); // the index has that one

        // Read first: a file that is already there would pass for a game that the index has lost.
        var index = LoadAll();
        Put(identifier, value);
        index.AddGame(identifier);
        SaveIndex();
    }

    /// <summary>Keeps a further record as safely as a game, in a file of this name.</summary>
    public void SaveRecord<T>(T record, string fileName) where T : class => Put(fileName, record);

    /// <summary>What the record held before goes from the disk, too, once its newest state is there.</summary>
    public Task ForgetFormer(string fileName) => queue.BetweenSaves(() => folder.RemoveCopies(fileName));

    public T? LoadRecord<T>(string fileName) where T : class => Read<T>(fileName);

    public TGame? LoadGame(string identifier) => Read<TGame>(identifier);

    /// <summary>Reads every game whole. Lists do with <see cref="AllSummaries"/>.</summary>
    public List<TGame> AllGames() => [.. LoadAll().GameIDEntries.Select(LoadGame).OfType<TGame>()];

    /// <summary>In the order of <see cref="AllGames"/>; only games that were saved meanwhile are read again.</summary>
    public List<TSummary> AllSummaries()
    {
        var games = LoadAll().GameIDEntries;

        // Many at once only at the start: later all workers may be painting planets, and the list would wait for them. A single game is
        // unknown again after each save.
        if (summaries.IsEmpty && games.Count > 1) games.AsParallel().ForAll(id => Summary(id));
        return [.. games.Select(Summary).OfType<TSummary>()];
    }

    /// <summary>The file stays, but the game is no longer listed.</summary>
    public void DeleteGame(string identifier)
    {
        LoadAll().RemoveGame(identifier);
        LoadAll().MarkDeleted(identifier);
        SaveIndex();
    }

    /// <summary>
    /// Copies the index, all listed games and further records into an empty folder, as they are between two saves. Fails when the disk does.
    /// </summary>
    public Task CopyTo(string copy, params string[] furtherRecords)
    {
        SaveIndex();
        string[] ids = ["", .. furtherRecords, .. LoadAll().GameIDEntries];
        var target = folder.Beside(copy);
        return queue.BetweenSaves(() =>
        {
            foreach (var id in ids)
            {
                if (!folder.CopyTo(target, id) && id == "") throw new IOException("The index can't be read.");
            }
        });
    }

    /// <summary>All files that there are of a game, whether they can be read or not.</summary>
    public IEnumerable<string> FilesOf(string identifier) => folder.FilesOf(identifier);

    /// <summary>Removes copies of games that aren't listed any more and remains of broken writes.</summary>
    public void RemoveLeftovers() => folder.RemoveLeftovers(LoadAll().GameIDEntries);

    public void Dispose()
    {
        queue.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Report(ArchiveTrouble trouble) => troubles.Enqueue(trouble);

    protected override void WriteIndex()
    {
        var index = LoadAll();
        freshIndex.ResetWrittenCount();
        Json.WriteTo(freshIndex, index);
        if (freshIndex.WrittenSpan.SequenceEqual(lastIndex.WrittenSpan)) return;

        index.LastSaved = BKDateTime.UtcNow(clock);
        index.DeviceIDs.AddIfAbsent(deviceID());
        lastIndex.ResetWrittenCount();
        Json.WriteTo(lastIndex, index);
        queue.Put("", lastIndex.WrittenSpan);
    }

    /// <summary>A record with a fault is told to the player, too, and doesn't stop the game that wanted to save it.</summary>
    private void Put<T>(string id, T record) where T : class
    {
        try
        {
            queue.Put(id, record);
            summaries.TryRemove(id, out _);
            unsaid.Remove(id);
        }
        catch (Exception error) when (error is not ObjectDisposedException)
        {
            Log.Error($"Saving a {typeof(T).Name}", error);
            unsaid.Add(id);
        }
    }

    private TIndex ReadIndex()
    {
        var index = Read<TIndex>("");
        if (index is null && (folder.SetAside("") || folder.GamesBut([]).Count > 0)) Report(ArchiveTrouble.IndexRebuilt);

        index ??= new TIndex();
        foreach (var id in folder.GamesBut([.. index.GameIDEntries, .. index.DeletedGames]))
        {
            Log.Write("ARCHIVER: A game was missing in the index.");
            index.AddGame(id);
        }

        return index;
    }

    private T? Read<T>(string id) where T : class =>
        queue.Waiting(id) is { } json ? Json.Read<T>(json) : folder.Read<T>(id);

    private TSummary? Summary(string id) => summaries.GetOrAdd(id, Read<TSummary>);
}
