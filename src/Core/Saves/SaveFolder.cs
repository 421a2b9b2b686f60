using System.Text.Json;

namespace Oravine.Core;

/// <summary>
/// The records on disk, each with up to four older copies. A file counts only while it holds what its name says, and what
/// doesn't count is put aside before anything takes its place.
/// </summary>
/// <param name="secret">A record that only its owner may read, also in a folder that he shares with others.</param>
public sealed class SaveFolder(string path, Clock clock, Encryption cipher, string? secret = null)
{
    private const int BlankSize = 12;

    private static readonly TimeSpan BackupInterval = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan LongestWrite = TimeSpan.FromHours(1);

    private readonly SaveNames names = new(path);
    private volatile bool hasRestored;

    public string ArchivePath => path;

    /// <summary>The same for another folder.</summary>
    public SaveFolder Beside(string other) => new(other, clock, cipher, secret);

    public string DataPath(string id) => names.Data(id);

    public string BackupPath(string id, int generation) => names.Copy(id, generation);

    public static bool IsFileValid(string file) => new FileInfo(file) is { Exists: true, Length: > BlankSize };

    public void Write(string id, ReadOnlySpan<byte> json)
    {
        names.Renew(id);
        var file = DataPath(id);
        if (IsFileValid(file) && TextOf(id, file) is null) MoveAside(file);
        WholeFile.Write(names.Temp(id), cipher.Encipher(json), fresh => Replace(id, fresh), isSecret: id == secret);
    }

    /// <summary>The newest copy that can still be read. An older one becomes the newest again.</summary>
    public T? Read<T>(string id) where T : class
    {
        foreach (var (file, isCopy) in names.All(id))
        {
            if (TextOf(id, file) is not { } json || Json.Read<T>(json) is not { } record) continue;

            if (isCopy) Restore(id, file, json);
            return record;
        }

        return null;
    }

    /// <summary>Puts the newest copy that can be read into another folder and changes nothing here. False when there is none.</summary>
    public bool CopyTo(SaveFolder other, string id)
    {
        if (names.All(id).Select(name => TextOf(id, name.File)).FirstOrDefault(text => text is not null) is not { } json) return false;

        other.Write(id, json);
        return true;
    }

    /// <summary>Makes a file of a copy that is about to travel as small as it can be.</summary>
    public void Shrink(string id)
    {
        if (TextOf(id, DataPath(id)) is { } json) WholeFile.Write(DataPath(id), cipher.EncipherTightly(json));
    }

    /// <summary>Whether an older copy took the place of a file since this was last asked.</summary>
    public bool TakeRestored()
    {
        var taken = hasRestored;
        hasRestored = false;
        return taken;
    }

    public T? ReadFile<T>(string file) where T : class =>
        WholeFile.Read(file) is { } bytes && cipher.Decipher(bytes) is { } json ? Json.Read<T>(json) : null;

    /// <summary>All files that there are of a record, the newest first.</summary>
    public IEnumerable<string> FilesOf(string id) => names.All(id).Select(name => name.File).Where(File.Exists);

    /// <summary>Older versions have let everybody read the secret record and its copies.</summary>
    public void HideSecret()
    {
        if (secret is null) return;
        foreach (var file in FilesOf(secret)) Log.Guard($"Hiding {Path.GetFileName(file)}", () => WholeFile.Hide(file));
    }

    /// <summary>Keeps a file that can't be read from being written over. False when there is none.</summary>
    public bool SetAside(string id)
    {
        var file = DataPath(id);
        if (!File.Exists(file)) return false;

        Log.Guard($"Setting {Path.GetFileName(file)} aside", () => MoveAside(file));
        return true;
    }

    /// <summary>Ids of all games that have a file or a copy of one, but for those named, the one written last at the end.</summary>
    public List<string> GamesBut(IEnumerable<string> named)
    {
        var known = named.Select(SaveNames.Own).ToHashSet();
        return
        [
            .. from found in names.Games()
               group found by SaveNames.Own(found.Id) into files
               where !known.Contains(files.Key)
               orderby files.Max(found => found.File.LastWriteTimeUtc)
               select files.Reverse().Select(found => GameIn(TextOf(found.Id, found.File.FullName))).FirstOrDefault(id => id is not null)
                   ?? files.Last().Id,
        ];
    }

