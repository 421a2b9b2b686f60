/*
 * Each benchmark opens one screen through the shared stage and plays it for a second, while the
 * longest frame is kept across iterations and printed at cleanup.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>Promised: no frame takes longer than 20 ms while a village opens, or the offer of missions, for players who have been there.</summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 0, iterationCount: 10)]
public class VillageScreens
{
    private const double UntilOpen = 1;

    private readonly LateGameOnScreen screen = new();
    private double longest;

    /// <summary>
    /// Needs a game with at least one village; the index throws otherwise.
    /// </summary>
    private LMVillage Village => screen.Game.Natives.Villages[0];

    [GlobalSetup]
    public void LookAround()
    {
        OpenVillage();
        OpenOffer();
        // Both screens have opened once by now, and the cost of those first openings must not
        // count.
        longest = 0;
    }

    [Benchmark]
    public void OpenVillage() => Open(() => new VillageViewController(Village));

    [Benchmark]
    public void OpenOffer() => Open(() => new NewNativeMissionViewController(Village));

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// The longest frame took {longest:0.0} ms.");
        screen.Dispose();
    }

    private void Open<T>(Func<T> make) where T : ViewController
    {
        screen.Stage.Open(make);
        // Outlives the iteration: one slow frame in any of them decides the printed figure.
        longest = Math.Max(longest, screen.Play(UntilOpen));
    }
}
