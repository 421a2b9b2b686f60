using Oravine.Core;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>The whole program in its window, with the planet of a world that has been played for long.</summary>
internal sealed class LateGameInWindow : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;

    /// <param name="hasShips">Whoever passes is seen in every frame.</param>
    public LateGameInWindow(bool hasShips = true)
    {
        var app = AppDelegate.Open(Stage, folder, "English");
        Hand.Wait(0.2);
        var game = LateGame.On("Mars", app.Services.Surroundings);
        game.TutorialStep = TutorialStep.Infinity;
        app.SetCurrentGame(game, savePreviousGame: false);
        app.Archive.Save(hasShips, LMConstants.LMSpaceshipsEnabledUDKey);
        Stage.Open<GameViewController>();
        SpinWait.SpinUntil(() =>
        {
            Hand.Wait(0.1);
            return app.CurrentWorldSphere.World is not null;
        });
    }

    public WindowTest Window { get; } = new(_ => { });
    public Stage Stage => Window.Stage;
    public Hand Hand => Window.Hand;

    /// <summary>Until nothing flies any more, and without what the model has to say.</summary>
    public void Rest()
    {
        Hand.Wait(5);
        while (Stage.First<LMContentPopup>() is { } news)
        {
            news.DismissPopupAnimated(animated: false);
            Hand.Wait(1);
        }
    }

    public void Play(int frames, Action<int>? act = null)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            act?.Invoke(frame);
            Window.Frame(Hand.FrameSeconds);
        }
    }

    public void Dispose()
    {
        Window.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
