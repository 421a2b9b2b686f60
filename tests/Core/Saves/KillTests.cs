using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Oravine.Core.Tests;

/// <summary>
/// Starts this assembly as a program that saves without end into several folders at once, kills it at any moment,
/// and looks at what is left. In all, 300 writers are interrupted.
/// </summary>
public class KillTests : SaveTests
{
    private const string FolderToFill = "ORAVINE_SAVE_WITHOUT_END";
    private const int Programs = 4;
    private const int Kills = 25;

    private static readonly string[] Archives = ["a", "b", "c"];

    [Fact]
    public void No_kill_loses_a_finished_save() => Parallel.For(0, Programs, program =>
    {
        var folder = In($"{program}");
        var chance = new Chance(program);
        var finished = 0;
        for (var kill = 0; kill < Kills; kill++)
        {
            finished = Math.Max(finished, SaveUntilKilled(folder, TimeSpan.FromMilliseconds(chance.Integer(0, 60))));
            foreach (var name in Archives)
            {
                using var archive = new TownArchive(Path.Combine(folder, name), Clock);
                var town = archive.AllGames().Single();
                Assert.True(town.IsWhole);
                Assert.InRange(town.Year, finished, int.MaxValue);
                Assert.InRange(archive.LoadInt("year"), finished, int.MaxValue);
                Assert.InRange(archive.LoadRecord<SavedTown>("Wallet.json")!.Year, finished, int.MaxValue);
            }
        }

        Assert.InRange(finished, Kills, int.MaxValue);
    });

    /// <summary>The last year that the program called saved.</summary>
    private static int SaveUntilKilled(string folder, TimeSpan time)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        start.Environment[FolderToFill] = folder;
        start.Environment["DOTNET_EnableDiagnostics"] = "0"; // or each leaves three files behind
        using var program = Process.Start(start)!;

        var finished = int.Parse(program.StandardOutput.ReadLine()!);
        Thread.Sleep(time);
        program.Kill();
        while (program.StandardOutput.ReadLine() is { } line)
        {
            if (int.TryParse(line, out var year)) finished = Math.Max(finished, year);
        }

        return finished;
    }

    [ModuleInitializer]
    internal static void SaveWithoutEnd()
    {
        if (Environment.GetEnvironmentVariable(FolderToFill) is not { } folder) return;

        var clock = new ManualClock();
        var archives = Array.ConvertAll(Archives, name => new TownArchive(Path.Combine(folder, name), clock));
        for (var year = archives.Max(archive => archive.LoadInt("year")) + 1; ; year++)
        {
            foreach (var archive in archives)
            {
                archive.SaveRecord(SavedTown.Of(year), "Wallet.json");
                archive.Save(SavedTown.Of(year), "town");
                archive.Save(year, "year");
            }

            foreach (var archive in archives) archive.Flush();
            Console.WriteLine(year);
            clock.Advance(TimeSpan.FromMinutes(1));
        }
    }
}
