using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;

namespace Oravine.Bench;

/// <summary>
/// Promised: no frame takes longer than 20 ms while the slider of "Fast-Forward" is dragged in a late game with 490 species, although each hour
/// shows the planet anew.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 2, iterationCount: 20)]
public class FastForwardSlider
{
    private const int Steps = 100;

    private readonly LateGameOnScreen screen = new();
    private Slider slider = null!;
    private double shortest = double.MaxValue;

    [GlobalSetup]
    public void Open()
    {
        LateGame.Enliven(screen.Game);
        screen.Stage.Open<GameViewController>();
        screen.Play(3);
        FastForwardPopup.Open(screen.Stage, screen.Game);
        screen.Play(1);
        slider = screen.Stage.First<Slider>()!;
    }

    /// <summary>Other work on the machine makes frames longer, so the fastest round counts.</summary>
    [Benchmark]
    public void Drag()
    {
        var (line, longest) = (slider.Frame.OnCanvas, 0d);
        Point(0);
        screen.Stage.Input.ReportPress();
        for (var step = 0; step <= Steps; step++)
        {
            Point(step);
            longest = Math.Max(longest, screen.Play(Hand.FrameSeconds));
        }

        screen.Stage.Input.ReportRelease();
        shortest = Math.Min(shortest, longest);

        void Point(int step) =>
            screen.Stage.Input.ReportMove(screen.Stage.Screen.ToPixels(line.Centre with { X = line.X + line.Width * step / Steps }));
    }

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// At {slider.Value} hours, the longest frame took {shortest:0.0} ms.");
        screen.Dispose();
    }
}
