using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;
using Raylib_cs;

namespace Oravine.Bench;

/// <summary>
/// Promised: the game's first picture at most 0.5 s after an empty window's, the game screen at most 1 s after it if the
/// player presses at once, and at most 300 MB of memory; a server that never answers isn't felt. Needs the program that ./play builds, and xdotool for
/// the press.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 5)]
public class GameStart
{
    private readonly string game = Path.Combine(
        Path.GetDirectoryName(Assets.Find().Folder)!, "artifacts", "game", "Oravine.Game.dll");

    private readonly string folder = Path.Combine(Path.GetTempPath(), "oravine-bench");

    /// <summary>Takes every call and says nothing.</summary>
    private readonly TcpListener silent = new(IPAddress.Loopback, 0);

    private Process? running;

    [Params(false, true)]
    public bool HasDeadServer { get; set; }

    /// <summary>Leaves a player who has answered all questions and learned all lessons.</summary>
    [GlobalSetup]
    public void Prepare()
    {
        VirtualDisplay.Ensure();
        silent.Start();
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "services.txt"),
            HasDeadServer ? $"server = http://{silent.LocalEndpoint}\ntrack_id = 7\nlanternis_enabled = true" : "");
        using var ui = new Headless();
        var app = AppDelegate.Open(ui.Stage, folder);
        ui.Hand.Wait(0.1);
        Consent.Give(app.Services.Device, app.Services.Online.Settings);
        app.CurrentGame!.TutorialStep = TutorialStep.Infinity;
    }

    /// <summary>Without the start of the runtime.</summary>
    [Benchmark(Baseline = true)]
    public void EmptyWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1280, 720, "Empty");
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
        Raylib.CloseWindow();
    }

    [Benchmark]
    public void FirstPicture()
    {
        var start = new ProcessStartInfo("dotnet") { ArgumentList = { game }, RedirectStandardError = true };
        start.Environment["ORAVINE_FOLDER"] = folder;
        running = Process.Start(start)!;
        WaitFor(nameof(SplashScreen));
    }

    [Benchmark]
    public void GameScreenAfterAPress()
    {
        FirstPicture();
        using (Process.Start("xdotool", "mousemove 640 360 click 1")) WaitFor(nameof(GameViewController));
    }

    [IterationCleanup(Targets = [nameof(FirstPicture), nameof(GameScreenAfterAPress)])]
    public void End()
    {
        running?.Kill();
        running?.WaitForExit();
        running?.Dispose();
        running = null;
    }

    /// <summary>What the game needs once its planet is there.</summary>
    [GlobalCleanup(Target = nameof(GameScreenAfterAPress))]
    public void Weigh()
    {
        GameScreenAfterAPress();
        Thread.Sleep(TimeSpan.FromSeconds(10));
        running!.Refresh();
        Console.WriteLine($"// {running.WorkingSet64 >> 20} MB");
        End();
    }

    private void WaitFor(string scene)
    {
        while (running!.StandardError.ReadLine() is { } line)
            if (line.StartsWith($"{scene} stood", StringComparison.Ordinal)) return;
        throw new InvalidOperationException($"The game has never shown {scene}.");
    }
}
