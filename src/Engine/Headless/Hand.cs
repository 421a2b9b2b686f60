using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// Plays like a player: taps the middle of what is read, so that a covered button fails. Works on a stage with a
/// window and on one without; <paramref name="frame"/> lets one frame of so many seconds pass.
/// </summary>
public sealed class Hand(Stage stage, Action<double> frame)
{
    public const double FrameSeconds = 1 / 60d;

    public void Wait(double seconds)
    {
        for (var frames = (int)Math.Ceiling(seconds / FrameSeconds); frames > 0; frames--) frame(FrameSeconds);
    }

    /// <summary>Waits until it is so, at most the given time; false when it never was.</summary>
    public bool WaitFor(Func<bool> condition, double atMostSeconds = 10)
    {
        for (var passed = 0d; passed < atMostSeconds; passed += FrameSeconds)
        {
            if (condition()) return true;
            frame(FrameSeconds);
        }

        return condition();
    }

    public void Tap(string text) => Tap(Centre(Reading(text)));
    public void Tap(Node node) => Tap(Centre(node));

    /// <summary>In canvas units.</summary>
    public void Tap(Vector2 at)
    {
        Press(at);
        Release(at);
    }

    public void Press(Vector2 at)
    {
        stage.Input.ReportMove(stage.Screen.ToPixels(at));
        stage.Input.ReportPress();
        frame(FrameSeconds);
    }

    public void Release(Vector2 at)
    {
        stage.Input.ReportMove(stage.Screen.ToPixels(at));
        stage.Input.ReportRelease();
        frame(FrameSeconds);
        frame(FrameSeconds);
    }

    public void Drag(Vector2 from, Vector2 to, int steps = 10)
    {
        Press(from);
        for (var i = 1; i <= steps; i++)
        {
            stage.Input.ReportMove(stage.Screen.ToPixels(Vector2.Lerp(from, to, i / (float)steps)));
            frame(FrameSeconds);
        }

        Release(to);
    }

    public void Wheel(Vector2 at, float notches)
    {
        stage.Input.ReportMove(stage.Screen.ToPixels(at));
        stage.Input.ReportWheel(notches);
        frame(FrameSeconds);
    }

    public void Type(string text)
    {
        stage.Input.ReportText(text);
        frame(FrameSeconds);
    }

    public void Strike(Key key)
    {
        stage.Input.ReportKey(key, true);
        stage.Input.ReportKey(key, false);
        frame(FrameSeconds);
    }

    public bool Shows(string text) => Find(text) is not null;

    /// <summary>Everything that can be read now, from back to front.</summary>
    public IEnumerable<string> Texts() => Readable().Select(g => ((IShowsText)g).Text);

    private Node Reading(string text) => (Find(text)
        ?? throw new InvalidOperationException($"Nobody can read \"{text}\". There is: {string.Join(" | ", Texts())}")).Node;

    /// <summary>
    /// The whole text if one shows it, else one that contains it; the top-most first. What keeps lines whole needn't be told.
    /// </summary>
    private Graphic? Find(string text)
    {
        text = WithoutNoBreaks(text);
        var readable = Readable().Reverse().ToArray();
        return readable.FirstOrDefault(g => Read(g).Equals(text, StringComparison.OrdinalIgnoreCase))
            ?? readable.FirstOrDefault(g => Read(g).Contains(text, StringComparison.OrdinalIgnoreCase));

        static string Read(Graphic graphic) => WithoutNoBreaks(((IShowsText)graphic).Text);
        static string WithoutNoBreaks(string text) =>
            text.Replace("\u00A0", "", StringComparison.Ordinal).Replace("\u2060", "", StringComparison.Ordinal);
    }

    private IEnumerable<Graphic> Readable() => stage.Interface.Shown()
        .Where(s => s.Opacity > 0.05f && s.Graphic.Colour.A > 0.05f && s.Graphic is IShowsText { Text: not "" })
        .Select(s => s.Graphic)
        .Where(g => IsInView(g.Node));

    private bool IsInView(Node node)
    {
        var centre = Centre(node);
        if (!stage.Screen.WindowInUnits.Contains(centre)) return false;
        for (var at = node.Parent; at is not null; at = at.Parent)
            if (at.Get<IClip>() is { } clip && !clip.ClipArea.Contains(centre)) return false;
        return true;
    }

    private static Vector2 Centre(Node node) => node.Frame.OnCanvas.Centre;
}
