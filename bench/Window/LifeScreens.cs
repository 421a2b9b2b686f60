/*
 * Finds the longest frame while the screens about living things open and a slider is dragged, in a
 * game filled with species. All time passes through Play, which moves the clock, draws a frame and
 * raises worst if that frame was slower. Open has to run first, since it makes the paint action
 * that Play hands to the stage. Tell prints the one worst frame of the run, over all its rounds.
 */
using System.Diagnostics;
using System.Numerics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: on a world with 490 species no frame takes more than 50 ms while their panel or the laboratory opens, or while the slider of a
/// worksheet is dragged. The planet isn't drawn here. The first times count, too.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 0, iterationCount: 3)]
public class LifeScreens
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private readonly Headless ui = new();
    private Action paint = null!;
    private double worst;

    private Stage Stage => ui.Stage;

    [GlobalSetup]
    public void Open()
    {
        paint = () => Stage.Interface.Paint(Surface.Instance);
        var app = AppDelegate.Open(Stage, folder, "ChineseSimplified");
        Play(0.5);
        var game = app.CurrentGame!;
        LateGame.Shape(game);
        LateGame.Enliven(game);
        game.TutorialStep = TutorialStep.Infinity;
        Stage.Open<GameViewController>();
        Play(3);
        // The frames drawn while the game was being set up don't count.
        worst = 0;
    }

    [Benchmark]
    public void Panel()
    {
        Stage.First<GameViewController>()!.OpenPanel("Biosphere");
        Play(2);
        Stage.First<GameViewController>()!.ClosePanel();
    }

    [Benchmark]
    public void Laboratory()
    {
        Stage.Open(() => new OrganismCreationViewController(LZIdoveismTerrainType.Land, LZIdoveismTier.Herbivore));
        Play(2);
        Stage.Open<GameViewController>();
    }

    [Benchmark]
    public void Slider()
    {
        Stage.Open(() => new OrganismCreationViewController(LZIdoveismTerrainType.Land, LZIdoveismTier.Herbivore));
        Play(1);
        var sheet = Stage.First<OrganismTableViewController>()!.TableView;
        // Scrolls on while there is no slider yet or while it stands at 60 or less from the top; a
        // slider at 61 ends the search.
        while (Stage.First<Slider>()?.Frame.OnCanvas is not { Y: > 60 })
        {
            sheet.ScrollY += 20;
            Play(0.1);
        }

        var line = Stage.First<Slider>()!.Frame.OnCanvas;
        // The pointer must be on the slider before the press is reported, or the press would land
        // elsewhere.
        Point(line.Centre);
        Stage.Input.ReportPress();
        // The pointer then jumps to the left end and moves right in steps of 2. Play draws at
        // least one frame for a time above 0, so each step is seen.
        for (var x = line.X; x < line.Right; x += 2)
        {
            Point(new Vector2(x, line.Centre.Y));
            Play(0.01);
        }

        Stage.Input.ReportRelease();
        Play(1);
    }

    [GlobalCleanup]
    public void Tell()
    {
        Console.WriteLine($"// The longest frame took {worst:0.0} ms.");
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Point(Vector2 at) => Stage.Input.ReportMove(Stage.Screen.ToPixels(at));

    private void Play(double seconds)
    {
        for (var passed = 0d; passed < seconds; passed += Hand.FrameSeconds)
        {
            ui.Clock.Advance(TimeSpan.FromSeconds(Hand.FrameSeconds));
            var start = Stopwatch.GetTimestamp();
            Stage.Frame(Hand.FrameSeconds, paint);
            worst = Math.Max(worst, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
