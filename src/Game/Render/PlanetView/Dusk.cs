using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Darkens the sky, so that what stands in front of it can be read.</summary>
public sealed class Dusk : Scenery
{
    // Of the window's width, like the rest.
    private const float LeftFade = 0.16f;

    private (float, float, float, float) shown;

    /// <summary>From 0 to 1.</summary>
    public float Everywhere { get; set; }
    public float Left { get; set; }

    /// <summary>Where nothing is left of it, in parts of the window's width.</summary>
    public float LeftEnd { get; set; }

    public float Lower { get; set; }

    protected override bool LooksNew(View view) => shown != (Everywhere, Left, LeftEnd, Lower);

    protected override void Draw(View view)
    {
        shown = (Everywhere, Left, LeftEnd, Lower);
        var (width, height) = (view.Window.X, view.Window.Y);
        if (Everywhere > 0) SkyBrush.Shade(0, width, height, Everywhere, Everywhere);
        if (Left > 0)
        {
            var (full, end) = (width * (LeftEnd - LeftFade), width * LeftEnd);
            SkyBrush.Shade(0, full, height, Left, Left);
            SkyBrush.Shade(full, end, height, Left, 0);
        }

        if (Lower <= 0) return;
        // Where the brightest worlds begin, words already need most of it.
        SkyBrush.ShadeDown(height * 0.2f, height * 0.5f, width, 0, Lower);
        SkyBrush.ShadeDown(height * 0.5f, height, width, Lower, Lower);
    }
}
