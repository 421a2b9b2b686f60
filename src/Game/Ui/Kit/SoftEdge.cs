using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Lets what a scroll area holds fade out towards its edges, as long as more follows there.</summary>
internal sealed class SoftEdge : Component, IClip
{
    public const float Above = 12, UsualPart = 0.1f;

    private const float Aside = 24;

    private ScrollArea scroll = null!;

    /// <summary>Above its lower edge, of the area's height.</summary>
    public float Part { get; set; } = UsualPart;

    /// <summary>Off for whole pages, which fill the area from edge to edge.</summary>
    public bool FadesAside { get; set; } = true;

    public Rect ClipArea => Frame.OnCanvas;

    public SoftEdges SoftEdges
    {
        get
        {
            var (before, after) = (scroll.Offset, scroll.Room - scroll.Offset);
            var aside = FadesAside ? Aside : 0;
            return new SoftEdges(
                Left: Math.Clamp(before.X, 0, aside), Lower: Math.Clamp(after.Y, 0, Frame.Size.Y * Part),
                Right: Math.Clamp(after.X, 0, aside), Upper: Math.Clamp(before.Y, 0, Above));
        }
    }

    protected override void OnCreated() => scroll = Node.Get<ScrollArea>()!;
}
