using Oravine.Core;

namespace Oravine.Game;

/// <summary>
/// A small record in an enciphered file of its own. Whoever changes it goes on at once: a worker writes it, and of several changes in a row
/// only the last.
/// </summary>
/// <param name="newest">What is to be written, asked on the worker.</param>
internal sealed class KeptRecord<T>(Archiver files, string name, string key, Func<T> newest) where T : class
{
    private readonly string path = Path.Combine(files.ArchivePath, name);
    private readonly Lock gate = new();
    private Task writing = Task.CompletedTask;
    private bool isDue;

    /// <summary>None when there is no such file, or it can't be read.</summary>
    public T? Load() => files.SyncLoadFile(path, key) is { } json ? Json.Read<T>(json) : null;

    public void Save()
    {
        lock (gate)
        {
            if (isDue) return;
            isDue = true;
            writing = writing.ContinueWith(_ => Write(), TaskScheduler.Default);
        }
    }

    /// <summary>Returns when all is on the disk, or refused by it.</summary>
    public void Finish()
    {
        Task last;
        lock (gate) last = writing;
        last.Wait();
    }

    private void Write()
    {
        lock (gate) isDue = false;
        files.SyncSaveFile(path, Json.Write(newest(), prettyPrint: true), key);
    }
}
