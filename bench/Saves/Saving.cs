using BenchmarkDotNet.Attributes;
using Oravine.Core;

namespace Oravine.Bench;

/// <summary>
/// Promised: one save of a 1 MB game holds the main thread for 3 ms at most, and the list of 50 games takes 5 ms at most
/// while nothing changes.
/// </summary>
[SimpleJob(launchCount: 1, warmupCount: 100, iterationCount: 100, invocationCount: 1), GcForce(false)]
public class Saving
{
    private const int SavedGames = 50;

    private readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;
    private readonly SampleGame game = SampleGame.OfSize(1_000_000);
    private Archive<ArchiveIndex, SampleSummary, SampleGame> archive = null!;

    [GlobalSetup]
    public void Open()
    {
        var clock = new SystemClock();
        archive = new(new SaveFolder(folder, clock, new Encryption()), clock, () => "device");
        for (var i = 0; i < SavedGames; i++) archive.Save(game, game.gameID = $"world-{i}");
        for (var i = 0; i < 200; i++) archive.Save("True", $"setting {i}");
        archive.Flush();
        archive.AllSummaries();
    }

    [GlobalCleanup]
    public void Close()
    {
        archive.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [IterationSetup]
    public void Play()
    {
        archive.Flush();
        game.Tick();
    }

    [Benchmark]
    public void Save() => archive.Save(game, game.gameID);

    [Benchmark]
    public int List() => archive.AllSummaries().Count;
}
