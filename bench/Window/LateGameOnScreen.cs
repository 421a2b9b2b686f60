/*
 * Opens the program on a headless stage and puts a late game on Mars into it, for benchmarks that
 * time frames without a window. Callers change the world through Game, open scenes on Stage and
 * let time pass with Play, which draws frame by frame through Frame. Dispose closes the stage
 * before it deletes the folder.
 */
using System.Diagnostics;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>The whole program without a window, with a world that has been played for long.</summary>
internal sealed class LateGameOnScreen : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private readonly Headless ui = new();

    public LateGameOnScreen()
    {
        var app = AppDelegate.Open(Stage, folder, "English");
        Hand.Wait(1);
        Game = LateGame.On("Mars", app.Services.Surroundings);
        Game.TutorialStep = TutorialStep.Infinity;
        app.SetCurrentGame(Game, savePreviousGame: false);
    }

    public LMGame Game { get; }
    public Stage Stage => ui.Stage;
    public Hand Hand => ui.Hand;

    public void Frame(double seconds)
    {
        // Clock and stage have to advance by the same time.
        ui.Clock.Advance(TimeSpan.FromSeconds(seconds));
        Stage.Frame(seconds, () => Stage.Interface.Paint(Surface.Instance));
    }

    /// <summary>Lets that much time pass.</summary>
    /// <returns>How long the longest frame took, in milliseconds.</returns>
    public double Play(double seconds)
    {
        var longest = 0d;
        // Time is rounded up to whole frames: Play(Hand.FrameSeconds) draws exactly one, and 0
        // seconds draw none and return 0.
        for (var passed = 0d; passed < seconds; passed += Hand.FrameSeconds)
        {
            var start = Stopwatch.GetTimestamp();
            Frame(Hand.FrameSeconds);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        return longest;
    }

    public void Dispose()
    {
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
