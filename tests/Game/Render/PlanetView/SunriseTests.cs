using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game.Tests;

public sealed class SunriseTests
{
    [Fact]
    public void The_sun_comes_up_over_the_planets_edge_and_leaves_the_sky_dark()
    {
        var folder = Directory.CreateTempSubdirectory("oravine").FullName;
        using (var window = new WindowTest(root =>
        {
            var sky = PlanetView.Open(root, new PlanetArt(root.Stage.Assets, new PlanetTextures(folder), () => SharedMaps.Plain));
            sky.Globe.Populate("A small world of chance", WorldPreset.StartOf("Mars"));
            root.AddChild("Sunrise").Add(new Sunrise(sky, Dawn.OfVictory));
        }, 640, 360))
        {
            // The planet fills the right half; its edge runs through this place.
            Assert.InRange(Light(window, 343, 43), 0, 200);
            for (var tenths = 0; tenths < 65; tenths++) window.Frame(0.1);
            Assert.InRange(Light(window, 343, 43), 250, 255);
            Assert.InRange(Light(window, 100, 300), 0, 40);
        }

        Directory.Delete(folder, recursive: true);
    }

    private static int Light(WindowTest window, int x, int y)
    {
        using var picture = SKBitmap.FromImage(window.Window.Photograph());
        return picture.GetPixel(x, y).Blue;
    }
}
