using System.Buffers;
using System.Text.Json;

namespace Oravine.Core;

/// <summary>
/// The records on disk, each with up to four older copies. The empty id is the index's, "data.dat"; any other is a
/// game's, unless it is a whole file name such as "FleetInfo.json".
/// </summary>
public sealed class SaveFolder(string path, Clock clock, Encryption cipher)
{
    private const int Generations = 4;
    private const int BlankSize = 12;

    // A game's id ends with 32 letters of its own: what follows a point in a world's name is none.
    private const int LongestExtension = 5;

    private static readonly TimeSpan BackupInterval = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan LongestWrite = TimeSpan.FromHours(1);
    private static readonly SearchValues<char> Forbidden = SearchValues.Create("/\\:*?\"<>|\0");

    public string ArchivePath => path;

    public string DataPath(string id) => PathOf("data", id, "");

    public string BackupPath(string id, int generation) => PathOf("data", id, generation == 0 ? "_backup" : $"_backup_{generation}");

    private string TempPath(string id) => PathOf("data_temp", id, "_" + Chance.Fresh().StringOfLength(8));

    public static bool IsFileValid(string file) => new FileInfo(file) is { Exists: true, Length: > BlankSize };

    public void Write(string id, ReadOnlySpan<byte> json)
    {
        try
        {
            Backup(id);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Once($"No older copy of {Path.GetFileName(DataPath(id))} could be kept ({error.GetType().Name}).");
        }

        WholeFile.Write(DataPath(id), cipher.Encipher(json), TempPath(id));
    }

    /// <summary>The newest copy that can still be read.</summary>
    public T? Read<T>(string id) where T : class
    {
        foreach (var file in Copies(id))
        {
            if (ReadFile<T>(file) is not { } record) continue;

            if (file != DataPath(id)) Log.Write($"ARCHIVER: Datafile was recovered using {Path.GetFileName(file)}");
            return record;
        }

        return null;
    }

    /// <summary>Differs once a game's file has been written anew.</summary>
    public object Stamp(string id)
    {
        var file = new FileInfo(DataPath(id));
        return file.Exists ? (file.LastWriteTimeUtc, file.Length) : (default(DateTime), 0L);
    }

    public T? ReadFile<T>(string file) where T : class =>
        WholeFile.Read(file) is { } bytes && cipher.Decipher(bytes) is { } json ? Json.Read<T>(json) : null;

    /// <summary>Keeps a file that can't be read from being written over. False when there is none.</summary>
    public bool SetAside(string id)
    {
        var file = DataPath(id);
        if (!File.Exists(file)) return false;

        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Setting {Path.GetFileName(file)} aside", error);
        }

        return true;
    }

    /// <summary>
    /// Ids of all games that have a file or a copy of one, but for those named, the one written last at the end. An id
    /// with letters that no file name may hold comes back changed.
    /// </summary>
    public List<string> GamesBut(IEnumerable<string> named)
    {
        var files = named.Select(DataPath).ToHashSet();
        return GameIds().FindAll(id => !files.Contains(DataPath(id)));
    }

    private List<string> GameIds() => !Directory.Exists(path) ? [] :
    [
        .. new DirectoryInfo(path).EnumerateFiles("data_*.dat")
            .OrderBy(file => file.LastWriteTimeUtc)
            .Select(file => Path.GetFileNameWithoutExtension(file.Name)["data_".Length..])
            .Where(name => !name.StartsWith("temp_") && !name.StartsWith("backup"))
            .Select(name => name.Split("_backup")[0])
            .Reverse().Distinct().Reverse(),
    ];

    /// <summary>Removes the copies of games that are no longer listed, and what interrupted writes left behind.</summary>
    public void RemoveLeftovers(IEnumerable<string> listedGames)
    {
        if (!Directory.Exists(path)) return;

        foreach (var id in GamesBut(listedGames))
        {
            for (var generation = 0; generation < Generations; generation++) File.Delete(BackupPath(id, generation));
        }

        foreach (var file in new DirectoryInfo(path).EnumerateFiles("data_temp_*.dat"))
        {
            if ((clock.UtcNow - file.LastWriteTimeUtc).Duration() > LongestWrite) file.Delete();
        }
    }

    private IEnumerable<string> Copies(string id) =>
        Enumerable.Range(0, Generations).Select(generation => BackupPath(id, generation)).Prepend(DataPath(id)).Where(IsFileValid);

    private void Backup(string id)
    {
        var newest = BackupPath(id, 0);
        if (IsFileValid(newest) && (clock.UtcNow - File.GetLastWriteTimeUtc(newest)).Duration() <= BackupInterval) return;
        if (WholeFile.Read(DataPath(id)) is not { } bytes || !IsSound(bytes)) return;

        for (var generation = Generations - 2; generation >= 0; generation--)
        {
            var copy = BackupPath(id, generation);
            if (IsFileValid(copy)) File.Move(copy, BackupPath(id, generation + 1), overwrite: true);
        }

        WholeFile.Write(newest, bytes, TempPath(id));
        File.SetLastWriteTimeUtc(newest, clock.UtcNow);
    }

    /// <summary>A damaged file must not push good copies out.</summary>
    private bool IsSound(byte[] bytes)
    {
        if (cipher.Decipher(bytes) is not { } json) return false;

        try
        {
            var reader = new Utf8JsonReader(json);
            while (reader.Read()) { }
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private string PathOf(string start, string id, string end)
    {
        var name = string.Concat(id.Select(c => Forbidden.Contains(c) ? '-' : c));
        if (start == "data" && Path.GetExtension(name) is { Length: > 0 and <= LongestExtension } extension)
        {
            return Path.Combine(path, Path.GetFileNameWithoutExtension(name) + end + extension);
        }

        return Path.Combine(path, start + (name.Length == 0 ? "" : "_" + name) + end + ".dat");
    }
}
