namespace Oravine.Core;

/// <summary>
/// Writes records on a thread of its own. Of several versions waiting only the newest is written; what the disk
/// refuses stays and is tried again.
/// </summary>
public sealed class SaveQueue : IDisposable
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);

    private readonly SaveFolder folder;
    private readonly Thread writer;
    private readonly object gate = new();
    private readonly Dictionary<string, byte[]> waiting = [];
    private readonly Dictionary<string, byte[]> written = [];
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

    public void Put(string id, byte[] json)
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(closing, this);
            waiting[id] = json;
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>The newest version, when it may not be on disk yet.</summary>
    public byte[]? Waiting(string id)
    {
        lock (gate) return waiting.GetValueOrDefault(id);
    }

    /// <summary>For files that others replaced: the next version is written even if it is the last one again.</summary>
    public void Forget()
    {
        lock (gate) written.Clear();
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

    private void WriteAll()
    {
        while (true)
        {
            KeyValuePair<string, byte[]>[] round;
            bool last;
            lock (gate)
            {
                while (waiting.Count == 0 && !closing) Monitor.Wait(gate);
                round = [.. waiting];
                last = closing;
            }

            var refused = false;
            foreach (var (id, json) in round) refused |= !Write(id, json);

            lock (gate)
            {
                IsRefused = refused;
                rounds++;
                Monitor.PulseAll(gate);
                if (last) return;
                if (refused && !closing) Monitor.Wait(gate, Pause);
            }
        }
    }

    private bool Write(string id, byte[] json)
    {
        try
        {
            if (!IsWritten(id, json)) folder.Write(id, json);
        }
        catch (Exception error)
        {
            Log.Once($"A save was refused: {error.Message}");
            return false;
        }

        lock (gate)
        {
            written[id] = json;
            if (waiting[id] == json) waiting.Remove(id);
        }

        return true;
    }

    private bool IsWritten(string id, byte[] json)
    {
        lock (gate)
        {
            return written.TryGetValue(id, out var last) && last.AsSpan().SequenceEqual(json) && SaveFolder.IsFileValid(folder.DataPath(id));
        }
    }
}
