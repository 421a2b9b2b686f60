using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Frames of the real program with a late game at 1280 × 720, sixty for each second. Most show nothing new and are not drawn.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 0, iterationCount: 1)]
public class WholeGame
{
    private const int Frames = 600;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private WindowTest window = null!;
    private AppDelegate app = null!;

    [GlobalSetup]
    public void Open()
    {
        window = new WindowTest(_ => { });
        app = AppDelegate.Open(window.Stage, folder, "English");
        window.Hand.Wait(0.2);
        var game = new LMGame(app.Services.Surroundings, "Mars");
        LateGame.Settle(game);
        game.TutorialStep = TutorialStep.Infinity;
        app.SetCurrentGame(game, savePreviousGame: false);
        window.Stage.Scenes.Load(nameof(GameViewController));
        SpinWait.SpinUntil(() =>
        {
            window.Hand.Wait(0.1);
            return app.CurrentWorldSphere.World is not null;
        });
        Rest();
    }

    [GlobalCleanup]
    public void Close()
    {
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void AtRest() => Play();

    [GlobalSetup(Target = nameof(ListOpen))]
    public void OpenList()
    {
        Open();
        window.Hand.Tap("POPULATION");
        Rest();
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void ListOpen() => Play();

    [GlobalSetup(Target = nameof(Scrolling))]
    public void OpenLongList() => OpenList();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Scrolling()
    {
        var list = window.Stage.First<TableView>()!;
        Play(frame => list.ScrollY = frame % 300 * 2);
    }

    [GlobalSetup(Target = nameof(PopupWithFrost))]
    public void OpenPopup()
    {
        Open();
        window.Stage.Show(new Popup("Frost", "Everything behind it is blurred and dark.", "Icon_Science"));
        window.Hand.Wait(1);
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void PopupWithFrost() => Play();

    /// <summary>Until nothing flies any more, and without what the model has to say.</summary>
    private void Rest()
    {
        window.Hand.Wait(5);
        while (window.Stage.First<LMContentPopup>() is { } popup)
        {
            popup.DismissPopupAnimated(animated: false);
            window.Hand.Wait(1);
        }
    }

    private void Play(Action<int>? act = null)
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            act?.Invoke(frame);
            window.Frame(Hand.FrameSeconds);
        }
    }
}
