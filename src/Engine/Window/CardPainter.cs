using System.Numerics;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>
/// Paints the interface with the graphics card. Colours are premultiplied; neighbours with the same picture go
/// out together.
/// </summary>
public sealed class CardPainter(Screen screen, CardShaders shaders) : Painter
{
    // Below this part of its own size a picture would flicker without smaller copies.
    private const float Shrunk = 0.6f;

    private readonly Stack<(Rect Area, Fade Fade)> clips = new();
    private Rect? cut;
    private float unit;
    private Vector2 origin;

    public override float PixelsPerUnit => screen.PixelsPerUnit;

    public void Begin()
    {
        unit = screen.PixelsPerUnit;
        origin = new Vector2(screen.Field.X, screen.Window.Y - screen.Field.Y);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
    }

    public void End()
    {
        clips.Clear();
        Cut(null);
        Rlgl.SetTexture(0);
        Raylib.EndBlendMode();
    }

    public override void Draw(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint tint) =>
        DrawGradient(picture, part, place, onto, tint, tint);

    public override void DrawGradient(
        Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint below, Tint above)
    {
        if (below.A <= 0 && above.A <= 0) return;
        var corners = new Corners(this, place, onto);
        if (!Reaches(corners)) return;

        Rlgl.SetTexture(picture is null ? Rlgl.GetTextureIdDefault() : TextureOf(picture, part, corners));
        Rlgl.Begin(DrawMode.Quads);
        if (clips.TryPeek(out var clip) && clip.Fade.Reaches(corners)) Soften(corners, clip.Fade, part, below, above);
        else Quad(corners, part, below, above);
        Rlgl.End();
    }

    public override void DrawTriangles(
        Picture? picture, ReadOnlySpan<(Vector2 At, Vector2 Part)> corners, Tint tint)
    {
        if (tint.A <= 0 || corners.Length < 3) return;
        var (low, high) = (corners[0].At, corners[0].At);
        foreach (var (at, _) in corners) (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        if (!Reaches(ToPixel(low), ToPixel(high))) return;

        Rlgl.SetTexture(picture is null ? Rlgl.GetTextureIdDefault() : CardTexture.Of(picture).Id);
        Rlgl.Begin(DrawMode.Quads); // another mode would forget the texture; two corners fall together
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            // The card drops triangles that turn the wrong way.
            var turn = Cross(corners[i + 1].At - corners[i].At, corners[i + 2].At - corners[i].At);
            var (second, third) = turn < 0 ? (i + 2, i + 1) : (i + 1, i + 2);
            Corner(ToPixel(corners[i].At), corners[i].Part.X, corners[i].Part.Y, tint);
            Corner(ToPixel(corners[second].At), corners[second].Part.X, corners[second].Part.Y, tint);
            for (var twice = 0; twice < 2; twice++) Corner(ToPixel(corners[third].At), corners[third].Part.X, corners[third].Part.Y, tint);
        }

        Rlgl.End();
    }

    public override void Draw(Material material, in Matrix3x2 place, Rect onto, Tint tint)
    {
        var corners = new Corners(this, place, onto);
        if (tint.A <= 0 || !Reaches(corners) || shaders.Find(material.Shader) is not { } shader) return;

        shader.Begin(material);
        Rlgl.SetTexture(Rlgl.GetTextureIdDefault());
        Rlgl.Begin(DrawMode.Quads);
        Quad(corners, new Rect(0, 0, 1, 1), tint, tint);
        Rlgl.End();
        shader.End();
    }

    public override void Draw(Action<Tint> byCard, Tint tint)
    {
        Cut(null);
        Rlgl.DrawRenderBatchActive();
        byCard(tint);
        Rlgl.DrawRenderBatchActive();
    }

    public override void BeginClip(Rect canvas) => BeginClip(canvas, default);

    public override void BeginClip(Rect canvas, SoftEdges edges)
    {
        var pixels = new Rect(
            screen.Field.X + canvas.X * unit, screen.Field.Y + canvas.Y * unit, canvas.Width * unit, canvas.Height * unit);
        var isInside = clips.TryPeek(out var above);
        var most = isInside ? above.Area
            : Covers(pixels, screen.Field.Inset(0.5f)) ? new Rect(0, 0, screen.Window.X, screen.Window.Y)
            : screen.Field;
        clips.Push((pixels.Intersect(most), edges == default ? above.Fade : new Fade(
            new Vector2(pixels.X, screen.Window.Y - pixels.Top), new Vector2(pixels.Right, screen.Window.Y - pixels.Y),
            new Vector2(edges.Left, edges.Upper) * unit, new Vector2(edges.Right, edges.Lower) * unit)));
    }

