using BenchmarkDotNet.Attributes;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;
using Raylib_cs;

/// <summary>
/// Promised: twenty cities that all trade with each other have their 190 roads after half a second on a worker, and the
/// card gets the map within a frame of 16 ms. On a busy machine compare the shortest times.
/// </summary>
[SimpleJob(warmupCount: 3, iterationCount: 25), MinColumn]
public class TradeRoutes
{
    private const int Cities = 20;

    private readonly HeightMap heights = GeneratedHeights.Make("Mars");
    private readonly List<TradeRoute> routes = [];

    [GlobalSetup]
    public void Settle()
    {
        VirtualDisplay.Ensure();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1280, 720, "Routes");

        var chance = new Random(1);
        var cities = Enumerable.Range(0, Cities).Select(_ => (chance.NextDouble(), 0.1 + 0.8 * chance.NextDouble())).ToArray();
        for (var i = 0; i < Cities; i++)
        for (var j = i + 1; j < Cities; j++) routes.Add(new TradeRoute(cities[i], cities[j]));
    }

    [Benchmark]
    public Texture Paint() => Highways.Paint(heights, routes);

    [Benchmark]
    public void Send()
    {
        using var map = new Texture(2048, 1024, new byte[2048 * 1024], mipmaps: false) { IsGrey = true };
        CardTexture.Of(map);
    }

    [GlobalCleanup]
    public void Close() => Raylib.CloseWindow();
}
