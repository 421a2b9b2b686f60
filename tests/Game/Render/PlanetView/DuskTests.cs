using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game.Tests;

public sealed class DuskTests
{
    private const double LeastContrast = 4.5;

    [Fact]
    public void The_whitest_ground_turns_to_a_blue_on_which_words_can_be_read()
    {
        using var window = new WindowTest(root =>
        {
            Place<Camera>(-10);
            Place<WhiteGround>(10);
            Place<Dusk>(-5).Everywhere = GlobePlace.Horizon.Dusk;

            T Place<T>(float depth) where T : Component, new()
            {
                var node = root.AddChild(typeof(T).Name);
                node.Pose.Position = new Vector3(0, 0, depth);
                return node.Add<T>();
            }
        }, 640, 360);
        using var picture = SKBitmap.FromImage(window.Window.Photograph());
        var pixel = picture.GetPixel(320, 180);
        var seen = new Tint(pixel.Red / 255f, pixel.Green / 255f, pixel.Blue / 255f);

        Assert.True(seen.B > seen.R + 0.1f, $"{seen}");
        Assert.True((Luminance(LMColors.LMColorBlueGlow) + 0.05) / (Luminance(seen) + 0.05) > LeastContrast, $"{seen}");
    }

    private sealed class WhiteGround : Scenery
    {
        protected override void Draw(View view) =>
            Raylib_cs.Raylib.DrawRectangleV(default, view.Window, Raylib_cs.Color.White);
    }

    private static double Luminance(Tint colour) => 0.2126 * Linear(colour.R) + 0.7152 * Linear(colour.G) + 0.0722 * Linear(colour.B);

    private static double Linear(float part) => Math.Pow((part + 0.055) / 1.055, 2.4);
}
