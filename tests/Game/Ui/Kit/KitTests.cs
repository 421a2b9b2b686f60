using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class KitTests : IDisposable, LMSegmentedControlDelegate
{
    private readonly Headless ui;
    private readonly List<int> told = [];
    private Node canvas = null!;

    public KitTests()
    {
        GalleryPage.Speak("English");
        ui = Headless.Open(new GalleryPage("Empty", node => canvas = node).Open);
    }

    public void Dispose() => ui.Dispose();

    void LMSegmentedControlDelegate.SegmentedControlIndexChanged(LMSegmentedControl segmentedControl, int index) => told.Add(index);

    [Theory]
    [InlineData(20)]
    [InlineData(-20)]
    public void Frames_count_down_whatever_the_sign_and_read_back_as_they_are_written(float y)
    {
        var view = canvas.AddChild("View");
        view.Frame.Scale = new Vector2(2);
        UIKit.SetToRect(10, y, 100, 50, view);

        Assert.Equal((-20, -70, 10, 110), (view.Top(), view.Bottom(), view.Left(), view.Right()));
        Assert.Equal(new Vector2(60, -45), view.Center());
        view.SetCenter(view.Center());
        view.SetBottom(view.Bottom());
        view.SetRight(view.Right());
        Assert.Equal(new Rect(10, -20, 100, 50), view.Frame());
    }

    [Fact]
    public void A_move_reaches_its_target_and_the_later_one_wins()
    {
        var label = UIKit.AddLabel(0, -100, 50, 50, canvas);
        var view = label.Node;
        label.Run(UIKit.AnimateToPosition(0, 300, 1, view));
        ui.Hand.Wait(0.5);
        Assert.InRange(view.Frame.Position.Y, -205, -195);

        label.Run(UIKit.AnimateToPosition(0, 50, 0.2f, view));
        ui.Hand.Wait(1);
        Assert.Equal(-50, view.Top());

        label.Run(UIKit.AnimateInFromRight(0.3f, view, false, 0));
        Assert.Equal(720, view.Left());
        ui.Hand.Wait(0.4);
        Assert.Equal(0, view.Left());
    }

    [Fact]
    public void What_was_interrupted_on_its_way_down_still_follows_the_window_across()
    {
        var label = UIKit.AddLabel(canvas.Width() / 2, 0, 50, 50, canvas);
        label.Run(UIKit.AnimateTop(300, 1, label.Node));
        ui.Hand.Wait(0.5);
        label.Run(UIKit.AnimateTop(50, 0.2f, label.Node));
        ui.Hand.Wait(1);

        ui.Stage.Screen.Resize(3840, 2160);
        ui.Hand.Wait(0.5);
        Assert.Equal(new Vector2(750, -50), label.Frame.Position);
    }

    [Fact]
    public void What_fades_out_takes_no_touches_and_its_end_is_told_once()
    {
        var ends = 0;
        var button = UIKit.AddLMButton(10, 10, 100, 30, canvas);
        button.Clicked += () => told.Add(0);
        canvas.Get<Canvas>()!.Run(UIKit.FadeOut(button.Node, 0.2f, 0.2f, shouldDestroy: true, () => ends++));

        ui.Hand.Tap(button.Node);
        Assert.Empty(told);
        Assert.True(button.IsAlive);

        ui.Hand.Wait(0.5);
        Assert.Equal((false, 1), (button.IsAlive, ends));
    }

    [Fact]
    public void Only_the_hexagon_itself_can_be_touched()
    {
        var hexagon = UIKit.AddHexButton(100, -100, canvas);
        hexagon.Clicked += () => told.Add(0);
        var area = hexagon.Frame.OnCanvas;

        ui.Hand.Tap(new Vector2(area.X + 3, area.Top - 3));
        Assert.Empty(told);

        ui.Hand.Tap(area.Centre);
        Assert.Equal([0], told);
    }

    [Fact]
    public void One_segment_is_on_and_only_the_player_is_reported()
    {
        var segments = UIKit.AddSegmentControl(10, 10, 300, 40, canvas);
        foreach (var title in new[] { "One", "Two", "Three" }) segments.AddButton(title, "");
        segments.ControlDelegate = this;
        segments.SetIndex(0);
        Assert.Empty(told);

        ui.Hand.Tap("Two");
        ui.Hand.Tap("Two");

        Assert.Equal([1, 1], told);
        Assert.Equal([false, true, false], segments.Buttons.Select(button => button.IsToggled));
        Assert.Equal([0, 100, 200], segments.Buttons.Select(button => button.Node.Left()));
    }

    [Theory]
    [InlineData("Korean", "Montserrat-Thin", "Montserrat-Light")]
    [InlineData("German", "Montserrat-Thin", "Montserrat-Thin")]
    [InlineData("Japanese", "Montserrat-Regular", "Montserrat-Regular")]
    public void Ideographs_have_no_thin_weight(string language, string asked, string given)
    {
        GalleryPage.Speak(language);
        var label = UIKit.AddLabel(0, 0, 10, 10, canvas);
        UIKit.SetLabelFont(label, asked);
        Assert.Equal(given, label.Font);
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("mailto:someone@example.org", false)]
    [InlineData("example.org", false)]
    public void Links_lead_to_web_pages_only(string address, bool isPage) => Assert.Equal(isPage, OpenHyperlinks.IsPage(address));

    [Fact]
    public void A_side_panel_leaves_when_another_one_takes_its_side()
    {
        var first = SidePanel.Open(canvas, PanelSide.Right);
        first.AddButton("Old", () => told.Add(1));
        ui.Hand.Wait(0.4);
        var second = SidePanel.Open(canvas, PanelSide.Right);
        ui.Hand.Tap("Old");
        ui.Hand.Wait(0.5);

        Assert.Empty(told);
        Assert.Equal((false, true), (first.IsAlive, second.IsAlive));
        Assert.Equal(360, second.Node.Left());
    }
}
