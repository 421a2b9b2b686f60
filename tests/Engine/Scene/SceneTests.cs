using Oravine.Engine;

namespace Oravine.EngineTests;

public class SceneTests
{
    private static Headless Open(Action<Node>? build = null) => Headless.Open(build ?? (_ => { }));

    [Fact]
    public void A_component_starts_once_and_rests_while_its_node_is_off()
    {
        using var ui = Open();
        var told = new List<string>();
        var parent = ui.Stage.Root.AddChild("parent");
        var child = parent.AddChild("a");
        parent.IsOn = false;
        child.Add<Probe>().Told = told;

        ui.Frame(0.01);
        Assert.Empty(told);

        parent.IsOn = true;
        ui.Frame(0.01);
        parent.IsOn = false;
        ui.Frame(0.01);
        parent.IsOn = true;
        ui.Frame(0.01);
        Assert.Equal(["a started", "a step", "a late", "a step", "a late"], told);
    }

    [Fact]
    public void What_is_marked_for_destruction_is_found_by_nothing()
    {
        using var ui = Open();
        var root = ui.Stage.Root.AddChild("root");
        var old = root.AddChild("5225");
        old.AddChild("inside");
        var probe = old.Add<Probe>();

        old.Destroy();
        var successor = root.AddChild("5225");

        Assert.False(old.IsAlive);
        Assert.Equal([successor], root.Children);
        Assert.Same(successor, ui.Stage.Find("5225"));
        Assert.Same(successor, ui.Stage.FindPath("root/5225"));
        Assert.Null(ui.Stage.Find("inside"));
        Assert.Null(ui.Stage.First<Probe>());
        Assert.Empty(probe.Told);

        ui.Frame(0.01);
        Assert.Equal(["5225 destroyed"], probe.Told);
    }

    [Fact]
    public void Searches_by_name_skip_what_is_off_and_searches_below_do_not()
    {
        using var ui = Open();
        var hidden = ui.Stage.Root.AddChild("Panel");
        hidden.IsOn = false;
        var shown = ui.Stage.Kept.AddChild("Panel");

        Assert.Same(shown, ui.Stage.Find("Panel"));
        Assert.Same(hidden, ui.Stage.Root.FindBelow("Panel"));
    }

    [Fact]
    public void An_exception_stops_neither_the_others_nor_the_frame()
    {
        using var ui = Open();
        ui.ExpectsFaults = true;
        var first = ui.Stage.Root.AddChild("first").Add<Probe>();
        first.Stepping = _ => throw new InvalidOperationException("broken");
        var second = ui.Stage.Root.AddChild("second").Add<Probe>();
        second.Repeat("timer", 0, 0.01, () => throw new InvalidOperationException("broken too"));

        ui.Frame(0.02);
        ui.Frame(0.02);

        Assert.Equal(2, second.Told.Count(t => t == "second step"));
    }

    [Fact]
    public void A_component_may_call_for_others_while_it_ends()
    {
        using var ui = Open();
        var node = ui.Stage.Root.AddChild("node");
        node.Add<Probe>().Destroyed = p => p.Node.Add<Probe>();
        var last = node.Add<Probe>();

        node.Destroy();
        ui.Frame(0.01);

        Assert.Equal(["node destroyed"], last.Told);
    }

    [Fact]
    public void Nothing_holds_on_to_a_scene_that_was_left()
    {
        using var ui = Open(root =>
        {
            var canvas = root.AddChild("Canvas");
            canvas.Add<Canvas>();
            canvas.Add<Image>();
            canvas.Add<Button>().Repeat("tick", 0, 1, () => { });
            canvas.AddChild("list").Add<ScrollArea>();
            canvas.AddChild("field").Add<InputField>().Focus();
            root.AddChild("camera").Add<Camera>();
        });
        var old = Leave(ui);
        ui.Hand.Release(default);

        GC.Collect();
        Assert.False(old.IsAlive);
    }

    /// <summary>In the midst of a press, with everything in use.</summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private static WeakReference Leave(Headless ui)
    {
        ui.Hand.Press(default);
        ui.Stage.Root.GetBelow<Button>()!.InBackground(() => 1, _ => { });
        ui.Stage.Scenes.Load("Test");
        return new WeakReference(ui.Stage.Root);
    }

    [Fact]
    public void A_scene_switches_at_the_end_of_the_frame_in_a_fixed_order()
    {
        using var ui = Open();
        var told = new List<string>();
        var scenes = ui.Stage.Scenes;
        scenes.Add("Old", root => root.AddChild("old").Add<Probe>().Told = told);
        scenes.Add("Wrong", _ => told.Add("wrong"));
        scenes.Add("New", root =>
        {
            told.Add($"creating {scenes.Active}");
            root.AddChild("new").Add<Probe>().Told = told;
        });
        scenes.Load("Old");
        ui.Frame(0.01);
        told.Clear();

        scenes.Leaving += (old, next) => told.Add($"leaving {old} {next} {ui.Stage.Find("old") is not null}");
        scenes.Unloaded += old => told.Add($"unloaded {old}");
        scenes.Loaded += name => told.Add($"loaded {name}");
        var kept = ui.Stage.Kept.AddChild("kept").Add<Probe>();
        scenes.Load("Wrong");
        scenes.Load("New");
        scenes.Load("Nowhere");
        Assert.Equal("Old", scenes.Active);

        ui.Frame(0.01);
        Assert.Equal(["old step", "old late", "leaving Old New True", "old destroyed", "unloaded Old", "creating New",
            "loaded New", "new started"], told);
        Assert.Null(ui.Stage.Find("old"));
        Assert.True(kept.IsAlive);
    }
}
