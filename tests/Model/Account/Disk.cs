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
        Deliver = deliver ?? (_ => { }),
    };

    public LMGame Game(string planet = "Mars") => new(Surroundings(), planet) { HasStarted = true };

    public void Reopen()
    {
        Archive.Dispose();
        Archive = Open();
    }

    public void Dispose()
    {
        Archive.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    private LMArchiver Open() => new(new SaveFolder(Folder, Clock, new Encryption()), Clock, () => "device");
}
