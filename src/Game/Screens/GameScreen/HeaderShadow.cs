using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>Darkens the sky behind the header, from edge to edge of the window, and fades out below.</summary>
internal sealed class HeaderShadow : Scenery
{
    private const float Plain = 12, Fading = 46, BeforePlanets = -6;

    private static readonly Raylib_cs.Color Dark = new(0, 0, 0, 190), Clear = new(0, 0, 0, 0);

    protected override void OnCreated() => Node.Pose.Position = new Vector3(0, 0, BeforePlanets);

    protected override bool LooksNew(View view) => false;

    protected override void Draw(View view)
    {
        var unit = Stage.Screen.PixelsPerUnit;
        var width = (int)view.Window.X;
        var end = (int)(view.Window.Y - view.Pixels.Top + Plain * unit);
        Raylib.DrawRectangle(0, 0, width, end, Dark);
        Raylib.DrawRectangleGradientV(0, end, width, (int)(Fading * unit), Dark, Clear);
    }
}
