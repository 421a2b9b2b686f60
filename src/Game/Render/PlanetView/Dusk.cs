using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Darkens the sky, so that what stands in front of it can be read.</summary>
public sealed class Dusk : Scenery
{
    private (float, float, float) shown;

    /// <summary>From 0 to 1.</summary>
    public float Everywhere { get; set; }
    public float Left { get; set; }
    public float Lower { get; set; }

    protected override bool LooksNew(View view) => shown != (Everywhere, Left, Lower);

    protected override void Draw(View view)
    {
        shown = (Everywhere, Left, Lower);
        var (width, height) = (view.Window.X, view.Window.Y);
        if (Everywhere > 0) SkyBrush.Shade(0, width, height, Everywhere, Everywhere);
        if (Left > 0)
        {
            SkyBrush.Shade(0, width * 0.4f, height, Left, Left);
            SkyBrush.Shade(width * 0.4f, width * 0.56f, height, Left, 0);
        }

        if (Lower <= 0) return;
        // Where the brightest worlds begin, words already need most of it.
        SkyBrush.ShadeDown(height * 0.2f, height * 0.5f, width, 0, Lower);
        SkyBrush.ShadeDown(height * 0.5f, height, width, Lower, Lower);
    }
}
