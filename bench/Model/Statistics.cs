using BenchmarkDotNet.Attributes;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>Promised: after a tick, the longest sheet of a late game is made anew within 1 ms.</summary>
[MemoryDiagnoser]
public class Statistics
{
    private readonly ManualClock clock = new();
    private LMGame game = null!;

    [GlobalSetup]
    public void Settle() => game = LateGame.On(clock);

    [Benchmark]
    public StatsSheet Money()
    {
        clock.Advance(TimeSpan.FromSeconds(2.1));
        return StatsSheet.Of(game, StatsPage.Money);
    }
}
