using System.Numerics;
using Oravine.Engine;

namespace Oravine.EngineTests;

public class LayoutTests
{
    private readonly Headless ui = Headless.Open(root => root.AddChild("Canvas").Add<Canvas>(), 1280, 540);

    [Fact]
    public void The_field_keeps_its_shape_in_a_wide_window()
    {
        Assert.Equal(new Rect(160, 0, 960, 540), ui.Stage.Screen.Field);
        Assert.Equal(new Rect(-120, 0, 960, 405), ui.Stage.Screen.WindowInUnits);
        Assert.Equal(new Vector2(0, 405), ui.Stage.Screen.ToUnits(new Vector2(160, 0)));
    }

    [Fact]
    public void In_a_tall_window_the_field_hangs_at_the_top_and_the_foot_lies_below_it()
    {
        var screen = ui.Stage.Screen;
        screen.Resize(1280, 1024);

        Assert.Equal(new Rect(0, 304, 1280, 720), screen.Field);
        Assert.Equal(new Rect(0, -171, 720, 576), screen.WindowInUnits);
        Assert.Equal(new Vector2(0, 405), screen.ToUnits(Vector2.Zero));
        Assert.Equal(new Vector2(1280, 1024), screen.ToPixels(new Vector2(720, -171)));
    }

    /// <summary>Right half, from a line of 40 down to the foot.</summary>
    [Fact]
    public void What_was_placed_by_lengths_follows_the_field_once_the_window_rests()
    {
        var (screen, canvas) = (ui.Stage.Screen, ui.Stage.Find("Canvas")!);
        var panel = canvas.AddChild("panel").Add<Image>().Frame;
        panel.AnchorAt(new Vector2(0, 1));
        (panel.X, panel.Y) = (canvas.Frame.Width / 2, -40);
        (panel.Width, panel.Height) = (canvas.Frame.Width - panel.X, Length.Min(canvas.Frame.Height - 40, 450));
        Assert.Equal(new Rect(360, 0, 360, 365), panel.OnCanvas);
        panel.Position += new Vector2(0, 10); // on its way to somewhere

        // Nothing moves under a finger, nor while the window is being drawn larger.
        ui.Hand.Press(new Vector2(500, 100));
        screen.Resize(1440, 900);
        ui.Hand.Wait(1);
        Assert.Equal(new Vector2(720, 405), screen.Units);
        ui.Hand.Release(new Vector2(500, 100));
        for (var height = 900; height < 1080; height += 20)
        {
            screen.Resize(1440, height);
            ui.Hand.Wait(0.03);
            Assert.NotEqual(new Vector2(720, 540), screen.Units);
        }

        screen.Resize(1440, 1080);
        ui.Hand.Wait(0.2);
        Assert.Equal(new Rect(360, 60, 360, 450), panel.OnCanvas);

        screen.Resize(1280, 720);
        ui.Hand.Wait(0.2);
        Assert.Equal(new Rect(360, 10, 360, 365), panel.OnCanvas);
    }

    [Fact]
    public void Rectangles_follow_their_parent_at_once()
    {
        var panel = ui.Stage.Find("Canvas")!.AddChild("panel");
        panel.Frame.AnchorAt(new Vector2(0, 1));
        panel.Frame.Position = new Vector2(10, -20);
        panel.Frame.Size = new Vector2(100, 50);
        var filling = panel.AddChild("filling");
        filling.Frame.FillParent();
        Assert.Equal(new Rect(10, 335, 100, 50), filling.Frame.OnCanvas);

        panel.Frame.Size = new Vector2(200, 100);
        panel.Frame.Scale = new Vector2(0.5f);
        Assert.Equal(new Vector2(200, 100), filling.Frame.Size);
        Assert.Equal(new Rect(10, 335, 100, 50), filling.Frame.OnCanvas);
        Assert.True(filling.Frame.Contains(new Vector2(100, 340)));
        Assert.False(filling.Frame.Contains(new Vector2(120, 340)));
    }

    [Fact]
    public void A_stack_skips_what_is_off_and_shares_what_is_left()
    {
        var node = ui.Stage.Find("Canvas")!.AddChild("stack");
        node.Frame.Size = new Vector2(300, 100);
        var stack = node.Add<Stack>();
        stack.IsColumn = false;
        stack.Spacing = 10;
        stack.Padding = (5, 5, 5, 5);
        foreach (var name in new[] { "a", "off", "b" })
        {
            var wish = node.AddChild(name).Add<SizeWish>();
            wish.Width = 50;
            wish.Stretch = name == "b" ? 1 : 0;
        }

        node.FindBelow("off")!.IsOn = false;
        node.Frame.LayoutNow();

        Assert.Equal(new Vector2(65, -5), node.FindBelow("b")!.Frame.Position);
        Assert.Equal(new Vector2(230, 90), node.FindBelow("b")!.Frame.Size);
    }

    [Fact]
    public void Stacks_in_stacks_follow_every_change()
    {
        var outer = ui.Stage.Find("Canvas")!.AddChild("outer");
        outer.Frame.Size = new Vector2(300, 200);
        outer.Add<Stack>();
        var inner = outer.AddChild("inner");
        inner.Add<Stack>().FitsContent = true;
        var text = inner.AddChild("text").Add<Label>();
        text.Text = "A text that takes one line here and some more where there is less room for it.";
        text.Size = 7;
        var below = outer.AddChild("below");
        below.Add<SizeWish>().Height = 20;

        outer.Frame.LayoutNow();
        var high = text.Frame.Size.Y;
        Assert.Equal((300, 1), (text.Frame.Width, text.LineCount));
        Assert.Equal(-high, below.Frame.Position.Y);

        outer.Frame.Size = new Vector2(100, 200);
        for (var i = 0; i < 4; i++) ui.Frame(0.01);
        Assert.Equal(100, text.Frame.Width);
        Assert.True(text.Frame.Height > 2 * high);
        Assert.Equal(-text.Frame.Size.Y, below.Frame.Position.Y);
    }

    [Theory]
    [InlineData(1280, 1, 720)]
    [InlineData(1600, 1, 720)]
    [InlineData(1920, 1, 848)]
    [InlineData(2560, 1, 1104)]
    [InlineData(3840, 1, 1500)]
    [InlineData(3840, 2, 848)]
    public void A_large_screen_shows_more_unless_a_size_was_chosen(int pixels, float systemScale, float units)
    {
        var screen = ui.Stage.Screen;
        screen.SystemScale = systemScale;
        screen.Resize(pixels, pixels * 9 / 16);
        Open();
        Assert.Equal(units, screen.Units.X);

        screen.WantedUnits = 720;
        Open();
        Assert.Equal(720, screen.Units.X);

        void Open()
        {
            ui.Stage.Scenes.Load("Test");
            ui.Frame(0.01);
        }
    }

    [Theory]
    [InlineData(800, 800)]
    [InlineData(500, 600)]
    public void A_kept_canvas_takes_the_width_of_the_next_scene(float wanted, float width)
    {
        var kept = ui.Stage.Kept.AddChild("PopupCanvas").Add<Canvas>();
        ui.Stage.Screen.WantedUnits = wanted;
        ui.Stage.Scenes.Load("Test");
        ui.Frame(0.01);

        Assert.Equal(new Vector2(width, width / Screen.Aspect), kept.Frame.Size);
    }
}
