using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Lets what a scroll area holds fade out towards its lower edge, as long as more follows below.</summary>
internal sealed class SoftEdge : Component, IClip
{
    private ScrollArea area = null!;

    /// <summary>Of the area's height.</summary>
    public float Part { get; set; } = 0.1f;

    public Rect ClipArea => Frame.OnCanvas;
    public float FadesBelow => Math.Clamp(area.Room.Y - area.Offset.Y, 0, Frame.Height * Part);

    protected override void OnCreated() => area = Node.Get<ScrollArea>()!;
}