    public override void EndClip() => clips.Pop();

    private readonly struct Corners
    {
        public readonly Vector2 UpperLeft, LowerLeft, LowerRight, UpperRight;

        public Corners(CardPainter painter, in Matrix3x2 place, Rect onto)
        {
            UpperLeft = painter.ToPixel(Vector2.Transform(new Vector2(onto.X, onto.Top), place));
            LowerLeft = painter.ToPixel(Vector2.Transform(new Vector2(onto.X, onto.Y), place));
            LowerRight = painter.ToPixel(Vector2.Transform(new Vector2(onto.Right, onto.Y), place));
            UpperRight = painter.ToPixel(Vector2.Transform(new Vector2(onto.Right, onto.Top), place));
        }

        private Corners(in Corners whole, Rect part)
        {
            var (corner, right, up) = (whole.LowerLeft, whole.LowerRight - whole.LowerLeft, whole.UpperLeft - whole.LowerLeft);
            UpperLeft = corner + part.X * right + part.Top * up;
            LowerLeft = corner + part.X * right + part.Y * up;
            LowerRight = corner + part.Right * right + part.Y * up;
            UpperRight = corner + part.Right * right + part.Top * up;
        }

        public bool AreUpright => LowerLeft.Y > UpperLeft.Y && LowerRight.X > LowerLeft.X && LowerLeft.X == UpperLeft.X;

        public Corners Part(Rect part) => new(this, part);

        /// <summary>Which part of the way from the left to the right edge, and from the lower to the upper one, a pixel is.</summary>
        public Vector2 PartAt(Vector2 pixel) => Vector2.Clamp(
            new Vector2(pixel.X - LowerLeft.X, LowerLeft.Y - pixel.Y) / new Vector2(LowerRight.X - LowerLeft.X, LowerLeft.Y - UpperLeft.Y),
            Vector2.Zero, Vector2.One);
    }

    /// <summary>Things fade out towards the edges of a rectangle. Counts in pixels from the window's upper left corner.</summary>
    /// <param name="Before">How far inside the left and the upper edge they begin to.</param>
    /// <param name="After">The same for the right and the lower one.</param>
    private readonly record struct Fade(Vector2 UpperLeft, Vector2 LowerRight, Vector2 Before, Vector2 After)
    {
        public Vector2 InnerUpperLeft => UpperLeft + Before;
        public Vector2 InnerLowerRight => LowerRight - After;

        public bool Reaches(in Corners corners) => (Before != default || After != default) && corners.AreUpright
            && (corners.UpperLeft.X < InnerUpperLeft.X || corners.UpperLeft.Y < InnerUpperLeft.Y
                || corners.LowerRight.X > InnerLowerRight.X || corners.LowerRight.Y > InnerLowerRight.Y);

        public float At(Vector2 pixel) =>
            Part(pixel.X - UpperLeft.X, Before.X) * Part(pixel.Y - UpperLeft.Y, Before.Y)
            * Part(LowerRight.X - pixel.X, After.X) * Part(LowerRight.Y - pixel.Y, After.Y);

        private static float Part(float inside, float all) => all > 0 ? Math.Clamp(inside / all, 0, 1) : 1;
    }

    private bool Reaches(in Corners c)
    {
        var low = Vector2.Min(Vector2.Min(c.UpperLeft, c.LowerLeft), Vector2.Min(c.LowerRight, c.UpperRight));
        var high = Vector2.Max(Vector2.Max(c.UpperLeft, c.LowerLeft), Vector2.Max(c.LowerRight, c.UpperRight));
        return Reaches(new Vector2(low.X, high.Y), new Vector2(high.X, low.Y));
    }

    private Vector2 ToPixel(Vector2 canvas) => new(origin.X + canvas.X * unit, origin.Y - canvas.Y * unit);

    /// <summary>Where a tall window goes on below the field. What is placed there belongs to the window's lower edge.</summary>
    private Rect Foot => screen.Field with { Y = 0, Height = screen.Field.Y };

