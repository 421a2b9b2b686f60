using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Frames of the real program with a late game at 1280 × 720, sixty for each second. Most show nothing new and are not drawn.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 0, iterationCount: 1)]
public class WholeGame
{
    private const int Frames = 600;

    private LateGameInWindow screen = null!;

    [GlobalSetup]
    public void Open()
    {
        screen = new LateGameInWindow(hasShips: false);
        screen.Rest();
    }

    [GlobalCleanup]
    public void Close() => screen.Dispose();

    /// <summary>Also tells how many processor cores that would keep busy, while nothing passes the planet.</summary>
    [Benchmark(OperationsPerInvoke = Frames)]
    public void AtRest()
    {
        var before = Environment.CpuUsage.TotalTime;
        screen.Play(Frames);
        var busy = Environment.CpuUsage.TotalTime - before;
        Console.WriteLine($"// {busy.TotalSeconds / (Frames * Hand.FrameSeconds):0.00} cores");
    }

    [GlobalSetup(Target = nameof(ListOpen))]
    public void OpenList()
    {
        Open();
        screen.Hand.Tap("POPULATION");
        screen.Rest();
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void ListOpen() => screen.Play(Frames);

    [GlobalSetup(Target = nameof(Scrolling))]
    public void OpenLongList() => OpenList();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Scrolling()
    {
        var list = screen.Stage.First<TableView>()!;
        screen.Play(Frames, frame => list.ScrollY = frame % 300 * 2);
    }

    [GlobalSetup(Target = nameof(PopupWithFrost))]
    public void OpenPopup()
    {
        Open();
        screen.Stage.Show(new Popup("Frost", "Everything behind it is blurred and dark.", "Icon_Science"));
        screen.Hand.Wait(1);
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void PopupWithFrost() => screen.Play(Frames);
}
