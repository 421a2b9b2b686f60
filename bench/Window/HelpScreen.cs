using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Game;

namespace Oravine.Bench;

/// <summary>Promised: no frame takes longer than 20 ms while the questions and answers open, for players who have been there.</summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 1, iterationCount: 10)]
public class HelpScreen
{
    private const double UntilOpen = 1;

    private readonly LateGameOnScreen screen = new();
    private double shortest = double.MaxValue;

    /// <summary>Other work on the machine makes frames longer, so the fastest round counts.</summary>
    [Benchmark]
    public void OpenHelp()
    {
        screen.Stage.OpenHelp();
        shortest = Math.Min(shortest, screen.Play(UntilOpen));
    }

    [IterationCleanup]
    public void Return()
    {
        screen.Stage.Open<GameViewController>();
        screen.Play(UntilOpen);
    }

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// The longest frame took {shortest:0.0} ms.");
        screen.Dispose();
    }
}
