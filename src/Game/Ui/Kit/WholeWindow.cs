using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Keeps a node on the screen as large as the window, which may be wider or taller than the field.</summary>
/// <param name="isWide">Otherwise it reaches from the window's top to its foot, but stays as wide as the field.</param>
public sealed class WholeWindow(bool isWide = true) : Component, IClip
{
    public Rect ClipArea => Stage.Screen.WindowInUnits;

    protected override void OnCreated()
    {
        Length scale = 1;
        for (var at = Node.Parent; at is not null; at = at.Parent) scale *= at.Frame.Zoom;
        var (screen, width) = (Stage.Screen, Stage.ScreenWidth());
        UIKit.SetToRect(
            isWide ? screen.Measure(static screen => screen.WindowInUnits.X) / scale : 0, 0,
            (isWide ? screen.Measure(static screen => screen.WindowInUnits.Width) : width) / scale,
            screen.Measure(static screen => screen.WindowInUnits.Height) / scale, Node);
    }
}
