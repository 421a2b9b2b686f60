using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: a frame of a film or of falling snow takes no longer than one of the game screen in which something flies by. On a busy machine
/// compare the shortest times.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 1, iterationCount: 12), MinColumn]
public class FilmFrames
{
    private const int Frames = 60;

    private LateGameInWindow screen = null!;

    /// <summary>Never rests, so that every frame is drawn.</summary>
    private sealed class Passer : Scenery
    {
        protected override void Draw(View view) { }
    }

    [GlobalSetup(Target = nameof(GameScreen))]
    public void OpenGame()
    {
        screen = new LateGameInWindow();
        screen.Stage.Kept.AddChild("Passer").Add<Passer>();
        screen.Rest();
    }

    [GlobalSetup(Target = nameof(NearFilm))]
    public void OpenNearFilm() => OpenFilm(1);

    [GlobalSetup(Target = nameof(FarFilm))]
    public void OpenFarFilm() => OpenFilm(8);

    [GlobalSetup(Target = nameof(Snow))]
    public void OpenSnow()
    {
        OpenGame();
        screen.Stage.Open(() => new WorldEndViewController(WorldEnd.Snow));
        screen.Hand.Wait(3);
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Frames)]
    public void GameScreen() => screen.Play(Frames);

    /// <summary>The planet fills most of the window.</summary>
    [Benchmark(OperationsPerInvoke = Frames)]
    public void NearFilm() => screen.Play(Frames);

    [Benchmark(OperationsPerInvoke = Frames)]
    public void FarFilm() => screen.Play(Frames);

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Snow() => screen.Play(Frames);

    [GlobalCleanup]
    public void Close() => screen.Dispose();

    private void OpenFilm(int number)
    {
        OpenGame();
        screen.Stage.Open(() => new VisualizationLaterStage(Film.All[number]));
        screen.Hand.Wait(3);
    }
}
