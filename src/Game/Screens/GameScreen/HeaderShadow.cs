using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>Darkens the sky behind the header, from edge to edge of the window, and fades out below. It comes and goes with the header.</summary>
internal sealed class HeaderShadow : Scenery
{
    private const float Height = 85, BeforePlanets = -6;
    private const float Darkness = 215;

    /// <summary>So many straight ones make a slope without an edge.</summary>
    private const int Steps = 8;

    private float shown;

    private float Opacity => Node.Get<Group>()?.Opacity ?? 1;

    protected override void OnCreated() => Node.Pose.Position = new Vector3(0, 0, BeforePlanets);

    protected override bool LooksNew(View view) => shown != Opacity;

    protected override void Draw(View view)
    {
        shown = Opacity;
        var (width, top) = ((int)view.Window.X, view.Window.Y - view.Pixels.Top);
        var step = Height * Stage.Screen.PixelsPerUnit / Steps;
        Raylib.DrawRectangle(0, 0, width, (int)top, Dark(0));
        for (var i = 0; i < Steps; i++)
        {
            var (from, to) = ((int)(top + i * step), (int)(top + (i + 1) * step));
            Raylib.DrawRectangleGradientV(0, from, width, to - from, Dark(i), Dark(i + 1));
        }
    }

    private Raylib_cs.Color Dark(int step)
    {
        var part = step / (float)Steps;
        return new(0, 0, 0, (int)(Darkness * shown * (1 - part * part * (3 - 2 * part))));
    }
}
