using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Oravine.Core.Tests;

/// <summary>Sets of files that all tell the same year take each other's place, in a program of its own that is killed at any moment.</summary>
public sealed class SaveExchangeTests : SaveTests
{
    private const string FolderToExchange = "ORAVINE_EXCHANGE_WITHOUT_END";
    private const int Kills = 12, SetsKept = 3;

    private static readonly string[] Names = ["data.dat", "data_backup.dat", "data_town.dat", "data_town_backup_1.dat", "Wallet.json", "Wallet_backup.json"];

    [Fact]
    public void No_kill_mixes_two_sets() => Parallel.For(0, 3, program =>
    {
        var (folder, chance, last) = (In($"{program}"), new Chance(program), 0);
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "playerID.txt"), "stays");
        for (var kill = 0; kill < Kills; kill++)
        {
            ExchangeUntilKilled(folder, TimeSpan.FromMilliseconds(chance.Integer(0, 40)));
            Exchange(folder).FinishHalfDone();

            var year = Assert.Single(Years(folder));
            Assert.InRange(year, last, int.MaxValue);
            last = year;
            var earlier = Directory.GetDirectories(folder);
            Assert.InRange(earlier.Length, 0, SetsKept);
            Assert.All(earlier, set => Assert.Single(Years(set)));
        }

        Assert.InRange(last, Kills, int.MaxValue);
        Assert.True(File.Exists(Path.Combine(folder, "playerID.txt")));
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_there_stays_in_a_folder_only_if_it_is_of_use(bool isOfUse)
    {
        Write(Folder, 1);
        var exchange = Exchange(Folder);
        Write(exchange.Prepare(), 2);
        Directory.CreateDirectory(exchange.OtherCopies);
        File.WriteAllText(Path.Combine(exchange.OtherCopies, "data_town.dat"), "3");
        Assert.Null(exchange.FinishHalfDone()); // never decided
        Assert.Equal([1], Years(Folder));

        Write(exchange.Prepare(), 2);
        Directory.CreateDirectory(exchange.OtherCopies);
        File.WriteAllText(Path.Combine(exchange.OtherCopies, "data_town.dat"), "3");
        exchange.Commit(Clock.LocalNow, isOfUse, ["Mars"]);
        var earlier = exchange.FinishHalfDone();

        Assert.Equal([2], Years(Folder));
        Assert.Equal(isOfUse, earlier is { Worlds: ["Mars"] });
        Assert.Equal(isOfUse ? [In(earlier!.Folder)] : [], Directory.GetDirectories(Folder));
        if (isOfUse) Assert.Equal([1, 3], Years(In(earlier!.Folder)).Concat(Years(Path.Combine(In(earlier.Folder), "Cloud"))));
        Assert.Null(exchange.FinishHalfDone());
    }

    /// <summary>A clock may go years ahead until somebody sets it right.</summary>
    [Fact]
    public void The_last_sets_stay_whatever_the_clock_says()
    {
        var exchange = Exchange(Folder);
        Write(Folder, 0);
        for (var year = 1; year <= 5; year++)
        {
            Write(exchange.Prepare(), year);
            exchange.Commit(Clock.LocalNow.AddYears(year > 3 ? -20 : 0).AddDays(year), earlierStays: true, []);
            Assert.Equal([year - 1], Years(In(exchange.FinishHalfDone()!.Folder)));
        }

        Assert.Equal([2, 3, 4], Directory.GetDirectories(Folder).SelectMany(Years).Order());
    }

    [Fact]
    public void What_else_lies_there_keeps_nobody_from_playing()
    {
        Write(Folder, 1);
        Directory.CreateDirectory(In("Exchange/Set"));
        Assert.Null(Exchange(Folder).FinishHalfDone());
        Assert.Equal([1], Years(Folder));

        Write(In("Exchange/Set"), 2);
        File.WriteAllText(In("Exchange/note.json"), "nonsense");
        var earlier = Exchange(Folder).FinishHalfDone()!;
        Assert.Equal([2, 1], Years(Folder).Concat(Years(In(earlier.Folder))));
    }

    [ModuleInitializer]
    internal static void ExchangeWithoutEnd()
    {
        if (Environment.GetEnvironmentVariable(FolderToExchange) is not { } folder) return;

        var (exchange, clock) = (Exchange(folder), new ManualClock());
        exchange.FinishHalfDone();
        for (var year = Years(folder).Append(0).Max() + 1; ; year++)
        {
            clock.Advance(TimeSpan.FromSeconds(year));
            Write(exchange.Prepare(), year);
            exchange.Commit(clock.LocalNow, earlierStays: year % 2 == 0, []);
            exchange.FinishHalfDone();
            Console.WriteLine(year);
        }
    }

    private static SaveExchange Exchange(string folder) => new(folder, "Wallet.json");

    private static void ExchangeUntilKilled(string folder, TimeSpan time)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        start.Environment[FolderToExchange] = folder;
        using var program = Process.Start(start)!;

        program.StandardOutput.ReadLine();
        Thread.Sleep(time);
        program.Kill();
        program.WaitForExit();
    }

    private static void Write(string folder, int year)
    {
        foreach (var name in Names) WholeFile.Write(Path.Combine(folder, name), System.Text.Encoding.ASCII.GetBytes($"{year}"));
    }

    private static int[] Years(string folder) =>
        [.. Directory.GetFiles(folder, "*a*").Where(file => Names.Contains(Path.GetFileName(file))).Select(YearIn).Distinct().Order()];

    private static int YearIn(string file) => int.Parse(File.ReadAllText(file), CultureInfo.InvariantCulture);
}
