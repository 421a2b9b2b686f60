using System.Numerics;
using Oravine.Core;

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

    internal void PaintGuarded(Painter painter, float opacity)
    {
        try
        {
            Paint(painter, opacity);
        }
        catch (Exception error)
        {
            // It would come again in every frame.
            Log.Error($"{Node.Path} ({GetType().Name}, drawing; not drawn any more)", error);
            IsEnabled = false;
        }
    }
}
