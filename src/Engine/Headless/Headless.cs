using Oravine.Core;

namespace Oravine.Engine;

/// <summary>
/// A stage without a window, with the same layout, texts, input and time, moved by hand. What fails on it is caught as in the
/// game, and told when the stage closes, unless the test expects it.
/// </summary>
public sealed class Headless : IDisposable
{
    private static readonly Lazy<Assets> Files = new(Assets.Find);

    private readonly List<Exception> faults = [];
    private int? thread;

    public Headless(int width = 1280, int height = 720, ManualClock? clock = null)
    {
        Clock = clock ?? new ManualClock();
        var screen = new Screen();
        screen.Resize(width, height);
        Stage = new Stage(Clock, screen, Files.Value);
        Hand = new Hand(Stage, Frame);
        Log.Failed += Note;
    }

    /// <summary>For tests of what happens when something fails.</summary>
    public bool ExpectsFaults { get; set; }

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
        thread = Environment.CurrentManagedThreadId;
        Stage.Frame(seconds, () => Stage.Interface.Paint(NoPainter.Instance));
        thread = null;
    }

    public void Dispose()
    {
        Stage.Close();
        Log.Failed -= Note;
        if (faults.Count > 0 && !ExpectsFaults) throw new AggregateException("Something failed on the stage.", faults);
    }

    private void Note(string where, Exception error)
    {
        if (thread == Environment.CurrentManagedThreadId) faults.Add(new InvalidOperationException(where, error));
    }
}
