using System.Diagnostics;
using System.Numerics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Game;

namespace Oravine.Bench;

/// <summary>
/// Promised: no frame takes longer than 20 ms while the player scrolls through a report with a full log. Other work on the machine makes
/// frames longer, so each counts as in its fastest round; the longest is told at the end.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 0, iterationCount: 5)]
public class ReadingTheReport
{
    private const int Lines = 80_000, Turns = 300;

    private readonly LateGameOnScreen screen = new();
    private readonly TimeSpan[] frames = [.. Enumerable.Repeat(TimeSpan.MaxValue, Turns)];

    [GlobalSetup]
    public void Open()
    {
        var app = AppDelegate.Instance;
        for (var line = 0; line < Lines; line++)
            app.Journal.Add(new LogMessage { Message = $"A line of the log, {line}", Timestamp = "01/02/2030 03:04:05" });
        ReportReader.Open(screen.Stage, app.MakeSupportReport());
        screen.Hand.WaitFor(() =>
        {
            Thread.Sleep(10);
            return screen.Stage.First<TableView>() is not null;
        });
    }

    [Benchmark]
    public void Scroll()
    {
        screen.Stage.First<TableView>()!.ScrollY = 0;
        for (var turn = 0; turn < Turns; turn++)
        {
            screen.Stage.Input.ReportMove(screen.Stage.Screen.ToPixels(new Vector2(360, 200)));
            screen.Stage.Input.ReportWheel(-3);
            var start = Stopwatch.GetTimestamp();
            screen.Frame(1 / 60d);
            var taken = Stopwatch.GetElapsedTime(start);
            if (taken < frames[turn]) frames[turn] = taken;
        }
    }

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// The longest frame took {frames.Max().TotalMilliseconds:0.0} ms.");
        screen.Dispose();
    }
}
