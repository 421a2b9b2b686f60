using System.Numerics;
using Oravine.Engine;

namespace Oravine.EngineTests;

public class LayoutTests
{
    private readonly Headless ui = Headless.Open(root => root.AddChild("Canvas").Add<Canvas>(), 2560, 1080);

    [Fact]
    public void The_field_keeps_its_shape_in_a_wide_window()
    {
        Assert.Equal(new Rect(320, 0, 1920, 1080), ui.Stage.Screen.Field);
        Assert.Equal(new Rect(-120, 0, 960, 405), ui.Stage.Screen.WindowInUnits);
        Assert.Equal(new Vector2(0, 405), ui.Stage.Screen.ToUnits(new Vector2(320, 0)));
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
}
