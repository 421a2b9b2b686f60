using System.Numerics;

namespace Oravine.Engine;

/// <summary>Lets everything arrange itself as for a drawing, and draws nothing. Neither letters nor pictures are made for it.</summary>
public sealed class NoPainter : Painter
{
    public static readonly NoPainter Instance = new();

    public override float PixelsPerUnit => 1;

    public override void Draw(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint tint) { }
    public override void DrawGradient(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint below, Tint above) { }
    public override void DrawTriangles(Picture? picture, ReadOnlySpan<(Vector2 At, Vector2 Part)> corners, Tint tint) { }
    public override void Draw(Material material, in Matrix3x2 place, Rect onto, Tint tint) { }
    public override void BeginClip(Rect canvas) { }
    public override void EndClip() { }
}
