/*
 * Checks how touches, drags and keys reach buttons, lists and sliders on a headless stage. Place
 * puts a plate at a fixed spot, and Button makes a 50 by 50 button of it that writes its name into
 * told, the record that tests compare. Hand turns taps and drags into input; where timing matters,
 * tests report presses and run frames themselves.
 */
using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.EngineTests;

public class InputTests
{
    private readonly Headless ui = Headless.Open(root => root.AddChild("Canvas").Add<Canvas>());
    private readonly List<string> told = [];

    private Node Canvas => ui.Stage.Find("Canvas")!;

    /// <summary>
    /// The anchor is zero, so x and y count from the parent's corner.
    /// </summary>
    private Node Place(Node parent, string name, float x, float y, float width, float height)
    {
        var node = parent.AddChild(name);
        node.Frame.AnchorAt(Vector2.Zero);
        node.Frame.Position = new Vector2(x, y);
        node.Frame.Size = new Vector2(width, height);
        node.Add<Plate>();
        return node;
    }

    private Button Button(Node parent, string name, float x, float y)
    {
        var button = Place(parent, name, x, y, 50, 50).Add<Button>();
        button.Clicked += () => told.Add(name);
        return button;
    }

    [Fact]
    public void Only_the_top_most_answers_and_groups_decide_apart_from_opacity()
    {
        Button(Canvas, "below", 0, 0);
        var above = Button(Canvas, "above", 0, 0);
        var group = above.Node.Add<Group>();

        // The button above answers even when it can't be seen. Not interactive, it swallows the
        // tap and nobody is told; not taking touches, it lets the tap through to below, which also
        // answers once above is destroyed. Five taps give four names.
        ui.Hand.Tap(new Vector2(10, 10));
        group.Opacity = 0;
        ui.Hand.Tap(new Vector2(10, 10));
        group.IsInteractive = false;
        ui.Hand.Tap(new Vector2(10, 10));
        group.TakesTouches = false;
        ui.Hand.Tap(new Vector2(10, 10));
        above.Node.Destroy();
        ui.Hand.Tap(new Vector2(10, 10));

        Assert.Equal(["above", "above", "below", "below"], told);
    }

    [Fact]
    public void A_click_ends_where_it_began_and_a_drag_belongs_to_the_list()
    {
        var list = Place(Canvas, "list", 0, 0, 200, 200);
        var area = list.Add<ScrollArea>();
        // The content starts 200 below the list, so the row at 200 inside it shows at the list's
        // corner, under the press at (10, 10).
        var content = Place(list, "content", 0, -200, 200, 400);
        Button(content, "row", 0, 200);
        Button(Canvas, "other", 300, 0);

        ui.Hand.Press(new Vector2(10, 10));
        ui.Hand.Release(new Vector2(310, 10));
        Assert.Empty(told);

        ui.Hand.Drag(new Vector2(10, 10), new Vector2(10, 45));
        Assert.Empty(told);
        Assert.True(area.Offset.Y > 0);
    }

    [Fact]
    public void A_press_held_while_the_row_is_rebuilt_reaches_its_successor()
    {
        var old = Button(Canvas, "old", 0, 0);
        // The equal ClickKey lets the new button take over a press that began on the old one.
        old.ClickKey = (0, 7);
        ui.Hand.Press(new Vector2(10, 10));
        old.Node.Destroy();
        Button(Canvas, "new", 0, 0).ClickKey = (0, 7);
        ui.Hand.Release(new Vector2(10, 10));

        Assert.Equal(["new"], told);
    }

    [Fact]
    public void A_press_ends_with_its_scene()
    {
        Button(Canvas, "old", 0, 0).ClickKey = (0, 7);
        ui.Hand.Press(new Vector2(10, 10));
        ui.Stage.Scenes.Load("Test");
        ui.Frame(0.01);
        // The key is the same as before, but a press doesn't outlive its scene.
        Button(Canvas, "new", 0, 0).ClickKey = (0, 7);
        ui.Hand.Release(new Vector2(10, 10));

        Assert.Empty(told);
    }

    [Fact]
    public void What_is_hidden_while_pressed_is_not_pressed_when_it_comes_back()
    {
        var button = Button(Canvas, "button", 0, 0);
        ui.Hand.Press(new Vector2(10, 10));
        Assert.Equal(ButtonState.Pressed, button.State);

        button.Node.IsOn = false;
        // The release comes while the button is off, and yet it must not be stuck in Pressed
        // afterwards.
        ui.Hand.Release(new Vector2(300, 300));
        button.Node.IsOn = true;
        ui.Frame(0.01);
        Assert.Equal(ButtonState.Normal, button.State);
    }

