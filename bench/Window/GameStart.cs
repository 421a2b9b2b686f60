using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Bench;

/// <summary>
/// Promised: the game's first picture at most 1 s after an empty window's, and at most 300 MB of memory. Needs
/// the program that ./play builds.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 5)]
public class GameStart
{
    private readonly string game = Path.Combine(
        Path.GetDirectoryName(Assets.Find().Folder)!, "artifacts", "game", "Oravine.Game.dll");

    private Process? running;

    [GlobalSetup]
    public void Prepare() => VirtualDisplay.Ensure();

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
    public void Game()
    {
        var start = new ProcessStartInfo("dotnet") { ArgumentList = { game }, RedirectStandardError = true };
        start.Environment["ORAVINE_FOLDER"] = Path.Combine(Path.GetTempPath(), "oravine-bench");
        running = Process.Start(start)!;
        while (running.StandardError.ReadLine() is { } line)
            if (line.Contains("first picture")) return;
        throw new InvalidOperationException("The game has shown nothing.");
    }

    [IterationCleanup(Target = nameof(Game))]
    public void End()
    {
        running?.Kill();
        running?.WaitForExit();
        running?.Dispose();
        running = null;
    }

    /// <summary>What the game needs once its planet is there.</summary>
    [GlobalCleanup(Target = nameof(Game))]
    public void Weigh()
    {
        Game();
        Thread.Sleep(TimeSpan.FromSeconds(10));
        running!.Refresh();
        Console.WriteLine($"// {running.WorkingSet64 >> 20} MB");
        End();
    }
}
