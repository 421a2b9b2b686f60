using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Darkens the sky, so that what stands in front of it can be read.</summary>
public sealed class Dusk : Scenery
{
    /// <summary>From 0 to 1.</summary>
    public float Everywhere { get; set; }
    public float Left { get; set; }

    protected override void Draw(View view)
    {
        var (width, height) = (view.Window.X, view.Window.Y);
        if (Everywhere > 0) SkyBrush.Shade(0, width, height, Everywhere, Everywhere);
        if (Left <= 0) return;
        SkyBrush.Shade(0, width * 0.4f, height, Left, Left);
        SkyBrush.Shade(width * 0.4f, width * 0.56f, height, Left, 0);
    }
}
