using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class PlacementTests : IDisposable
{
    private readonly GameOnMars mars = new();

    public void Dispose() => mars.Dispose();

    [Fact]
    public void A_tap_on_the_map_a_name_and_the_city_stands()
    {
        Open(isCity: true);
        Name(0.7, 0.4, " Nova ");
        var build = mars.On("yesButton", 0.5, 0.5);
        mars.Hand.Tap(build);
        mars.Hand.Tap(build);
        mars.Hand.Wait(0.3);

        var city = Assert.Single(mars.Game.Cities);
        Assert.Equal(("Nova", 0.7, 0.4), (city.Name, Math.Round(city.X, 2), Math.Round(city.Y, 2)));
        Assert.Equal("ExamineCityViewController", mars.Scene);
    }

    [Fact]
    public void An_outpost_is_paid_when_it_is_founded_and_not_before()
    {
        Open(isCity: false);
        Name(0.7, 0.4, "Post");
        mars.Hand.Tap("Cancel");
        mars.Hand.Wait(0.3);
        Assert.Equal(50_000, mars.Wallet);

        Name(0.7, 0.4, "Post");
        mars.Wallet = 999;
        mars.Answer("Build");
        Assert.True(mars.Hand.Shows("Not Enough Credits"));
        Assert.Empty(mars.Game.Outposts);

        mars.Answer("Ok");
        Name(0.7, 0.4, "Post");
        mars.Wallet = 1000;
        mars.Answer("Build");
        Assert.Equal((1, 0), (mars.Game.Outposts.Count, mars.Wallet));
    }

    [Fact]
    public void Heights_are_told_in_kilometres()
    {
        Open(isCity: true);
        mars.Hand.Tap("Elevation");

        Assert.Superset(new HashSet<string> { "0 km", "30 km" }, mars.Hand.Texts().ToHashSet());
    }

    [Fact]
    public void Names_are_read_whole_in_one_line_also_at_the_edge_of_the_map()
    {
        foreach (var (name, x, y) in new[] { ("West", 0.001, 0.5), ("Far Harbour below the Old Canyon", 0.999, 0.5), ("South", 0.5, 0.999) })
            mars.Game.Cities.Add(new LMCity(mars.Game, name, x, y));
        Open(isCity: true);

        var map = mars.Stage.First<ScrollRectExtend>()!.Frame.OnCanvas.Inset(-0.1f);
        var names = mars.Stage.First<ScrollRectExtend>()!.Markers.AllBelow<Label>().Select(label => label.Frame.OnCanvas).ToArray();
        Assert.Equal(3, names.Length);
        Assert.All(mars.Stage.First<ScrollRectExtend>()!.Markers.AllBelow<Label>(), label => Assert.Equal(1, label.LineCount));
        Assert.All(names, name => Assert.True(name.X >= map.X && name.Right <= map.Right && name.Y >= map.Y));
    }

    [Fact]
    public void A_name_leaves_the_next_city_in_sight()
    {
        mars.Game.Cities.AddRange([new LMCity(mars.Game, "North", 0.5, 0.5), new LMCity(mars.Game, "South", 0.49, 0.62)]);
        Open(isCity: true);

        var markers = mars.Stage.First<ScrollRectExtend>()!.Markers;
        var icons = markers.AllBelow<Image>().Where(image => image.PictureName == mars.Game.FactionIcon()).ToArray();
        Assert.Equal(2, icons.Length);
        Assert.All(markers.AllBelow<Label>(), name =>
            Assert.DoesNotContain(icons, icon => icon.Frame.OnCanvas.Overlaps(name.Frame.OnCanvas.Inset(1))));
    }

    [Theory]
    [InlineData(0.1, 0.5, "underwater")]
    [InlineData(0.52, 0.5, "too close together")]
    public void A_refused_place_tells_why(double x, double y, string reason)
    {
        mars.Game.Cities.Add(new LMCity(mars.Game, "Dawn", 0.5, 0.5));
        Open(isCity: true);

        Tap(x, y);

        Assert.True(mars.Hand.Shows(reason));
        Assert.False(mars.Hand.Shows("City Name"));
    }

    [Theory]
    [InlineData("   ", "Name Required")]
    [InlineData("Dawn ", "Name Already Taken")]
    public void A_refused_name_founds_nothing(string name, string refusal)
    {
        mars.Game.Cities.Add(new LMCity(mars.Game, "Dawn", 0.5, 0.5));
        Open(isCity: true);

        Name(0.9, 0.5, name);
        mars.Hand.Tap("Build");
        mars.Hand.Wait(0.2);

        Assert.True(mars.Hand.Shows(refusal));
        Assert.Single(mars.Game.Cities);
        Assert.Equal(50_000, mars.Wallet);
    }

    [Fact]
    public void The_map_can_be_brought_nearer_and_moved_without_founding_anything()
    {
        Open(isCity: true);
        var held = mars.On("ScrollView", 0.6, 0.5);

        mars.Hand.Wheel(held, 5);
        mars.Hand.Drag(held, held - new Vector2(40, 0));
        mars.Hand.Wait(2);
        Assert.False(mars.Hand.Shows("City Name"));

        var place = mars.On("Map", 0.6, 0.5);
        Assert.True(place.X < held.X - 30);
        mars.Hand.Tap(place);
        mars.Hand.Wait(1);
        mars.Answer("Build");
        Assert.Equal((0.6, 0.5), (Math.Round(mars.Game.Cities[0].X, 2), Math.Round(mars.Game.Cities[0].Y, 2)));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(3840, 2160)]
    public void What_lies_under_the_pointer_comes_nearer_however_the_window_has_changed(int width, int height)
    {
        Open(isCity: true);
        mars.Stage.Screen.Resize(width, height);
        mars.Hand.Wait(0.5);
        var held = mars.On("ScrollView", 0.7, 0.4);

        mars.Hand.Wheel(held, 5);
        Assert.InRange(Vector2.Distance(held, mars.On("Map", 0.7, 0.4)), 0, 1);
    }

    [Fact]
    public void The_map_stops_at_the_edge_of_its_frame_and_slides_along_it()
    {
        Open(isCity: true);
        var (frame, map) = (mars.Stage.First<ScrollRectExtend>()!.Frame, mars.Stage.First<ScrollRectExtend>()!.Map.Frame);
        var middle = frame.OnCanvas.Centre;
        mars.Hand.Wheel(middle, 5);

        mars.Hand.Press(middle);
        mars.Stage.Input.ReportMove(mars.Stage.Screen.ToPixels(middle + new Vector2(30, -300)));
        mars.Hand.Wait(0.1);
        Assert.Equal(frame.OnCanvas.Top, map.OnCanvas.Top, 1);
        var left = map.OnCanvas.X;
        mars.Stage.Input.ReportMove(mars.Stage.Screen.ToPixels(middle + new Vector2(50, -400)));
        mars.Hand.Wait(0.1);

        Assert.Equal((frame.OnCanvas.Top, left + 20), (MathF.Round(map.OnCanvas.Top, 1), MathF.Round(map.OnCanvas.X, 1)));
    }

    [Fact]
    public void There_is_always_a_way_back()
    {
        mars.Game.TutorialStep = TutorialStep.Infinity;
        Open(isCity: true);
        mars.Hand.Strike(Key.Escape);
        mars.Hand.Wait(0.1);
        Assert.Equal("GameViewController", mars.Scene);

        mars.Game.TutorialStep = TutorialStep.BuildFirstMine;
        Open(isCity: false);
        mars.Hand.Tap("X");
        mars.Hand.Wait(0.1);
        Assert.Equal("GameViewController", mars.Scene);
    }

    private void Open(bool isCity) => mars.Open(() => new NewCityPlacementViewController(isCity));

    private void Tap(double x, double y)
    {
        mars.Hand.Tap(mars.On("Map", x, y));
        mars.Hand.Wait(1);
    }

    private void Name(double x, double y, string name)
    {
        Tap(x, y);
        mars.Stage.First<InputField>()!.Focus();
        mars.Hand.Type(name);
    }
}
