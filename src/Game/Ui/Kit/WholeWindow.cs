using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Keeps a node on the screen as large as the window, which may be wider or taller than the field.</summary>
/// <param name="isWide">Otherwise it reaches from the window's top to its foot, but stays as wide as the field.</param>
public sealed class WholeWindow(bool isWide = true) : Component, IClip
{
    public Rect ClipArea => Stage.Screen.WindowInUnits;

    protected override void OnCreated() => OnStep();

    protected override void OnStep()
    {
        var parent = Node.Parent!.Frame;
        var area = isWide ? ClipArea : ClipArea with { X = 0, Width = Stage.Screen.Units.X };
        var scale = parent.OnCanvas.Width / parent.Width;
        UIKit.SetToRect(area.X / scale, 0, area.Width / scale, area.Height / scale, Node);
    }
}
