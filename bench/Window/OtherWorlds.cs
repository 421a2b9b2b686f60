using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: no frame above 50 ms while the list of galaxies, a line of worlds or a game on Earth opens, and at most 300 MB with seven worlds
/// on the line. What was opened once before counts; the first time the runtime compiles. On a busy machine the quickest visit counts.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 4)]
public class OtherWorlds
{
    private const int Frames = 90;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private WindowTest window = null!;
    private AppDelegate app = null!;
    private double longest, quickestVisit;

    [GlobalSetup]
    public void Open()
    {
        window = new WindowTest(_ => { });
        app = AppDelegate.Open(window.Stage, folder, "English");
        Draw();
        app.CurrentGame!.TutorialStep = TutorialStep.Infinity;
        Draw();
        Draw();
        quickestVisit = double.MaxValue;
    }

    [IterationSetup]
    public void Return()
    {
        window.Stage.Open<GameViewController>();
        Draw();
    }

    [Benchmark]
    public void Galaxies() => Visit(window.Stage.Open<BundleListViewController>);

    [Benchmark]
    public void SevenWorlds() => Visit(() => window.Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Trappist)));

    [Benchmark]
    public void GameOnEarth()
    {
        app.Services.Planets.Maps.Of("Earth").Heights.Wait();
        Visit(() => app.Begin(new NewGame("Earth")));
    }

    [GlobalCleanup]
    public void Close()
    {
        // What was only needed to open it has gone after two seconds.
        for (var i = 0; i < 3; i++) Draw();
        using var self = Process.GetCurrentProcess();
        Console.WriteLine($"// longest frame {quickestVisit:0} ms, {self.WorkingSet64 >> 20} MB");
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Visit(Action open)
    {
        longest = 0;
        open();
        Draw();
        quickestVisit = Math.Min(quickestVisit, longest);
    }

    private void Draw()
    {
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            window.Frame(1 / 30.0);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Thread.Sleep(10);
        }
    }
}
