using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// Takes what the interface shows, from back to front. Rectangles are in the units of <paramref name="place"/>'s
/// source space; the painter knows how canvas units become pixels.
/// </summary>
public abstract class Painter
{
    /// <summary>Pixels for one canvas unit, by which pictures choose their size.</summary>
    public abstract float PixelsPerUnit { get; }

    /// <summary>A part of a picture (0..1, y upwards) stretched over a rectangle. No picture means a plain colour.</summary>
    public abstract void Draw(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint tint);

    /// <summary>The same with a colour for the lower and one for the upper edge.</summary>
    public abstract void DrawGradient(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint below, Tint above);

    /// <summary>Triangles for what is no rectangle: a dial, a round mask. Corners in canvas units with part of the picture.</summary>
    public abstract void DrawTriangles(Picture? picture, ReadOnlySpan<(Vector2 At, Vector2 Part)> corners, Tint tint);

    /// <summary>A rectangle filled by a material's own shader.</summary>
    public abstract void Draw(Material material, in Matrix3x2 place, Rect onto, Tint tint);

    /// <summary>What draws by itself with the graphics card, over all that came before. Left out where there is none.</summary>
    public virtual void Draw(Action<Tint> byCard, Tint tint) { }

    /// <summary>Everything until the end of the clip is cut at this rectangle of canvas units and at those round it.</summary>
    public abstract void BeginClip(Rect canvas);

    /// <summary>The same, but things fade out towards its edges.</summary>
    public virtual void BeginClip(Rect canvas, SoftEdges edges) => BeginClip(canvas);

    public abstract void EndClip();
}
