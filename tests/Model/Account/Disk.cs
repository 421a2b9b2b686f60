using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A save folder of its own, and an archive that can be closed and opened again like the program.</summary>
internal sealed class Disk : IDisposable
{
    private readonly Chance chance = new(1);

    public Disk() => Archive = Open();

    public string Folder { get; } = Directory.CreateTempSubdirectory("worlds").FullName;
    public ManualClock Clock { get; } = new();
    public LMArchiver Archive { get; private set; }

    public Surroundings Surroundings(Action<string>? deliver = null) => new()
    {
        Clock = Clock,
        Chance = chance,
        Settings = Archive,
        Account = Archive.LoadAll(),
        Fleet = new FleetDataSaveLoad(Archive),
        SaveGame = game => Archive.Save(game, game.GameID),
        Deliver = (products, _) => deliver?.Invoke(products),
    };

    public LMGame Game(string planet = "Mars") => new(Surroundings(), planet) { HasStarted = true };

    public void Reopen()
    {
        Archive.Dispose();
        Archive = Open();
    }

    /// <summary>All that is written by now.</summary>
    public Dictionary<string, byte[]> Files()
    {
        Archive.Flush();
        return Directory.GetFiles(Folder).ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
    }

    /// <summary>
    /// Goes through all that a crash can leave of the files that the action writes: some new, some as they were. Each time the
    /// program has just been opened again.
    /// </summary>
    public IEnumerable<Surroundings> Crashes(Action action)
    {
        var older = Files();
        action();
        return Crashes(older).Select(_ => Surroundings());
    }

    /// <summary>Opens the archive as crashes may leave it: with any of the files that were written since then, and the others as they were.</summary>
    /// <returns>The names of the new ones.</returns>
    public IEnumerable<string[]> Crashes(Dictionary<string, byte[]> older)
    {
        var newer = Files();
        string[] written = [.. newer.Keys.Where(name => !name.Contains("backup") && !newer[name].SequenceEqual(older.GetValueOrDefault(name) ?? []))];
        for (var spared = 0; spared < 1 << written.Length; spared++)
        {
            string[] fresh = [.. written.Where((_, i) => (spared >> i & 1) == 1)];
            Archive.Dispose();
            foreach (var file in Directory.GetFiles(Folder)) File.Delete(file);
            foreach (var (name, content) in older) File.WriteAllBytes(Path.Combine(Folder, name), content);
            foreach (var name in fresh) File.WriteAllBytes(Path.Combine(Folder, name), newer[name]);
            Archive = Open();
            yield return fresh;
        }
    }

    public void Dispose()
    {
        Archive.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    private LMArchiver Open() => new(new SaveFolder(Folder, Clock, new Encryption()), Clock, () => "device");
}
