/*
 * Every drawing call here returns at once with nothing done, so time measured over it is that of
 * the calling code alone.
 */
using System.Numerics;
using Oravine.Engine;

namespace Oravine.Bench;

/// <summary>Takes pictures as a graphics card would, and forgets them.</summary>
internal sealed class Surface : Painter
{
    /// <summary>
    /// Without fields to change, one instance serves all callers.
    /// </summary>
    public static readonly Surface Instance = new();

    public override float PixelsPerUnit => 2;

    public override void Draw(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint tint) { }
    public override void DrawGradient(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint below, Tint above) { }
    public override void DrawTriangles(Picture? picture, ReadOnlySpan<(Vector2 At, Vector2 Part)> corners, Tint tint) { }
    public override void Draw(Material material, in Matrix3x2 place, Rect onto, Tint tint) { }
    /// <summary>
    /// Clips are not counted, so a missing EndClip goes unnoticed here.
    /// </summary>
    public override void BeginClip(Rect canvas) { }
    public override void EndClip() { }
}
