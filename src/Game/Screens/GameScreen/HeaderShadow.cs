using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>Darkens the sky behind the header, from edge to edge of the window, and fades out below. It comes and goes with the header.</summary>
internal sealed class HeaderShadow : Scenery
{
    private const float Plain = 24, Fading = 44, BeforePlanets = -6;

    private const float Darkness = 205;

    private static readonly Raylib_cs.Color Clear = new(0, 0, 0, 0);

    private float shown;

    private float Opacity => Node.Get<Group>()?.Opacity ?? 1;

    protected override void OnCreated() => Node.Pose.Position = new Vector3(0, 0, BeforePlanets);

    protected override bool LooksNew(View view) => shown != Opacity;

    protected override void Draw(View view)
    {
        shown = Opacity;
        var dark = new Raylib_cs.Color(0, 0, 0, (int)(Darkness * shown));
        var unit = Stage.Screen.PixelsPerUnit;
        var width = (int)view.Window.X;
        var end = (int)(view.Window.Y - view.Pixels.Top + Plain * unit);
        Raylib.DrawRectangle(0, 0, width, end, dark);
        Raylib.DrawRectangleGradientV(0, end, width, (int)(Fading * unit), dark, Clear);
    }
}
