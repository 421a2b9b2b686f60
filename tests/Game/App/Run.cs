using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game.Tests;

/// <summary>One run of the program without a window. The game screen is empty here, but it starts the game.</summary>
internal sealed class Run : IDisposable
{
    private readonly Headless ui;

    public Run(string folder, ManualClock clock)
    {
        SmallMars.LayInto(folder);
        ui = new Headless(clock: clock);
        App = AppDelegate.Open(ui.Stage, folder, language: "English");
        ui.Stage.Scenes.StandIn("GameViewController", _ => App.CurrentGame!.HasStarted = true);
        Wait(0.1);
    }

    public AppDelegate App { get; }
    public string Scene => ui.Stage.Scenes.Active;

    /// <summary>All that can be read now.</summary>
    public string Text => string.Join("\n", ui.Hand.Texts());

    public void Tap(string text) => ui.Hand.Tap(text);
    public void Wait(double seconds) => ui.Hand.Wait(seconds);

    public void Dispose() => ui.Dispose();
}
