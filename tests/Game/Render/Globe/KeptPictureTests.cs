using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game.Tests;

public class KeptPictureTests
{
    private const int Columns = 64, Rows = 32;

    private bool isAsked;

    private sealed class Sketch : Scenery
    {
        public Action<View>? Draws { get; set; }
        protected override void Draw(View view) => Draws?.Invoke(view);
    }

    [Theory]
    [InlineData(null, 1, 2)]
    [InlineData(null, 1.1f, 2)]
    [InlineData(25f, 1, 10)]
    [InlineData(34f, 1, 2, 400)]
    [InlineData(0f, 1, 2, 900, 800)]
    public void Turned_on_and_nearer_it_shows_what_the_planet_itself_would_show(
        float? plateTurn, float nearer, float turned, float radius = 150, float aside = 0)
    {
        var start = new GlobeSpot(new(320 + aside, 180), radius, GlobeDetail.High);
        var spot = new GlobeSpot(start.Centre + new Vector2(60 * (nearer - 1), 0), radius * nearer, start.Detail);
        var before = new GlobeLook(WorldPreset.StartOf("Moon")) { Sun = GlobeLook.SunFrom(-20, 10), PlateTurn = plateTurn };
        var now = before with { Turn = GlobeLook.Facing(turned, turned / 2) };

        using var direct = Seen((_, painter, world) => painter.Draw(now, world, spot.Centre, spot.Radius, spot.Detail));
        using var kept = Seen((view, painter, world) =>
        {
            using var picture = new KeptPicture();
            picture.Begin(view, before, start, start, sharpness: 1, margin: 40);
            for (var strip = 0; strip < 4; strip++) picture.Draw(painter, world, strip / 4f, (strip + 1) / 4f);
            painter.Kept.Draw(now, picture.Globe, picture.Globe, 0.5f, spot.Centre, spot.Radius, opacity: 1);
        });
        using var old = Seen((_, painter, world) => painter.Draw(before, world, start.Centre, start.Radius, start.Detail));

        Assert.InRange(Difference(direct, kept), 0, 1);
        Assert.InRange(Difference(direct, old), 5, 255);
    }

    [Fact]
    public void It_holds_what_comes_into_view_on_the_way_ahead_and_no_more()
    {
        var look = new GlobeLook(WorldPreset.StartOf("Moon"));
        var start = new GlobeSpot(new(320, 500), 400, GlobeDetail.High);
        var ahead = start with { Centre = new(260, 460) };
        Seen((view, _, _) =>
        {
            using var picture = new KeptPicture();
            Assert.False(picture.Holds(view, look, start));
            picture.Begin(view, look, start, ahead, sharpness: 1, margin: 4);
            Assert.True(picture.Holds(view, look, start));
            Assert.True(picture.Holds(view, look, ahead));
            Assert.True(picture.Holds(view, look, start with { Radius = 500, Centre = new(320, 600) }));
            Assert.False(picture.Holds(view, look, start with { Centre = new(200, 500) }));
            Assert.False(picture.Holds(view, look with { Turn = GlobeLook.Facing(5, 0) }, ahead));
            isAsked = true;
        }).Dispose();
        Assert.True(isAsked);
    }

    /// <summary>The mean over all that the planet covers.</summary>
    private static double Difference(SKBitmap one, SKBitmap other)
    {
        var (sum, count) = (0, 0);
        for (var y = 0; y < 360; y++)
        for (var x = 0; x < 640; x++, count++) sum += Math.Abs(one.GetPixel(x, y).Green - other.GetPixel(x, y).Green);
        return (double)sum / count;
    }

    private static SKBitmap Seen(Action<View, GlobePainter, WorldTextures> draws)
    {
        GlobePainter? painter = null;
        using var test = new WindowTest(root =>
        {
            painter = new GlobePainter(SharedMaps.Plain, root.Stage.Assets);
            var world = new WorldTextures(Stripes());
            root.AddChild("camera").Add<Camera>();
            root.AddChild("globe").Add<Sketch>().Draws = view => draws(view, painter, world);
        }, 640, 360);
        using var image = test.Window.Photograph();
        painter!.Dispose();
        return SKBitmap.FromImage(image);
    }

    /// <summary>Dark and bright ground from pole to pole, with which every turn is seen.</summary>
    private static PlanetMaps Stripes()
    {
        var (colour, slopes) = (new byte[Columns * Rows * 4], new byte[Columns * Rows * 4]);
        for (var i = 0; i < colour.Length; i += 4)
        {
            colour.AsSpan(i, 3).Fill((byte)(i / 4 % 4 < 2 ? 60 : 200));
            slopes.AsSpan(i, 3).Fill(128);
        }

        return new PlanetMaps(Columns, Rows, colour, slopes);
    }
}
