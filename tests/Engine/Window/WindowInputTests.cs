using System.Diagnostics;
using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.EngineTests;

/// <summary>Real events of the display, made by xdotool.</summary>
public class WindowInputTests
{
    private sealed class Listener : Component, IHearsClick, IHearsKeys, IHearsBack
    {
        public List<string> Told { get; } = [];

        public void OnClick(PointerEvent e) => Told.Add($"click {MathF.Round(e.At.X)} {MathF.Round(e.At.Y)}");
        public void OnText(string typed) => Told.Add(typed);
        public void OnKey(Key key, bool shift, bool control)
        {
            if (key != Key.Control) Told.Add($"{(control ? "Control " : "")}{key}");
        }

        public void OnFocusLost() { }

        public bool OnBack()
        {
            Told.Add("back");
            return true;
        }
    }

    [Fact]
    public void Clicks_and_keys_arrive_however_short_they_are()
    {
        using var test = new WindowTest(root =>
        {
            var canvas = root.AddChild("Canvas");
            canvas.Add<Canvas>();
            canvas.Add<Plate>();
            canvas.Add<Listener>();
        }, 720, 405);
        var listener = test.Stage.First<Listener>()!;
        var corner = Raylib.GetWindowPosition();

        Do(test, $"mousemove {corner.X + 100} {corner.Y + 105} click 1");
        Do(test, "mousedown 1");
        Do(test, "mouseup 1");
        test.Stage.Input.FocusOn(listener);
        Do(test, "key --clearmodifiers a");
        Do(test, "key ctrl+v");
        test.Stage.Input.FocusOn(null);
        Do(test, "key Escape");

        Assert.Equal(["click 100 300", "click 100 300", "A", "a", "Control V", "back"], listener.Told);
    }

    private static void Do(WindowTest test, string events)
    {
        using var tool = Process.Start("xdotool", events);
        while (!tool.HasExited) test.Frame(Hand.FrameSeconds);
        for (var i = 0; i < 4; i++) test.Frame(Hand.FrameSeconds);
    }
}
