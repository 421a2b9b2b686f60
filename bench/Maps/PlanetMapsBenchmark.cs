using BenchmarkDotNet.Attributes;

namespace Oravine.Game;

/// <summary>Promised: height, colour and relief of a world in 2048 × 1024 points within 0.5 s on eight cores.</summary>
[SimpleJob(launchCount: 1, warmupCount: 2, iterationCount: 12, invocationCount: 1)]
[MinColumn]
public class PlanetMapsBenchmark
{
    [Params("Mars", "Earth", "Europa", "Tarmelo")]
    public string World { get; set; } = "";

    [Benchmark]
    public PlanetMaps Paint() => PlanetPainter.Paint(World);
}
