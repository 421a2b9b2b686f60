/*
 * Times the one call that catches a late game up on 365 days; Leave builds a new game before each
 * iteration, because the call uses up the absence it measures.
 */
using BenchmarkDotNet.Attributes;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>Promised, without saving: catching up a year takes 300 ms at most, also with 490 species.</summary>
[SimpleJob(launchCount: 1, warmupCount: 50, iterationCount: 100, invocationCount: 1)]
public class Absence
{
    private readonly ManualClock clock = new();
    private LMGame game = null!;

    [Params(false, true)] public bool WithSpecies { get; set; }

    [IterationSetup]
    public void Leave()
    {
        game = LateGame.On(clock);
        if (WithSpecies) LateGame.Enliven(game);
        game.IncrementResources(1, 1);
        // Comes last, so that the year falls into the measured call.
        clock.Advance(TimeSpan.FromDays(365));
    }

    [Benchmark]
    public void YearOfAbsence() => game.IncrementResourcesFromLast();
}
