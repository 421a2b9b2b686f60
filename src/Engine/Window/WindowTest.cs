using Oravine.Core;

namespace Oravine.Engine;

/// <summary>The real window for tests, under a virtual display where there is none, its time moved by hand.</summary>
public sealed class WindowTest : IDisposable
{
    // The window belongs to the whole process.
    private static readonly SemaphoreSlim Turn = new(1);

    /// <param name="place">Its size counts for more than the other two.</param>
    public WindowTest(Action<Node> build, int width = 1280, int height = 720, WindowPlace? place = null)
    {
        Turn.Wait();
        try
        {
            VirtualDisplay.Ensure();
            Stage = new Stage(Clock, new Screen(), Assets.Find());
            Window = place is null
                ? new GameWindow(Stage, "Test", width, height) { KeepsPace = false }
                : new GameWindow(Stage, "Test", place) { KeepsPace = false };
        }
        catch
        {
            Turn.Release();
            throw;
        }

        Hand = new Hand(Stage, Frame);
        Stage.Scenes.Add("Test", build);
        Stage.Scenes.Load("Test");
        Frame(Hand.FrameSeconds);
        Frame(Hand.FrameSeconds);
    }

    public ManualClock Clock { get; } = new();
    public Stage Stage { get; }
    public GameWindow Window { get; }
    public Hand Hand { get; }

    public void Frame(double seconds)
    {
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        Window.Frame();
    }

    /// <summary>Saves what is seen as a PNG.</summary>
    public void Capture(string path) => Window.Capture(path);

    public void Dispose()
    {
        Stage.Close();
        Window.Dispose();
        Turn.Release();
    }
}
