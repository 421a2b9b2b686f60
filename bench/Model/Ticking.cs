using BenchmarkDotNet.Attributes;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised, without saving: a tick of a late game takes 0.2 ms at most and leaves no memory behind. 490 species add 0.05 ms at most.
/// </summary>
[MemoryDiagnoser]
public class Ticking
{
    private readonly ManualClock clock = new();
    private LMGame game = null!;

    [Params(false, true)] public bool WithSpecies { get; set; }

    [GlobalSetup]
    public void Settle()
    {
        game = LateGame.On(clock);
        if (WithSpecies) LateGame.Enliven(game);
    }

    /// <summary>No figure of the last tick is fresh any more.</summary>
    [Benchmark]
    public void Tick()
    {
        LateGame.Shape(game);
        clock.Advance(TimeSpan.FromSeconds(2.1));
        game.IncrementResourcesFromLast();
    }
}
