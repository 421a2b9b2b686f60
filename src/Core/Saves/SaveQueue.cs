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

    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan LastPause = TimeSpan.FromMilliseconds(100);

    private readonly SaveFolder folder;
    private readonly Thread writer;
    private readonly object gate = new();
    private readonly Dictionary<string, Snapshot> waiting = [];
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

    /// <summary>The newest snapshot, when it may not be on disk yet.</summary>
    public byte[]? Waiting(string id)
    {
        lock (gate) return waiting.TryGetValue(id, out var snapshot) ? snapshot.Json.WrittenSpan.ToArray() : null;
    }

    /// <summary>Tells the snapshots of <see cref="Waiting"/> apart.</summary>
    public long? WaitingNumber(string id)
    {
        lock (gate) return waiting.GetValueOrDefault(id)?.Number;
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
            fresh.Number = ++snapshots;
            if (waiting.TryGetValue(id, out var older) && older != inWork) unused.Push(older);
            waiting[id] = fresh;
            Monitor.PulseAll(gate);
        }
    }

    private void WriteAll()
    {
        for (var attempts = LastAttempts; attempts > 0;)
        {
            string[] round;
            lock (gate)
            {
                while (waiting.Count == 0 && !closing) Monitor.Wait(gate);
                if (waiting.Count == 0) return;
                if (closing) attempts--;
                round = [.. waiting.Keys];
            }

            var refused = false;
            foreach (var id in round) refused |= !WriteNewest(id);

            lock (gate)
            {
                IsRefused = refused;
                rounds++;
                Monitor.PulseAll(gate);
                if (refused) Monitor.Wait(gate, closing ? LastPause : Pause);
            }
        }
    }

    private bool WriteNewest(string id)
    {
        Snapshot snapshot;
        lock (gate) inWork = snapshot = waiting[id];

        var done = Write(id, snapshot.Json.WrittenSpan);

        lock (gate)
        {
            inWork = null;
            var isNewest = waiting[id] == snapshot;
            if (done && isNewest) waiting.Remove(id);
            if (done || !isNewest) unused.Push(snapshot);
        }

        return done;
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
            Log.Once($"A save was refused: {error.Message}");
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
        public long Number;
    }
}
