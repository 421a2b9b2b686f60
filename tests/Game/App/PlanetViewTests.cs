using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game.Tests;

public sealed class PlanetViewTests
{
    [Fact]
    public void The_planet_shows_its_day_beside_the_menu_and_its_night_when_half_a_day_has_passed()
    {
        var folder = Directory.CreateTempSubdirectory("oravine").FullName;
        PlanetView sky = null!;
        using (var window = new WindowTest(root =>
        {
            sky = PlanetView.Open(root, new PlanetArt(root.Stage.Assets, new PlanetTextures(folder), () => SharedMaps.Plain));
            sky.Globe.Populate("A small world of chance", WorldPreset.StartOf("Mars"));
        }))
        {
            sky.MoveTo(GlobePlace.RightHalf, seconds: 0);
            Assert.True(SpinWait.SpinUntil(() => IsShown(window), TimeSpan.FromSeconds(30)));

            var day = Light(window, 700, 360);
            Assert.InRange(day, 60, 255);
            Assert.InRange(Light(window, 300, 360), 0, 40);

            sky.SunAngle += 180;
            window.Hand.Wait(0.1);
            Assert.InRange(Light(window, 700, 360), 10, day / 2);

            sky.MoveTo(GlobePlace.Whole);
            window.Hand.Wait(1.1);
            Assert.InRange(Light(window, 1100, 360), 60, 255);
        }

        Directory.Delete(folder, recursive: true);

        bool IsShown(WindowTest window)
        {
            window.Hand.Wait(0.5);
            return Light(window, 700, 360) > 60;
        }
    }

    private static int Light(WindowTest window, int x, int y)
    {
        using var picture = SKBitmap.FromImage(window.Window.Photograph());
        return picture.GetPixel(x, y).Red;
    }
}
