/*
 * Times two moments in the real window: the opening of the fleet and the appearance of a ship in
 * the sky. BenchmarkDotNet measures OpenFleet as a whole, and Return brings the game screen back
 * after each round. ShipAppears times its frames itself: Play runs once without the ship and once
 * with it, and keeps for each frame number the shortest time of all rounds. Close prints what
 * these two arrays hold.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: no frame takes more than 20 ms when a ship appears, and the fleet opens within half a second. In the real window. Other work
/// on the machine makes frames longer, so each counts as in its fastest round.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 5)]
public class FleetFrames
{
    private const int FramesToSettle = 10, Frames = 40;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private readonly TimeSpan[] alone = new TimeSpan[Frames], withShip = new TimeSpan[Frames];
    private WindowTest window = null!;
    private AppDelegate app = null!;

    [GlobalSetup]
    public void Open()
    {
        // The longest possible time stands for "not measured yet", so the first real one replaces
        // it in Play.
        Array.Fill(alone, TimeSpan.MaxValue);
        Array.Fill(withShip, TimeSpan.MaxValue);
        window = new WindowTest(_ => { });
        app = AppDelegate.Open(window.Stage, folder, "English");
        window.Hand.Wait(0.1);
        app.CurrentGame!.TutorialStep = TutorialStep.Infinity;
        while (app.Sky.Globe.World is null) window.Frame(0.01);
        Return();
    }

    /// <summary>From the tap to the first picture, as the player's eye measures it.</summary>
    [Benchmark]
    public void OpenFleet()
    {
        window.Stage.Open<SarShipScene>();
        while (window.Stage.First<SarShipScene>() is null) window.Frame(Hand.FrameSeconds);
        // The loop ends as soon as the scene can be found; one more frame makes sure that it has
        // also been drawn.
        window.Frame(Hand.FrameSeconds);
    }

    [IterationCleanup(Target = nameof(OpenFleet))]
    public void Return()
    {
        window.Stage.Open<GameViewController>();
        for (var i = 0; i < FramesToSettle; i++) window.Frame(Hand.FrameSeconds);
    }

    [Benchmark]
    public void ShipAppears()
    {
        Play(alone);
        // The course is given exactly the time that the 40 frames of the next Play cover.
        var course = new Course(Frames * (float)Hand.FrameSeconds, new(-1, -0.6f, 3), new(-0.6f, 0.1f, 0), new(-0.4f, 0.5f, -4));
        window.Stage.First<GameViewController>()!.AddToSky("Ship").Add(new ShipFlight(app.Sky, "Ship_SpaceShuttle", course));
        Play(withShip);
    }

    [GlobalCleanup]
    public void Close()
    {
        // A run of OpenFleet alone never fills the arrays, and their starting value would be
        // printed as if it were a time.
        if (withShip[0] < TimeSpan.MaxValue)
            Console.WriteLine($"// Frames with a ship: {Told(withShip)}; without one: {Told(alone)}");
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The middle one is number 20 of the 40 sorted times, counted from 0, so the longer of the two
    /// in the middle.
    /// </summary>
    private static string Told(TimeSpan[] frames) =>
        $"the longest {frames.Max().TotalMilliseconds:0.0} ms, the first {frames[0].TotalMilliseconds:0.0} ms, "
        + $"the middle one {frames.Order().ElementAt(Frames / 2).TotalMilliseconds:0.0} ms";

    private void Play(TimeSpan[] fastest)
    {
        for (var frame = 0; frame < fastest.Length; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            window.Frame(Hand.FrameSeconds);
            var taken = Stopwatch.GetElapsedTime(start);
            if (taken < fastest[frame]) fastest[frame] = taken;
        }
    }
}