    [Fact]
    public void A_list_that_was_held_still_stays_where_it_was_let_go()
    {
        var list = Place(Canvas, "list", 0, 0, 200, 200);
        var area = list.Add<ScrollArea>();
        Place(list, "content", 0, -1800, 200, 2000);
        void Pull(int framesHeld)
        {
            ui.Hand.Press(new Vector2(10, 10));
            ui.Stage.Input.ReportMove(ui.Stage.Screen.ToPixels(new Vector2(10, 110)));
            for (var i = 0; i < framesHeld; i++) ui.Frame(Hand.FrameSeconds);
            ui.Hand.Release(new Vector2(10, 110));
            ui.Hand.Wait(0.5);
        }

        // After 30 still frames the speed is gone, and the list has moved by just the 100 pulled.
        // Let go after one frame it glides on: two pulls make 200, so more than 250 needs
        // momentum.
        Pull(framesHeld: 30);
        Assert.Equal(100, area.Offset.Y, 1);
        Pull(framesHeld: 1);
        Assert.True(area.Offset.Y > 250);
    }

    [Fact]
    public void Nothing_is_tapped_while_a_scene_is_on_its_way()
    {
        var button = Button(Canvas, "buy", 0, 0);
        button.Clicked += () => ui.Stage.Scenes.Load("Test");
        ui.Stage.Input.ReportMove(ui.Stage.Screen.ToPixels(new Vector2(10, 10)));
        // Three clicks arrive before a frame is run; the first asks for the scene, and the others
        // are dropped.
        for (var i = 0; i < 3; i++)
        {
            ui.Stage.Input.ReportPress();
            ui.Stage.Input.ReportRelease();
        }

        ui.Frame(0.01);
        Assert.Equal(["buy"], told);
    }

    [Fact]
    public void The_second_of_two_clicks_does_nothing_on_the_next_screen()
    {
        ui.Stage.Scenes.Add("Next", root => root.AddChild("Canvas").Add<Canvas>());
        Button(Canvas, "X", 0, 0).Clicked += () => ui.Stage.Scenes.Load("Next");
        ui.Hand.Tap(new Vector2(10, 10));
        ui.Frame(0.01);
        foreach (var (name, x) in new[] { ("X", 0), ("other", 100) }) Button(Canvas, name, x, 0);
        // This tap hits the old spot right after the change of scene and is ignored. A tap
        // elsewhere counts at once, and after 0.6 seconds the spot answers again.
        ui.Hand.Tap(new Vector2(10, 10));
        Assert.Equal(["X"], told);

        ui.Hand.Tap(new Vector2(110, 10));
        ui.Hand.Wait(0.6);
        ui.Hand.Tap(new Vector2(10, 10));
        Assert.Equal(["X", "other", "X"], told);
    }

    [Fact]
    public void A_fault_in_a_click_names_its_place_and_harms_nobody()
    {
        var lines = new List<string>();
        void Add(string line)
        {
            lock (lines) lines.Add(line);
        }

        // The name is told before the fault, because the helper Button subscribed its handler
        // first.
        Button(Canvas, "faulty", 0, 0).Clicked += () => throw new InvalidOperationException("broken click");
        Button(Canvas, "sound", 100, 0);
        Log.Written += Add;
        ui.Hand.Tap(new Vector2(10, 10));
        ui.Hand.Tap(new Vector2(110, 10));
        Log.Written -= Add;

        Assert.Equal(["faulty", "sound"], told);
        lock (lines) Assert.Contains(lines, line => line.StartsWith("Scene/Canvas/faulty ") && line.Contains("broken click"));
    }

    [Fact]
    public void However_short_a_key_is_pressed_it_counts_for_a_step()
    {
        var steps = new List<bool>();
        ui.Stage.Root.AddChild("probe").Add<Probe>().Stepping = probe => steps.Add(probe.Stage.Input.IsDown(Key.Left));
        // All four changes come before the first step. Each of the two presses still gets a step
        // of its own, followed by two steps without.
        foreach (var isDown in new[] { true, false, true, false }) ui.Stage.Input.ReportKey(Key.Left, isDown);
        ui.Hand.Wait(4 * Hand.FrameSeconds);

        Assert.Equal([true, true, false, false], steps);
    }

    [Fact]
    public void A_slider_reaches_its_ends_and_tells_real_changes_only()
    {
        var slider = Place(Canvas, "slider", 100, 100, 200, 20).Add<Slider>();
        slider.Changed += v => told.Add(v.ToString("0.###"));

        // The slider runs from 100 to 300, so the drag passes 200, 250, 300, 350 and 400: half,
        // three quarters, then the end, where further moves change nothing. A value of 5 is held
        // to 1 and tells nothing either.
        ui.Hand.Drag(new Vector2(200, 110), new Vector2(400, 110), 4);
        Assert.Equal(1, slider.Value);
        slider.Value = 1;
        slider.Value = 5;
        Assert.Equal(["0.5", "0.75", "1"], told);
    }
}
