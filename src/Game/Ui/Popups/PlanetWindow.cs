using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Turns a sign's hexagon into a window on the planet in play, which rises in its lower right corner.</summary>
internal sealed class PlanetWindow : Component
{
    private const float Radius = 0.7f;

    /// <summary>Of 255: white lines must be seen on clouds.</summary>
    private const byte Light = 190;

    private static readonly Vector2 Centre = new(0.9f, 0.98f); // from the upper left corner
    private static readonly Drawing Mask = Shapes.Hexagon(new Glass("Mask", Tint.White, Tint.White, Tint.White, Tint.White));

    private static int windows;

    private bool isPainted;

    protected override void OnStep()
    {
        if (isPainted || !GameWindow.IsHere || Stage.First<PlanetView>()?.Globe is not { World: { } world } globe) return;
        if (globe.Art.Painter is not { } painter || !globe.Art.MayPaintPicture(Stage.Time)) return;

        isPainted = true;
        var side = Math.Max(1, (int)MathF.Round(Frame.OnCanvas.Width * Stage.Screen.PixelsPerUnit));
        var look = new GlobeLook(globe.Levels)
        {
            Turn = GlobeLook.Facing(globe.Longitude, 0),
            Sun = GlobeLook.SunFrom(-40, 40),
            PlateTurn = globe.FlatPlanetEnabled ? 0f : null,
        };
        var view = OffScreen.Paint(side, side, () => painter.Draw(look, world, Centre * side, Radius * side, globe.Art.Detail));

        var image = Node.Get<Image>()!;
        image.Drawing = Through(image.Drawing!, view.Pixels, side);
    }

    private static Drawing Through(Drawing frame, byte[] view, int side) => new($"Window {++windows}", (canvas, size) =>
    {
        using var dim = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(new SKColor(Light, Light, Light), SKColors.Black) };
        canvas.SaveLayer();
        using var planet = SKImage.FromPixelCopy(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul), view);
        canvas.Save();
        canvas.Scale(1, -1, 0, size.Y / 2); // it begins with its lowest row
        canvas.DrawImage(planet, new SKRect(0, 0, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), dim);
        canvas.Restore();

        using var inside = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(inside);
        Mask.Draw(canvas, size);
        canvas.Restore();
        canvas.Restore();
        frame.Draw(canvas, size);
    });
}
