namespace Oravine.Core.Tests;

public class TownSummary
{
    public string GameID = "";
    public string Name = "";
    public int Year;
}

/// <summary>Stands for a game: a summary and a lot more.</summary>
public sealed class SavedTown : TownSummary
{
    public List<double> Houses = [];

    public bool IsWhole => Houses.Count > 0 && Houses.TrueForAll(house => house == Year + 0.5);

    public static SavedTown Of(int year, int size = 500) =>
        new() { Name = "town", Year = year, Houses = [.. Enumerable.Repeat(year + 0.5, size)] };
}

public sealed class TownArchive(string folder, Clock clock)
    : Archive<ArchiveIndex, TownSummary, SavedTown>(new SaveFolder(folder, clock, new Encryption()), clock, () => "device")
{
    public new void Save(SavedTown town, string id)
    {
        town.GameID = id;
        base.Save(town, id);
    }
}

public abstract class SaveTests : IDisposable
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("saves").FullName;
    protected ManualClock Clock { get; } = new();

    protected TownArchive Open() => new(Folder, Clock);

    protected string[] Files() => [.. Directory.GetFiles(Folder).Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal)];

    protected string In(string file) => Path.Combine(Folder, file);

    public void Dispose()
    {
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
