using System.Diagnostics;
using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using static Oravine.EngineTests.Display;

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
        using var test = OpenPlate();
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

    /// <summary>Many bring a window to the front before it hears of the click, and move it by a press that they keep.</summary>
    [Theory]
    [InlineData("", 2, "click 100 300")]
    [InlineData("keydown super ", 0)]
    public void A_click_that_a_window_manager_looks_at_first_counts_once_or_never(string before, int answer, params string[] told)
    {
        using var test = OpenPlate();
        var corner = Raylib.GetWindowPosition();
        Do(test, $"mousemove {corner.X + 100} {corner.Y + 105}");
        var manager = OpenDisplay(0);
        QueryPointer(manager, DefaultRootWindow(manager), out _, out var window, out _, out _, out _, out _, out _);
        GrabButton(manager, button: 1, modifiers: 1 << 15, window, 0, mask: 1 << 2, pointerMode: 0, keyboardMode: 1, 0, 0);
        Sync(manager, 0);

        Do(test, before + "mousedown 1");
        AllowEvents(manager, answer, 0);
        Sync(manager, 0);
        Do(test, "mouseup 1 keyup super");
        CloseDisplay(manager);

        Assert.Equal(told, test.Stage.First<Listener>()!.Told);
    }

    /// <summary>A French keyboard has A where an American one has Q.</summary>
    [Fact]
    public void Commands_go_by_the_letter_on_the_key()
    {
        Assert.SkipUnless(VirtualDisplay.Ensure(), "Somebody may be typing on this screen.");
        using var test = new WindowTest(root => root.AddChild("Canvas").Add<Listener>(), 720, 405);
        var listener = test.Stage.First<Listener>()!;
        test.Stage.Input.FocusOn(listener);
        SetKeyboard("fr");
        try
        {
            Do(test, "key --delay 100 ctrl+a ctrl+v ctrl+q");
        }
        finally
        {
            SetKeyboard("us");
        }

        Assert.Equal(["Control A", "Control V"], listener.Told);

        static void SetKeyboard(string country)
        {
            using var tool = Process.Start("setxkbmap", country);
            tool.WaitForExit();
        }
    }

    [Fact]
    public void What_is_typed_in_one_long_frame_keeps_its_order()
    {
        using var test = new WindowTest(root => root.AddChild("Canvas").Add<Listener>(), 720, 405);
        var listener = test.Stage.First<Listener>()!;
        test.Stage.Input.FocusOn(listener);
        using (var tool = Process.Start("xdotool", "key --clearmodifiers --delay 0 d BackSpace e Return")) tool.WaitForExit();
        Do(test, "getmouselocation");

        Assert.Equal(["d", "Backspace", "e", "Enter"], listener.Told);
    }

    [Fact]
    public void Full_screen_comes_back_and_F11_finds_the_old_size_behind_it()
    {
        var folder = Directory.CreateTempSubdirectory("oravine").FullName;
        var file = Path.Combine(folder, "window");
        File.WriteAllText(file, "40 30 900 500 0");
        for (var start = 0; start < 2; start++)
        {
            using var first = new WindowTest(_ => { }, place: new WindowPlace(file));
            if (start == 0) Do(first, "mousemove 300 200 key F11");
            Assert.True(Becomes(first, new Vector2(Raylib.GetMonitorWidth(0), Raylib.GetMonitorHeight(0))));
        }

        using (var last = new WindowTest(_ => { }, place: new WindowPlace(file)))
        {
            Do(last, "mousemove 300 200 key F11");
            Assert.True(Becomes(last, new Vector2(900, 500)));
        }

        Assert.Equal("40 30 900 500 0", File.ReadAllText(file));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The notice that another game is running stands in one. Many displays give it a size of their own at once.</summary>
    [Fact]
    public void A_window_that_keeps_no_place_follows_its_size()
    {
        using var test = new WindowTest(_ => { });
        Raylib.SetWindowSize(900, 700);
        Assert.True(Becomes(test, new Vector2(900, 700)));
    }

    /// <summary>Screens come and go, and others are smaller.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("0 0 9000 5000 0")]
    [InlineData("20000 9000 900 500 0")]
    public void A_window_lies_on_a_screen_wherever_it_stood(string last)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, last);
        using (var test = new WindowTest(_ => { }, place: new WindowPlace(file)))
        {
            var (corner, size) = (Raylib.GetWindowPosition(), test.Stage.Screen.Window);
            Assert.InRange(corner.X, 0, Raylib.GetMonitorWidth(0) - size.X);
            Assert.InRange(corner.Y, 0, Raylib.GetMonitorHeight(0) - size.Y);
        }

        File.Delete(file);
    }

    /// <summary>The display takes its time.</summary>
    private static bool Becomes(WindowTest test, Vector2 size) => SpinWait.SpinUntil(() =>
    {
        test.Frame(Hand.FrameSeconds);
        return test.Stage.Screen.Window == size;
    }, TimeSpan.FromSeconds(10));

    /// <summary>All of it hears clicks.</summary>
    private static WindowTest OpenPlate() => new(root =>
    {
        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        canvas.Add<Plate>();
        canvas.Add<Listener>();
    }, 720, 405);

    private static void Do(WindowTest test, string events)
    {
        using var tool = Process.Start("xdotool", events);
        while (!tool.HasExited) test.Frame(Hand.FrameSeconds);
        for (var i = 0; i < 4; i++) test.Frame(Hand.FrameSeconds);
    }
}
