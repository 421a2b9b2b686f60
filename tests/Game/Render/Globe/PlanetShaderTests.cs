using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game.Tests;

public class PlanetShaderTests
{
    private sealed class Sketch : Scenery
    {
        public Action? Draws { get; set; }
        protected override void Draw(View view) => Draws?.Invoke();
    }

    /// <summary>Everything at once, so that no line of the shader is left out.</summary>
    private static readonly PlanetLevels Levels = new(0.2, 0.8, 1, 0.9, 0.9, 0.2, LavaLevel: 0.05);

    // Each window needs its own.
    private static WorldTextures Stone => WorldTextures.Plain(new GroundColour(105, 98, 92));

    private static SKBitmap Draw(Action<GlobePainter> draws, SharedMaps? shared = null)
    {
        GlobePainter? painter = null;
        using var test = new WindowTest(root =>
        {
            painter = new GlobePainter(shared ?? SharedMaps.Plain, root.Stage.Assets);
            root.AddChild("camera").Add<Camera>();
            root.AddChild("globe").Add<Sketch>().Draws = () => draws(painter);
        }, 640, 360);
        using var image = test.Window.Photograph();
        painter!.Dispose();
        return SKBitmap.FromImage(image);
    }

    [Theory]
    [InlineData(GlobeDetail.Low)]
    [InlineData(GlobeDetail.Middle)]
    [InlineData(GlobeDetail.High)]
    public void A_planet_is_a_smooth_round_disc_without_a_line_at_the_date_line(GlobeDetail detail)
    {
        var look = new GlobeLook(Levels with { CloudLevel = 0 }) { Turn = GlobeLook.Facing(180, 0), Sun = Vector3.UnitZ };
        using var seen = Draw(painter => painter.Draw(look, Stone, new(320, 180), 100, detail));

        for (var angle = 0; angle < 360; angle += 15)
        {
            var (sine, cosine) = Math.SinCos(angle * Math.PI / 180);
            Assert.True(Light(320 + 98 * cosine, 180 + 98 * sine) > 20, $"dark inside at {angle}°");
            Assert.True(Light(320 + 102 * cosine, 180 + 102 * sine) < 5, $"bright outside at {angle}°");
        }

        for (var x = 300; x < 340; x++) Assert.InRange(Light(x, 180) - Light(x + 1, 180), -2, 2);

        int Light(double x, double y) => seen.GetPixel((int)x, (int)y).Green;
    }

    [Fact]
    public void By_night_a_planet_without_air_still_shows_its_ground_and_a_thin_bright_edge()
    {
        var look = new GlobeLook(WorldPreset.StartOf("Moon")) { Sun = -Vector3.UnitZ };
        using var seen = Draw(painter => painter.Draw(look, Stone, new(320, 180), 100, GlobeDetail.High));

        var ground = seen.GetPixel(320, 180).Blue;
        Assert.InRange(ground, 12, 80);
        foreach (var (x, y) in new[] { (222, 180), (320, 82), (417, 180) })
            Assert.InRange(seen.GetPixel(x, y).Blue, ground * 1.3, 255);
        Assert.Equal(0, seen.GetPixel(210, 180).Blue);
    }

    [Fact]
    public void The_sun_never_sets_on_a_flat_planet_and_it_can_be_turned_aside()
    {
        var look = new GlobeLook(Levels with { CloudLevel = 0 }) { Sun = -Vector3.UnitZ };
        using var round = Draw(painter => painter.Draw(look, Stone, new(320, 180), 100, GlobeDetail.High));
        using var flat = Draw(painter => painter.Draw(look with { PlateTurn = 60 }, Stone, new(320, 180), 100, GlobeDetail.High));

        Assert.InRange(round.GetPixel(320, 180).Green, 0, 30);
        foreach (var (x, y) in new[] { (320, 180), (360, 180), (285, 180), (320, 90), (320, 270) })
            Assert.InRange(flat.GetPixel(x, y).Green, 50, 255);
        Assert.InRange(flat.GetPixel(400, 180).Green, 0, 5);
    }

    [Theory]
    [InlineData(105, 98, 92)]
    [InlineData(220, 221, 222)] // ice, brighter than any desert on other worlds
    public void Life_turns_every_kind_of_ground_green(byte red, byte green, byte blue)
    {
        var wet = SharedMaps.Plain with { Weather = new Texture(1, 1, [0, 0, 180, 255]) };
        var lowland = new WorldTextures(new PlanetMaps(1, 1, [red, green, blue, 0], [128, 128, 40, 0]));
        var look = new GlobeLook(new(0, BioLevel: 1, BioSpread: 1, IceLevel: 1, CloudLevel: 0, CloudColorLevel: 0)) { Sun = Vector3.UnitZ };
        using var seen = Draw(painter => painter.Draw(look, lowland, new(320, 180), 100, GlobeDetail.High), wet);

        var land = seen.GetPixel(320, 180);
        Assert.True(land.Green > 1.15 * land.Red && land.Green > 1.3 * land.Blue, $"not green but {land}");
    }

