using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game.Tests;

/// <summary>What flies through the sky, in the real window.</summary>
public sealed class DrawnSkyTests
{
    private const int Width = 640, Height = 360;

    /// <summary>Its middle covers the stars, its sunny side is brighter than the other, and nothing is left of it when it is gone.</summary>
    [Fact]
    public void A_ship_stands_in_the_light_of_the_sun()
    {
        var course = new Course(10, new(-0.01f, 0, 0), new(0.01f, 0, 0));
        using var window = Open((root, sky) =>
        {
            SpinWait.SpinUntil(() => sky.Ships.Of("Traffic_Tanker").IsCompleted);
            return root.AddChild("Ship").Add(new ShipFlight(sky, "Traffic_Tanker", course) { Length = 0.8f });
        });

        window.Frame(0.1);
        var (above, below) = (Light(window, Width / 2, Height / 2 - 14), Light(window, Width / 2, Height / 2 + 14));
        Assert.True(above > below + 30, $"{above} above, {below} below");
        for (var seconds = 0; seconds < 110; seconds++) window.Frame(0.1);
        Assert.InRange(Light(window, Width / 2, Height / 2), 0, 40);
    }

    [Fact]
    public void A_comet_crosses_the_sky()
    {
        using var window = Open((root, sky) =>
        {
            sky.ShowsStars = false; // they come from a worker, too, and are as bright
            return root.AddChild("Comet").Add(new Comet(sky));
        });
        var dark = Brightest(window);
        for (var tenths = 0; tenths < 70; tenths++) window.Frame(0.1);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            window.Frame(0); // a worker paints its tail
            return Brightest(window) > dark + 60;
        }, TimeSpan.FromSeconds(30)));
    }

    private WindowTest Open(Func<Node, PlanetView, Component> add) => new(root =>
    {
        var sky = PlanetView.Open(root, new PlanetArt(root.Stage.Assets, new PlanetTextures(""), () => SharedMaps.Plain));
        sky.SunAngle = -40;
        root.Add<Canvas>();
        add(root, sky);
    }, Width, Height);

    /// <summary>Of the upper left part, where no planet stands.</summary>
    private static int Brightest(WindowTest window)
    {
        using var picture = SKBitmap.FromImage(window.Window.Photograph());
        return Enumerable.Range(0, Width / 2 * Height / 2).Max(i => picture.GetPixel(i % (Width / 2), i / (Width / 2)).Green);
    }

    private static int Light(WindowTest window, int x, int y)
    {
        using var picture = SKBitmap.FromImage(window.Window.Photograph());
        return picture.GetPixel(x, y).Green;
    }
}
