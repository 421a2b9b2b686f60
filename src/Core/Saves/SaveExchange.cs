namespace Oravine.Core;

/// <summary>What became of the set that was there before an exchange.</summary>
/// <param name="Folder">Its folder's name within the player's.</param>
/// <param name="Stays">Whether it holds something that the new one lacks.</param>
/// <param name="Worlds">Whose games, or copies of them, are only there.</param>
public sealed record EarlierSet(string Folder, bool Stays, List<string> Worlds);

/// <summary>
/// Puts another set of records in the place of the one in a folder: the whole of it or nothing. It is built in a folder beside them. As soon as
/// that has been renamed it holds, and the next start does the rest before it reads anything, however often it is interrupted.
/// </summary>
/// <param name="records">Files of the set besides the index and the games, such as "FleetInfo.json".</param>
public sealed class SaveExchange(string folder, params string[] records)
{
    /// <summary>The folder's name tells how far an exchange has come.</summary>
    private const string Building = "Exchange.new", Decided = "Exchange", Emptied = "Exchange.half";

    private const string Set = "Set", Index = "data.dat", Others = "Cloud", Note = "note.json", Earlier = "Earlier worlds ";
    private const int EarlierSets = 3;

    /// <summary>Where copies go that are in neither set but have to stay, beside the earlier one.</summary>
    public string OtherCopies => Path.Combine(In(Building), Others);

    /// <summary>An empty folder for the new set. A file in it that isn't part of the set just replaces the one of its name.</summary>
    public string Prepare()
    {
        Delete(Building);
        return Directory.CreateDirectory(Path.Combine(In(Building), Set)).FullName;
    }

    /// <summary>From here on the prepared set holds. Nobody may write in the folder any more before <see cref="FinishHalfDone"/>.</summary>
    public void Commit(DateTime localNow, bool earlierStays, IEnumerable<string> worldsOnlyThere)
    {
        var name = $"{Earlier}{localNow:yyyy-MM-dd HH.mm.ss}";
        for (var more = 2; Directory.Exists(In(name)); more++) name = $"{Earlier}{localNow:yyyy-MM-dd HH.mm.ss} ({more})";
        var note = new EarlierSet(name, earlierStays, [.. worldsOnlyThere]);
        WholeFile.Write(Path.Combine(In(Building), Note), Json.WriteBytes(note));
        WholeFile.Patiently(() => Directory.Move(In(Building), In(Decided)));
    }

    /// <summary>At the start, before anything is read. Tells of an earlier set that stays; none if there was no exchange.</summary>
    public EarlierSet? FinishHalfDone()
    {
        TidyAway(Building);
        if (!File.Exists(Path.Combine(In(Decided), Set, Index))) Delete(Decided); // nobody has decided on a set without an index
        if (Directory.Exists(In(Decided)))
        {
            Move(EarlierFiles(), Directory.CreateDirectory(In(NoteIn(Decided).Folder)).FullName);
            WholeFile.Patiently(() => Directory.Move(In(Decided), In(Emptied)));
        }

        if (!Directory.Exists(In(Emptied))) return null;

        var earlier = NoteIn(Emptied);
        Move(Directory.GetFiles(Path.Combine(In(Emptied), Set)), folder);
        var others = Path.Combine(In(Emptied), Others);
        if (Directory.Exists(others)) Move(Directory.GetFiles(others), Directory.CreateDirectory(Path.Combine(In(earlier.Folder), Others)).FullName);
        if (!earlier.Stays) TidyAway(earlier.Folder);
        foreach (var old in EarlierFolders(earlier.Folder).Skip(EarlierSets)) TidyAway(old);

        WholeFile.Patiently(() => Directory.Move(In(Emptied), In(Building)));
        TidyAway(Building);
        return earlier.Stays ? earlier : null;
    }

    private string In(string name) => Path.Combine(folder, name);

    /// <summary>With all older copies, but not what was put aside because nobody could read it.</summary>
    private IEnumerable<string> EarlierFiles() => Directory.GetFiles(folder, "data*.dat")
        .Concat(records.SelectMany(name => Directory.GetFiles(folder, $"{Path.GetFileNameWithoutExtension(name)}*{Path.GetExtension(name)}")));

    /// <summary>The newest first. What bears a later date than the last one comes from a clock that was wrong.</summary>
    private IEnumerable<string> EarlierFolders(string last) => new DirectoryInfo(folder).GetDirectories($"{Earlier}*").Select(set => set.Name)
        .OrderBy(name => string.CompareOrdinal(name, last) > 0).ThenByDescending(name => name, StringComparer.Ordinal);

    private EarlierSet NoteIn(string name) =>
        (WholeFile.Read(Path.Combine(In(name), Note)) is { } note ? Json.Read<EarlierSet>(note) : null) ?? new($"{Earlier}without a date", true, []);

    private static void Move(IEnumerable<string> files, string target)
    {
        foreach (var file in files) WholeFile.Patiently(() => File.Move(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true));
    }

    private void Delete(string name)
    {
        if (Directory.Exists(In(name))) WholeFile.Patiently(() => Directory.Delete(In(name), recursive: true));
    }

    /// <summary>What is of no more use keeps nobody from playing, even if somebody has it open.</summary>
    private void TidyAway(string name) => Log.Guard($"Deleting \"{name}\"", () => Delete(name));
}
