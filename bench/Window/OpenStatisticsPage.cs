using BenchmarkDotNet.Attributes;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>Promised: a day that passes costs the open page of the statistics at most 1 ms, also with the longest lists.</summary>
[MemoryDiagnoser]
public class OpenStatisticsPage
{
    private readonly LateGameOnScreen screen = new();
    private readonly Action paint;

    public OpenStatisticsPage() => paint = () => screen.Stage.Interface.Paint(Surface.Instance);

    [GlobalSetup]
    public void Open()
    {
        screen.Stage.Open(() => new StatsPageViewController(StatsPage.Money));
        screen.Hand.Wait(1);
    }

    [Benchmark(Baseline = true)]
    public void Rest() => screen.Stage.Frame(0, paint);

    [Benchmark]
    public void DayPasses()
    {
        screen.Game.Increments++;
        screen.Stage.Frame(0, paint);
    }

    [GlobalCleanup]
    public void Close() => screen.Dispose();
}
