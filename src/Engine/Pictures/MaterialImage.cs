/*
 * Paints over the graphic's own frame or, when Veil covers it, over the veil's area without the
 * frame's transform. IsHit makes the same choice, so a veiled graphic is hit wherever it is
 * painted.
 */
using System.Numerics;

namespace Oravine.Engine;

/// <summary>Fills its rectangle by a material.</summary>
public sealed class MaterialImage : Graphic
{
    public Material? Material { get; set; }

    protected internal override void Paint(Painter painter, float opacity)
    {
        if (Material is null) return;
        if (Veil.Covers(this)) painter.Draw(Material, Matrix3x2.Identity, Veil.Area(this), Shade(opacity));
        else painter.Draw(Material, Frame.ToCanvas, Frame.Bounds, Shade(opacity));
    }

    protected internal override bool IsHit(Vector2 point) =>
        Veil.Covers(this) ? Veil.Area(this).Contains(point) : base.IsHit(point);
}
