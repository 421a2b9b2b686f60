/*
 * Opens screens of a late game one after the other and prints how long each took, the slowest
 * first. OpenAll lists the ways to open them as actions and gives each to Visit, which times the
 * opening with two frames and notes the result in taken. Close prints the notes once the run is
 * over, so the output doesn't disturb the times.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: each screen of a late game stands within half a second, also the first time, when the runtime still compiles. Without a window,
/// so the planet behind them isn't drawn.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 0, iterationCount: 1)]
public class OpeningScreens
{
    private readonly LateGameOnScreen screen = new();
    /// <summary>
    /// The key is the name of the scene that is active after the visit. Two visits that end in the
    /// same scene leave only the later time.
    /// </summary>
    private readonly Dictionary<string, TimeSpan> taken = [];

    private Stage Stage => screen.Stage;
    /// <summary>
    /// The first city, outpost and village stand for all; the late game must have at least one of
    /// each.
    /// </summary>
    private LMCity City => screen.Game.Cities[0];
    private LMOutpost Outpost => screen.Game.Outposts[0];
    private LMVillage Village => screen.Game.Natives.Villages[0];

    [Benchmark]
    public void OpenAll()
    {
        // The lambdas make their view controllers only when Visit calls them, so constructing a
        // screen counts towards its time.
        Action[] ways =
        [
            Stage.Open<GameViewController>, Stage.Open<StatsPageViewController>, Stage.Open<HistoryViewController>, Stage.Open<SarShipScene>,
            () => Stage.Open(() => new ExamineCityViewController(City)),
            () => Stage.Open(() => new NewFacilityViewController(City)),
            () => Stage.Open(() => new FromOrbitViewController(City, () => { })),
            () => Stage.Open(() => new NewCityPlacementViewController(isCity: true)),
            () => Stage.Open(() => new MinePlacementViewController(Outpost)),
            () => Stage.Open(() => new VillageViewController(Village)),
            () => Stage.Open(() => new NewNativeMissionViewController(Village)),
            () => Stage.Open(() => new OrganismCreationViewController(LZIdoveismTerrainType.Land, LZIdoveismTier.Plant)),
            () => Stage.Open(() => new StorePageViewController(StorePage.Featured)),
            Stage.Open<MainMenu>, Stage.Open<BundleListViewController>, Stage.Open<RandomPlanetViewController>,
            () => Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial)),
            () => Stage.Open(() => new NewGameFactionSelectionViewController(new NewGame("Venus"))),
            () => Stage.Open(() => new NewGameDetailsViewController(new NewGame("Venus"))),
        ];
        foreach (var open in ways) Visit(open);
    }

    [GlobalCleanup]
    public void Close()
    {
        foreach (var (name, time) in taken.OrderByDescending(visit => visit.Value)) Console.WriteLine($"// {time.TotalMilliseconds,4:0} ms {name}");
        screen.Dispose();
    }

    /// <summary>The new screen comes at the end of a frame, and is seen with the next one.</summary>
    private void Visit(Action open)
    {
        var start = Stopwatch.GetTimestamp();
        open();
        screen.Frame(Hand.FrameSeconds);
        screen.Frame(Hand.FrameSeconds);
        // The name is read only now, because the new scene becomes the active one during the
        // frames above.
        taken[Stage.Scenes.Active] = Stopwatch.GetElapsedTime(start);
        // Thirty more frames, outside the measured time, let the screen get on with what it has
        // begun, so that less of it falls into the next visit.
        for (var i = 0; i < 30; i++) screen.Frame(Hand.FrameSeconds);
    }
}
