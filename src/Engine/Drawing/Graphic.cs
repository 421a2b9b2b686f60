using System.Numerics;

namespace Oravine.Engine;

/// <summary>What is seen at a node and, unless told otherwise, takes touches there, invisible or not.</summary>
public abstract class Graphic : Component
{
    public Tint Colour { get; set; } = Tint.White;
    public bool TakesTouches { get; set; } = true;

    /// <summary>Drawn with the colour and the opacity of all groups above.</summary>
    protected internal abstract void Paint(Painter painter, float opacity);

    /// <summary>In canvas units. Hexagons refuse their corners.</summary>
    protected internal virtual bool IsHit(Vector2 point) => Frame.Contains(point);
}
