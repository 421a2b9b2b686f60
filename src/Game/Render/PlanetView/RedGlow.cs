using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Red light that falls in from the upper left, where alien machines have been found. It only adds light.</summary>
public sealed class RedGlow : Scenery
{
    private const int Width = 640, Height = 360;

    // Of the window: where the last of it is lost.
    private const float Reach = 0.8f;

    private static readonly Vector3 Corner = new(0.27f, 0.08f, 0.05f);

    private Texture? glow, shown;
    private bool isPainted;

    public static bool IsOver(string world) => WorldBundles.IsPlanetInBundle(world, LMWorldBundle.Trappist);

    protected override bool LooksNew(View view) => !isPainted || shown != glow;

    protected override void Draw(View view)
    {
        if (!isPainted) Paint();
        shown = glow;
        if (glow is not null) SkyBrush.Picture(glow, view.Window * Reach / 2, view.Window * Reach);
    }

    protected override void OnDestroyed() => glow?.Dispose();

    private void Paint()
    {
        isPainted = true;
        this.InBackground(Painted, painted => (glow = painted).IsOnlyDrawn = true);
    }

    /// <summary>The grain hides the steps between so few shades.</summary>
    private static Texture Painted()
    {
        // If it went round, its dark edges would take up red from the opposite ones.
        var picture = new Texture(Width, Height, new byte[Width * Height * 4], repeats: false);
        var chance = new Random(9);
        for (var y = 0; y < Height; y++)
        for (var x = 0; x < Width; x++)
        {
            var away = new Vector2((x + 0.5f) / Width, 1 - (y + 0.5f) / Height).Length(); // rows count from below
            var light = MathF.Pow(Math.Max(0, 1 - away), 1.5f);
            var shade = light * Corner + new Vector3((chance.NextSingle() - 0.5f) / 255 * Math.Min(1, light * 20));
            picture.Set(x, y, Math.Max(0, shade.X), Math.Max(0, shade.Y), Math.Max(0, shade.Z));
            picture.Pixels[(y * Width + x) * 4 + 3] = 0;
        }

        return picture;
    }
}
