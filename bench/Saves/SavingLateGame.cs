/*
 * Times how long SaveGame holds its caller, with event logs of different length, and at the end
 * works out what an hour of play writes. Open ties the game to an archive in a temporary folder
 * through the SaveGame delegate, which also counts the saves. Pass lets two seconds go by: in Open
 * to run the game in, before each measured save, and in Close for the hour.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: saving a late game of 1 MB holds the main thread for 3 ms at most, and an hour in which nothing happens writes no more than
/// 25 MB, however much the event log tells.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 100, iterationCount: 100), GcForce(false)]
public class SavingLateGame
{
    private readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;
    private readonly ManualClock clock = new();
    private LMArchiver archive = null!;
    private LMGame game = null!;
    private int saves;

    [Params(0, 1000, 5000)]
    public int Events { get; set; }

    [GlobalSetup]
    public void Open()
    {
        archive = new LMArchiver(new SaveFolder(folder, clock, new Encryption()), clock, () => "device");
        game = LateGame.On(clock);
        game.HasStarted = true;
        game.Attach(new Surroundings
        {
            Clock = clock, Chance = new Chance(1), Settings = archive, Account = archive.LoadAll(), Fleet = new FleetDataSaveLoad(archive),
            SaveGame = saved =>
            {
                saves++;
                archive.Save(saved, saved.GameID);
            },
        });
        // OfType drops the cards that draw no Happening. The rest are told in turn, so with 50 of
        // them event 50 repeats event 0; at least one is needed, as i % 0 would throw.
        var told = RandomEvents.All.Select(card => card.Draw(game, game.Surroundings.Chance)).OfType<Happening>().ToArray();
        for (var i = 0; i < Events; i++) game.AddHistoryEntry(told[i % told.Length].Title, told[i % told.Length].Text);
        for (var day = 0; day < 100; day++) Pass();
    }

    [IterationSetup]
    public void Pass()
    {
        // Flushes first, so that writing left over from the last save doesn't run into the next
        // measurement.
        archive.Flush();
        LateGame.Shape(game);
        clock.Advance(TimeSpan.FromSeconds(2));
        game.IncrementResourcesFromLast();
    }

    [Benchmark]
    public void Save() => game.SaveGame();

    [GlobalCleanup]
    public void Close()
    {
        // Forgets the saves of the benchmark. The 1800 passes of 2 s that follow make up 3600 s,
        // the hour.
        saves = 0;
        for (var day = 0; day < 1800; day++) Pass();
        archive.Dispose();
        Console.WriteLine($"// {saves} saves an hour, {saves * new FileInfo(archive.FilesOf(game.GameID).First()).Length / 1e6:0.0} MB");
        Directory.Delete(folder, recursive: true);
    }
}
