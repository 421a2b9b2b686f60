using Oravine.Core;

namespace Oravine.Engine;

/// <summary>A stage without a window, with the same layout, texts, input and time, moved by hand.</summary>
public sealed class Headless : IDisposable
{
    private static readonly Lazy<Assets> Files = new(Assets.Find);

    public Headless(int width = 1280, int height = 720, ManualClock? clock = null)
    {
        Clock = clock ?? new ManualClock();
        var screen = new Screen();
        screen.Resize(width, height);
        Stage = new Stage(Clock, screen, Files.Value);
        Hand = new Hand(Stage, Frame);
    }

    public ManualClock Clock { get; }
    public Stage Stage { get; }
    public Hand Hand { get; }

    /// <summary>Builds a scene and opens it.</summary>
    public static Headless Open(Action<Node> build, int width = 1280, int height = 720)
    {
        var ui = new Headless(width, height);
        ui.Stage.Scenes.Add("Test", build);
        ui.Stage.Scenes.Load("Test");
        ui.Frame(Hand.FrameSeconds);
        ui.Frame(Hand.FrameSeconds);
        return ui;
    }

    public void Frame(double seconds)
    {
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        Stage.Frame(seconds, () => Stage.Interface.Paint(NoPainter.Instance));
    }

    public void Dispose() => Stage.Close();
}