    /// <summary>Only the newest file of a record stays.</summary>
    public void RemoveCopies(string id)
    {
        for (var generation = 0; generation < SaveNames.Copies; generation++) File.Delete(BackupPath(id, generation));
    }

    /// <summary>Removes the copies of games that are no longer listed, and what interrupted writes left behind.</summary>
    public void RemoveLeftovers(IEnumerable<string> listedGames)
    {
        var listed = listedGames.Select(SaveNames.Own).ToHashSet();
        foreach (var (id, file, isCopy) in names.Games())
        {
            if (isCopy && !listed.Contains(SaveNames.Own(id))) TidyAway(file);
        }

        foreach (var file in names.Remains())
        {
            if ((clock.UtcNow - file.LastWriteTimeUtc).Duration() > LongestWrite) TidyAway(file);
        }
    }

    /// <summary>What another program is looking into stays until the next start.</summary>
    private static void TidyAway(FileInfo file) => Log.Guard($"Deleting \"{file.Name}\"", file.Delete);

    /// <summary>The old file becomes the newest copy, unless the last one is still fresh.</summary>
    private void Replace(string id, string fresh)
    {
        var (file, copy) = (DataPath(id), BackupPath(id, 0));
        var isDue = !IsFileValid(copy) || (clock.UtcNow - File.GetLastWriteTimeUtc(copy)).Duration() > BackupInterval;
        if (isDue && IsFileValid(file))
        {
            try
            {
                MakeRoom(id);
                File.Replace(fresh, file, copy);
                File.SetLastWriteTimeUtc(copy, clock.UtcNow);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Once($"No older copy of {Path.GetFileName(file)} could be kept ({error.GetType().Name}).");
            }
        }

        File.Move(fresh, file, overwrite: true);
    }

    private void MakeRoom(string id)
    {
        if (!File.Exists(BackupPath(id, 0))) return;

        for (var generation = SaveNames.Copies - 2; generation >= 0; generation--)
        {
            var copy = BackupPath(id, generation);
            if (IsFileValid(copy)) File.Move(copy, BackupPath(id, generation + 1), overwrite: true);
        }
    }

    private void Restore(string id, string copy, byte[] json)
    {
        Log.Write($"ARCHIVER: Datafile was recovered using {Path.GetFileName(copy)}");
        hasRestored = true;
        SetAside(id);
        Log.Guard("Restoring a file", () => WholeFile.Write(
            names.Temp(id), cipher.Encipher(json), fresh => File.Move(fresh, DataPath(id)), isSecret: id == secret));
    }

    private static void MoveAside(string file)
    {
        var aside = file + ".damaged";
        for (var more = 2; File.Exists(aside); more++) aside = $"{file}.damaged{more}";
        File.Move(file, aside);
    }

    /// <summary>None when the file can't be read, or holds another record than its name says.</summary>
    private byte[]? TextOf(string id, string file)
    {
        if (!IsFileValid(file) || WholeFile.Read(file) is not { } bytes || cipher.Decipher(bytes) is not { } json) return null;

        return GameIn(json) is { } game && (SaveNames.IsGame(id) ? SaveNames.Own(game) == SaveNames.Own(id) : game == "") ? json : null;
    }

    /// <summary>The id of the game that a text tells of. Empty for other records, none for what is no record at all.</summary>
    private static string? GameIn(byte[]? json)
    {
        if (json is null) return null;

        try
        {
            var game = "";
            var reader = new Utf8JsonReader(json);
            for (reader.Read(); reader.Read() && reader.TokenType == JsonTokenType.PropertyName; reader.Skip())
            {
                if (!reader.ValueTextEquals("gameID")) continue;

                reader.Read();
                game = reader.GetString() ?? "";
            }

            return game;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
