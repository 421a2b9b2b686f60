using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Lets what a scroll area holds fade out towards its edges, as long as more follows there.</summary>
internal sealed class SoftEdge : Component, IClip
{
    private const float Above = 12, Aside = 24;

    private ScrollArea scroll = null!;

    /// <summary>Above its lower edge, of the area's height.</summary>
    public float Part { get; set; } = 0.1f;

    public Rect ClipArea => Frame.OnCanvas;

    public SoftEdges SoftEdges
    {
        get
        {
            var (before, after) = (scroll.Offset, scroll.Room - scroll.Offset);
            var (area, room) = (ClipArea, Stage.Screen.Units.X - 1);

            // What goes on to the left and right ends at the window's edge, unless the area does before.
            return new SoftEdges(
                Left: area.X < 1 ? 0 : Math.Clamp(before.X, 0, Aside), Lower: Math.Clamp(after.Y, 0, Frame.Height * Part),
                Right: area.Right > room ? 0 : Math.Clamp(after.X, 0, Aside), Upper: Math.Clamp(before.Y, 0, Above));
        }
    }

    protected override void OnCreated() => scroll = Node.Get<ScrollArea>()!;
}
