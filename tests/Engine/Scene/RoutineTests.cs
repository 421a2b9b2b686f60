using Oravine.Engine;

namespace Oravine.EngineTests;

public class RoutineTests
{
    private readonly Headless ui = Headless.Open(_ => { });
    private readonly List<string> told = [];

    private Probe Owner() => ui.Stage.Root.AddChild("owner").Add<Probe>();

    [Fact]
    public void First_steps_run_at_once_and_later_ones_in_later_frames()
    {
        IEnumerator<Wait> Inner()
        {
            told.Add("inner 1");
            yield return Wait.Seconds(0);
            told.Add("inner 2");
        }

        IEnumerator<Wait> Outer()
        {
            told.Add("outer 1");
            yield return Wait.For(Inner());
            told.Add("outer 2");
            yield return Wait.Seconds(0.5);
            told.Add("outer 3");
        }

        Owner().Run(Outer());
        Assert.Equal(["outer 1", "inner 1"], told);

        ui.Frame(0.1);
        Assert.Equal(["outer 1", "inner 1", "inner 2", "outer 2"], told);

        for (var i = 0; i < 4; i++) ui.Frame(0.1);
        Assert.DoesNotContain("outer 3", told);
        ui.Frame(0.11);
        ui.Frame(0.01);
        Assert.Contains("outer 3", told);
    }

    [Fact]
    public void A_routine_rests_with_its_node_and_goes_with_it()
    {
        IEnumerator<Wait> Count()
        {
            while (true)
            {
                yield return Wait.Frame;
                told.Add("x");
            }
        }

        var owner = Owner();
        owner.Run(Count(), "count");
        ui.Frame(0.01);
        owner.Node.IsOn = false;
        ui.Frame(0.01);
        owner.Node.IsOn = true;
        ui.Frame(0.01);
        Assert.Equal(2, told.Count);

        owner.Node.Destroy();
        ui.Frame(0.01);
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void A_repeated_call_is_replaced_by_name_and_never_comes_in_a_burst()
    {
        var owner = Owner();
        owner.Repeat("tick", 0, 0.01, () => told.Add("old"));
        owner.Repeat("tick", 0, 0.01, () => told.Add("new"));
        Assert.Empty(told);

        ui.Frame(0.1);
        ui.Frame(0.1);
        Assert.Equal(["new", "new"], told);

        owner.Cancel("tick");
        ui.Frame(0.1);
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void A_call_that_asks_for_itself_at_once_comes_once_a_frame()
    {
        var owner = Owner();
        void Call()
        {
            told.Add("x");
            owner.After(0, Call);
        }

        owner.After(0, Call);
        for (var i = 0; i < 3; i++) ui.Frame(0.01);
        Assert.Equal(3, told.Count);
    }

    [Fact]
    public void The_animation_that_begins_last_keeps_the_property()
    {
        var target = new object();
        var first = ui.Stage.Motions.Claim(target, "position");
        var waiting = ui.Stage.Motions.Claim(target, "position");
        var last = ui.Stage.Motions.Claim(target, "position");
        var other = ui.Stage.Motions.Claim(target, "opacity");

        Assert.True(first.Begin());
        Assert.True(last.Begin());
        Assert.True(other.Begin());
        Assert.False(waiting.Begin());
        Assert.False(first.Holds);
        Assert.True(last.Holds);
        Assert.True(other.Holds);
    }
}
