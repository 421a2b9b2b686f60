using BenchmarkDotNet.Attributes;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>Promised, without saving: catching up a year takes 5 ms at most.</summary>
[SimpleJob(launchCount: 1, warmupCount: 50, iterationCount: 100, invocationCount: 1)]
public class Absence
{
    private readonly ManualClock clock = new();
    private LMGame game = null!;

    [IterationSetup]
    public void Leave()
    {
        game = LateGame.On(clock);
        game.IncrementResources(1, 1);
        clock.Advance(TimeSpan.FromDays(365));
    }

    [Benchmark]
    public void YearOfAbsence() => game.IncrementResourcesFromLast();
}
