using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The night sky over the whole window, painted to its size by a worker.</summary>
public sealed class Starfield : Scenery
{
    private Texture? sky;
    private Texture? shown;
    private Vector2 paintedFor;

    protected override bool LooksNew(View view) => shown != sky || paintedFor != view.Window;

    protected override void Draw(View view)
    {
        if (paintedFor != view.Window) Paint(paintedFor = view.Window);
        shown = sky;
        if (sky is not null) SkyBrush.Picture(sky, view.Window / 2, view.Window);
    }

    protected override void OnDestroyed() => sky?.Dispose();

    private void Paint(Vector2 window) =>
        this.InBackground(() => NightSky.Paint((int)window.X, (int)window.Y), painted =>
        {
            if (window != paintedFor) return;
            sky?.Dispose();
            sky = painted;
            sky.IsOnlyDrawn = true;
        });
}