    /// <summary>False when nothing of it would be seen. Cuts at the clip, or at the field what only crosses its edge.</summary>
    private bool Reaches(Vector2 lowerLeft, Vector2 upperRight)
    {
        var size = new Vector2(upperRight.X - lowerLeft.X, lowerLeft.Y - upperRight.Y);
        var seen = new Rect(lowerLeft.X, screen.Window.Y - lowerLeft.Y, size.X, size.Y);
        var isClipped = clips.TryPeek(out var clip);
        var field = isClipped ? clip.Area : seen.Top <= screen.Field.Y ? Foot : screen.Field;
        if (!seen.Overlaps(field)) return false;

        // Half a pixel of tolerance: sizes went through canvas units and back.
        var room = field.Inset(-0.5f);
        var isInside = seen.X >= room.X && seen.Y >= room.Y && seen.Right <= room.Right && seen.Top <= room.Top;
        var isVeil = !isClipped && Covers(seen, field.Inset(0.5f));
        Cut(isInside || isVeil ? null : field);
        return true;
    }

    private static bool Covers(Rect outer, Rect inner) =>
        outer.X <= inner.X && outer.Y <= inner.Y && outer.Right >= inner.Right && outer.Top >= inner.Top;

    private void Cut(Rect? wanted)
    {
        if (cut == wanted) return;
        cut = wanted;
        Rlgl.DrawRenderBatchActive();
        if (wanted is not { } rect)
        {
            Rlgl.DisableScissorTest();
            return;
        }

        var (left, bottom) = ((int)MathF.Round(rect.X), (int)MathF.Round(rect.Y));
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(left, bottom, (int)MathF.Round(rect.Right) - left, (int)MathF.Round(rect.Top) - bottom);
    }

    private static uint TextureOf(Picture picture, Rect part, in Corners corners)
    {
        var across = (corners.LowerRight - corners.LowerLeft).Length();
        var up = (corners.UpperLeft - corners.LowerLeft).Length();
        var isShrunk = across < Shrunk * part.Width * picture.Width || up < Shrunk * part.Height * picture.Height;
        return CardTexture.Of(picture, isShrunk).Id;
    }

    /// <summary>Corners fade, and what lies between them evenly: cuts it where the fading begins and where it ends.</summary>
    private void Soften(in Corners corners, in Fade fade, Rect part, Tint below, Tint above)
    {
        ReadOnlySpan<Vector2> cuts =
        [
            new(0, 1), corners.PartAt(fade.UpperLeft), corners.PartAt(fade.InnerUpperLeft), corners.PartAt(fade.InnerLowerRight),
            corners.PartAt(fade.LowerRight), new(1, 0),
        ];
        for (var row = 1; row < cuts.Length; row++)
        {
            for (var column = 1; column < cuts.Length; column++)
            {
                var (left, upper, right, lower) = (cuts[column - 1].X, cuts[row - 1].Y, cuts[column].X, cuts[row].Y);
                if (right <= left || upper <= lower) continue;
                var cell = new Rect(left, lower, right - left, upper - lower);
                Quad(corners.Part(cell),
                    new Rect(part.X + left * part.Width, part.Y + lower * part.Height, cell.Width * part.Width, cell.Height * part.Height),
                    Tint.Mix(below, above, lower), Tint.Mix(below, above, upper));
            }
        }
    }

    private void Quad(in Corners corners, Rect part, Tint below, Tint above)
    {
        Corner(corners.UpperLeft, part.X, part.Top, above);
        Corner(corners.LowerLeft, part.X, part.Y, below);
        Corner(corners.LowerRight, part.Right, part.Y, below);
        Corner(corners.UpperRight, part.Right, part.Top, above);
    }

    /// <summary>Pictures begin with their upper row, parts are counted from below.</summary>
    private void Corner(Vector2 pixel, float along, float up, Tint tint)
    {
        var seen = clips.TryPeek(out var clip) ? clip.Fade.At(pixel) : 1;
        var alpha = Math.Clamp(tint.A, 0, 1) * seen * 255;
        Rlgl.Color4ub(Part(tint.R), Part(tint.G), Part(tint.B), (byte)(alpha + 0.5f));
        Rlgl.TexCoord2f(along, 1 - up);
        Rlgl.Vertex2f(pixel.X, pixel.Y);

        byte Part(float value) => (byte)(Math.Clamp(value, 0, 1) * alpha + 0.5f);
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
