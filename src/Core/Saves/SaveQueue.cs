using System.Buffers;
using System.Security.Cryptography;

namespace Oravine.Core;

/// <summary>
/// Takes a snapshot of a record at once and writes it on a thread of its own. Of several snapshots waiting only the
/// newest is written; what the disk refuses stays and is tried again.
/// </summary>
public sealed class SaveQueue : IDisposable
{
    /// <summary>How often a refused write is tried while closing: another program may hold a file for a moment.</summary>
    private const int LastAttempts = 5;

    /// <summary>No record is called so.</summary>
    private const string PauseID = "\0";

    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan LastPause = TimeSpan.FromMilliseconds(100);

    private readonly SaveFolder folder;
    private readonly Thread writer;
    private readonly object gate = new();

    /// <summary>In the order in which they came.</summary>
    private readonly List<Snapshot> waiting = [];
    private readonly Dictionary<string, byte[]> writtenHashes = [];

    /// <summary>Snapshots are large; used again, they cost the main thread no fresh memory.</summary>
    private readonly Stack<Snapshot> unused = [];

    private Snapshot? inWork;
    private long snapshots;

    private int rounds;
    private bool closing;

    public SaveQueue(SaveFolder folder)
    {
        this.folder = folder;
        writer = new Thread(WriteAll) { IsBackground = true, Name = "Saves" };
        writer.Start();
    }

    /// <summary>Whether the disk refused something that still waits.</summary>
    public bool IsRefused { get; private set; }

    public void Put<T>(string id, T record) where T : class
    {
        var fresh = Fresh();
        Json.WriteTo(fresh.Json, record);
        Add(id, fresh);
    }

    public void Put(string id, ReadOnlySpan<byte> json)
    {
        var fresh = Fresh();
        fresh.Json.Write(json);
        Add(id, fresh);
    }

    /// <summary>
    /// Runs an action on the writer's thread between two saves: all that was put before is on disk then, and nothing that comes after.
    /// Fails when the disk has refused some of it.
    /// </summary>
    public Task BetweenSaves(Action action)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var pause = Fresh();
        pause.Pause = isComplete =>
        {
            try
            {
                if (!isComplete) throw new IOException("Not all records could be saved.");
                action();
                done.SetResult();
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        };
        Add(PauseID, pause);
        return done.Task;
    }

    /// <summary>The newest snapshot, when it may not be on disk yet.</summary>
    public byte[]? Waiting(string id)
    {
        lock (gate) return Newest(id)?.Json.WrittenSpan.ToArray();
    }

    /// <summary>For files that others replaced: the next snapshot is written even if it is the last one again.</summary>
    public void Forget()
    {
        lock (gate) writtenHashes.Clear();
    }

    /// <summary>Returns when all is on disk, or has been refused once more.</summary>
    public void Flush()
    {
        lock (gate)
        {
            Monitor.PulseAll(gate);
            for (var last = rounds + 2; waiting.Count > 0 && rounds < last;) Monitor.Wait(gate);
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            closing = true;
            Monitor.PulseAll(gate);
        }

        writer.Join();
    }

    private Snapshot? Newest(string id) => waiting.FindLast(snapshot => snapshot.Id == id);

    private Snapshot Fresh()
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(closing, this);
            if (!unused.TryPop(out var fresh)) return new();

            fresh.Json.ResetWrittenCount();
            return fresh;
        }
    }

    private void Add(string id, Snapshot fresh)
    {
        lock (gate)
        {
            (fresh.Id, fresh.Number) = (id, ++snapshots);
            if (Newest(id) is { } older && CanReplace(older))
            {
                waiting.Remove(older);
                unused.Push(older);
            }

            waiting.Add(fresh);
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>What was put before a pause has to reach the disk itself.</summary>
    private bool CanReplace(Snapshot older) =>
        older != inWork && !waiting.Exists(snapshot => snapshot.Pause is not null && snapshot.Number >= older.Number);

    private void WriteAll()
    {
        for (var attempts = LastAttempts; attempts > 0;)
        {
            long[] round;
            lock (gate)
            {
                while (waiting.Count == 0 && !closing) Monitor.Wait(gate);
                if (waiting.Count == 0) return;
                if (closing) attempts--;
                round = [.. waiting.Select(snapshot => snapshot.Number)];
            }

            var refused = new HashSet<string>();
            foreach (var number in round) Write(number, refused);

            lock (gate)
            {
                IsRefused = refused.Count > 0;
                rounds++;
                Monitor.PulseAll(gate);
                if (IsRefused) Monitor.Wait(gate, closing ? LastPause : Pause);
            }
        }
    }

    /// <param name="refused">The ids of what the disk didn't take in this round. Newer snapshots of the same record wait with it.</param>
    private void Write(long number, HashSet<string> refused)
    {
        Snapshot? snapshot;
        lock (gate)
        {
            snapshot = waiting.Find(snapshot => snapshot.Number == number);
            if (snapshot is null) return; // a newer one took its place

            inWork = snapshot;
        }

        var isDone = snapshot.Pause is not null || !refused.Contains(snapshot.Id) && Write(snapshot.Id, snapshot.Json.WrittenSpan);
        snapshot.Pause?.Invoke(refused.Count == 0);

        lock (gate)
        {
            inWork = null;
            if (isDone)
            {
                waiting.Remove(snapshot);
                unused.Push(snapshot);
                snapshot.Pause = null;
            }
            else refused.Add(snapshot.Id);
        }
    }

    private bool Write(string id, ReadOnlySpan<byte> json)
    {
        var hash = SHA256.HashData(json);
        try
        {
            if (IsLast(id, hash) && SaveFolder.IsFileValid(folder.DataPath(id))) return true;

            folder.Write(id, json);
        }
        catch (Exception error)
        {
            // A full disk refuses every two seconds.
            if (!IsRefused) Log.Write($"A save was refused: {error.Message}");
            lock (gate) IsRefused = true;
            return false;
        }

        lock (gate) writtenHashes[id] = hash;
        return true;
    }

    private bool IsLast(string id, byte[] hash)
    {
        lock (gate) return writtenHashes.GetValueOrDefault(id).AsSpan().SequenceEqual(hash);
    }

    private sealed class Snapshot
    {
        public readonly ArrayBufferWriter<byte> Json = new();
        public string Id = "";
        public long Number;

        /// <summary>What runs instead of a write; hears whether all before it is on disk.</summary>
        public Action<bool>? Pause;
    }
}