    [Theory]
    [InlineData(0, 200, 255)]
    [InlineData(0.87f, 0, 120)] // its highlands are plains, however far above the sea
    public void Snow_lies_where_mountains_are(float mountainFoot, int fromBlue, int toBlue)
    {
        var temperate = SharedMaps.Plain with { Weather = new Texture(1, 1, [0, 0, 60, 100]) };
        var high = new WorldTextures(new PlanetMaps(1, 1, [105, 98, 92, 0], [128, 128, 250, 0]) { MountainFoot = mountainFoot });
        var look = new GlobeLook(new(0.4, BioLevel: 1, BioSpread: 1, IceLevel: 0.87, CloudLevel: 1, CloudColorLevel: 0.2)) { Sun = Vector3.UnitZ };
        using var seen = Draw(painter => painter.Draw(look, high, new(320, 180), 100, GlobeDetail.High), temperate);

        Assert.InRange(seen.GetPixel(320, 180).Blue, fromBlue, toBlue);
    }

    [Fact]
    public void A_worlds_own_clouds_lift_as_its_air_thins()
    {
        var hazy = new WorldTextures(TwoHalves() with { Own = new OwnMaps(Clouds: [255, 255, 0, 0, 255, 255, 0, 0], Glow: null) });
        using var seen = Draw(painter =>
        {
            painter.Draw(Under(clouds: 2), hazy, new(160, 180), 100, GlobeDetail.High);
            painter.Draw(Under(clouds: 1), hazy, new(480, 180), 100, GlobeDetail.High);
        });

        Assert.InRange(seen.GetPixel(160, 180).Blue, 200, 255);
        Assert.InRange(seen.GetPixel(480, 180).Blue, 0, 150); // the ground's own

        GlobeLook Under(double clouds) => new(Levels with { LavaLevel = 0, CloudLevel = clouds }) { Sun = Vector3.UnitZ };
    }

    [Theory]
    [InlineData(0, 255)]
    [InlineData(255, 0)]
    public void A_hurricane_lives_over_the_sea_only(byte height, int cloudsInItsMiddle)
    {
        var cloudy = SharedMaps.Plain with { Weather = new Texture(1, 1, [255, 0, 0, 255]) };
        var world = new WorldTextures(new PlanetMaps(1, 1, [60, 50, 40, 0], [128, 128, height, 0]));
        var look = new GlobeLook(new(0.5, BioLevel: 0, BioSpread: 1, IceLevel: 1, CloudLevel: 1, CloudColorLevel: 0.2))
        {
            Turn = GlobeLook.Facing(-52 - 90, 21), CloudDrift = 0.25f, Sun = Vector3.UnitZ,
        };
        using var seen = Draw(painter => painter.Draw(look, world, new(320, 180), 100, GlobeDetail.High), cloudy);

        Assert.InRange(seen.GetPixel(320, 180).Red, cloudsInItsMiddle - 90, cloudsInItsMiddle + 90);
        Assert.InRange(seen.GetPixel(320, 130).Red, 165, 255); // other clouds don't mind
    }

    [Fact]
    public void The_flat_map_is_drawn_by_the_same_shader()
    {
        var world = new WorldTextures(TwoHalves());
        using var test = new WindowTest(root =>
        {
            root.AddChild("Canvas").Add<Canvas>();
            var map = root.FindBelow("Canvas")!.AddChild("map").Add<PlanetMap>();
            map.Frame.FillParent();
            (map.World, map.Shared, map.Levels) = (() => world, () => SharedMaps.Plain, Levels with { WaterLevel = 0.5, LavaLevel = 0 });
        }, 720, 405);
        using var photo = test.Window.Photograph();
        using var seen = SKBitmap.FromImage(photo);

        var (sea, land) = (seen.GetPixel(180, 200), seen.GetPixel(540, 200));
        Assert.True(sea.Blue > 2 * sea.Red, $"the western half is sea, not {sea}");
        Assert.True(land.Red > land.Blue, $"the eastern half is land, not {land}");
    }

    /// <summary>Low ground in the west, high ground in the east.</summary>
    private static PlanetMaps TwoHalves() => new(2, 1,
        [160, 110, 80, 0, 160, 110, 80, 0], [128, 128, 0, 0, 128, 128, 255, 0]);
}
