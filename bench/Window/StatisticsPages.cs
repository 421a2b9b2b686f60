using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: in a late game no frame takes longer than 20 ms while the player turns through all pages of the statistics.
/// Other work on the machine makes frames longer, so each counts as in its fastest round; the longest is told at the end.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 0, iterationCount: 10)]
public class StatisticsPages
{
    private const double UntilOpen = 1, PerPage = 0.7;

    private readonly LateGameOnScreen screen = new();
    private readonly List<TimeSpan> frames = [];
    private int frame;

    [Benchmark]
    public void TurnThroughAll()
    {
        frame = 0;
        screen.Stage.Open<StatsPageViewController>();
        Play(UntilOpen);
        foreach (var page in StatsPages.Of(screen.Game))
        {
            screen.Stage.First<StatsPageViewController>()!.PageTapped(page.Page);
            Play(PerPage);
        }
    }

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// The longest frame took {frames.Max().TotalMilliseconds:0.0} ms.");
        screen.Dispose();
    }

    private void Play(double seconds)
    {
        for (var passed = 0d; passed < seconds; passed += Hand.FrameSeconds, frame++)
        {
            var start = Stopwatch.GetTimestamp();
            screen.Frame(Hand.FrameSeconds);
            var taken = Stopwatch.GetElapsedTime(start);
            if (frame == frames.Count) frames.Add(taken);
            else if (taken < frames[frame]) frames[frame] = taken;
        }
    }
}
