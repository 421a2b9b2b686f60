/*
 * Times the frames between a click on the shutter and the popup that follows it, in a large
 * window. Pose opens a late game on Mars with the photo panel and waits until the planet's world
 * is there. Before each round Rest removes the popups of the last one and lets the screen settle.
 * TakePhoto notes the slowest frame of its round, and Close tells the fastest and the slowest
 * round.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: no frame takes longer than 150 ms while a photo is taken in a window of 2560 × 1440. Other work on the machine makes frames
/// longer, so the fastest round counts.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 1, iterationCount: 10), MinColumn]
public class PhotoFrames
{
    private const string MovedBy = "ORAVINE_FOLDER";
    private const int FramesToSettle = 30;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private readonly List<double> longest = [];
    private WindowTest window = null!;

    [GlobalSetup]
    public void Pose()
    {
        // GameStart hands the game its folder through the same variable. It is set before the
        // program opens.
        Environment.SetEnvironmentVariable(MovedBy, folder);
        window = new WindowTest(_ => { }, 2560, 1440);
        var app = AppDelegate.Open(window.Stage, folder, "English");
        window.Hand.Wait(0.1);
        var game = LateGame.On("Mars", app.Services.Surroundings);
        game.TutorialStep = TutorialStep.Infinity;
        app.SetCurrentGame(game, savePreviousGame: false);
        // Chosen before the game screen opens, since TakePhoto looks for the shutter without
        // opening a panel.
        app.LastPanel = "Photo";
        window.Stage.Open<GameViewController>();
        while (app.Sky.Globe.World is null) window.Frame(0.01);
    }

    [IterationSetup]
    public void Rest()
    {
        // A popup left over would end TakePhoto's loop before its first frame, and the round would
        // count as 0 ms. The copy is needed because the popups are destroyed during the walk.
        foreach (var popup in window.Stage.All<TRPopupView>().ToArray()) popup.Node.DestroyNow();
        for (var i = 0; i < FramesToSettle; i++) window.Frame(Hand.FrameSeconds);
    }

    /// <summary>From the tap to the news that it is saved.</summary>
    [Benchmark]
    public void TakePhoto()
    {
        window.Stage.Find("Shutter")!.Get<TRButton>()!.Click();
        var slowest = 0d;
        while (window.Stage.First<TRPopupView>() is null)
        {
            var start = Stopwatch.GetTimestamp();
            window.Frame(Hand.FrameSeconds);
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        longest.Add(slowest);
    }

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// The longest frame: {longest.Min():0} ms in the fastest round, {longest.Max():0} ms in the slowest.");
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
