/*
 * Times the ways to the governors, which are the panel, a look through all its cards and two pages
 * of the store, on a stage without a window. Start sets up a new program in a temporary folder for
 * each iteration, and End prints the longest frame and takes everything down. All waiting goes
 * through Frames, which moves the manual clock, times each frame and keeps the maximum in longest.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Opens what leads to governors in a program that has just started, without the planet behind it. Promised: no frame above
/// 20 ms during the first look through all cards.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 3, iterationCount: 5)]
public class GovernorScreens
{
    private const float StepOfWheel = 20;
    /// <summary>
    /// Both are numbers of frames.
    /// </summary>
    private const int UntilDaysPass = 250, UntilOpen = 60;

    private string folder = "";
    private ManualClock clock = null!;
    private Stage stage = null!;
    private Action paint = null!;
    private double longest;

    [IterationSetup]
    public void Start()
    {
        (folder, clock) = (Directory.CreateTempSubdirectory("oravine-bench").FullName, new ManualClock());
        var screen = new Screen();
        screen.Resize(1280, 720);
        stage = new Stage(clock, screen, Assets.Find());
        paint = () => stage.Interface.Paint(Surface.Instance);
        var app = AppDelegate.Open(stage, folder, "English");
        Frames(10);

        app.CurrentGame!.TutorialStep = TutorialStep.Infinity;
        foreach (var governor in app.CurrentGame.Surroundings.Account.GovernorRoster.Roster) (governor.Shards, governor.Level) = (20, 2);
        stage.Open<GameViewController>();
        Frames(UntilDaysPass);
        // Drops the frames of the start, so that End reports only those of the benchmark.
        longest = 0;
    }

    [Benchmark]
    public void Panel()
    {
        stage.First<GameViewController>()!.OpenPanel("Governors");
        Frames(UntilOpen);
    }

    [Benchmark]
    public void AllCards()
    {
        Panel();
        // Drops the frames in which the panel opened: the printed value is for the scrolling
        // alone, while the benchmark's own time still includes both.
        longest = 0;
        var cards = stage.First<GovernorsSectionViewController>()!.TableView;
        // The room is read anew in each round, so the loop follows a list that still grows. A room
        // of 410 takes 21 frames; without room none runs, and longest stays 0.
        while (cards.ScrollY < cards.Scroll.Room.Y)
        {
            cards.ScrollY += StepOfWheel;
            Frames(1);
        }
    }

    [Benchmark]
    public void CreditsPage() => Visit(StorePage.Credits);

    [Benchmark]
    public void GovernorsPage() => Visit(StorePage.Governors);

    [IterationCleanup]
    public void End()
    {
        Console.WriteLine(FormattableString.Invariant($"// The longest frame took {longest:0.0} ms."));
        stage.Close();
        Directory.Delete(folder, recursive: true);
    }

    private void Visit(StorePage page)
    {
        stage.ShowStore(page);
        Frames(UntilOpen);
    }

    private void Frames(int count)
    {
        for (; count > 0; count--)
        {
            clock.Advance(TimeSpan.FromSeconds(Hand.FrameSeconds));
            // The stopwatch reads real time, while the manual clock only tells the game how late
            // it is.
            var start = Stopwatch.GetTimestamp();
            stage.Frame(Hand.FrameSeconds, paint);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
