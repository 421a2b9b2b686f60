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

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private WindowTest window = null!;

    /// <summary>Never rests, so that every frame is drawn.</summary>
    private sealed class Passer : Scenery
    {
        protected override void Draw(View view) { }
    }

    [GlobalSetup(Target = nameof(GameScreen))]
    public void OpenGame()
    {
        window = new WindowTest(_ => { });
        var app = AppDelegate.Open(window.Stage, folder, "English");
        window.Hand.Wait(0.2);
        var game = LateGame.On("Mars", app.Services.Surroundings);
        game.TutorialStep = TutorialStep.Infinity;
        app.SetCurrentGame(game, savePreviousGame: false);
        window.Stage.Open<GameViewController>();
        SpinWait.SpinUntil(() =>
        {
            window.Hand.Wait(0.1);
            return app.CurrentWorldSphere.World is not null;
        });
        window.Stage.Kept.AddChild("Passer").Add<Passer>();
        window.Hand.Wait(5);
        while (window.Stage.First<LMContentPopup>() is { } news)
        {
            news.DismissPopupAnimated(animated: false);
            window.Hand.Wait(1);
        }
    }

    [GlobalSetup(Target = nameof(NearFilm))]
    public void OpenNearFilm() => OpenFilm(1);

    [GlobalSetup(Target = nameof(FarFilm))]
    public void OpenFarFilm() => OpenFilm(8);

    [GlobalSetup(Target = nameof(Snow))]
    public void OpenSnow()
    {
        OpenGame();
        window.Stage.Open(() => new WorldEndViewController(WorldEnd.Snow));
        window.Hand.Wait(3);
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Frames)]
    public void GameScreen() => Play();

    /// <summary>The planet fills most of the window.</summary>
    [Benchmark(OperationsPerInvoke = Frames)]
    public void NearFilm() => Play();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void FarFilm() => Play();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Snow() => Play();

    [GlobalCleanup]
    public void Close()
    {
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void OpenFilm(int number)
    {
        OpenGame();
        window.Stage.Open(() => new VisualizationLaterStage(Film.All[number]));
        window.Hand.Wait(3);
    }

    private void Play()
    {
        for (var frame = 0; frame < Frames; frame++) window.Frame(Hand.FrameSeconds);
    }
}
