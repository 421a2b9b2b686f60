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

    /// <summary>Things fade out over so many pixels towards a height, counted from the window's upper edge.</summary>
    private readonly record struct Fade(float Height, float End);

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
        if (clips.TryPeek(out var clip) && clip.Fade.Height > 0 && corners.LowerLeft.Y > corners.UpperLeft.Y)
        {
            // Corners fade, and what lies between them evenly: cut where the fading begins and where it ends.
            var begin = corners.HeightAt(clip.Fade.End - clip.Fade.Height);
            Band(corners, begin, 1, part, below, above);
            Band(corners, corners.HeightAt(clip.Fade.End), begin, part, below, above);
        }
        else
        {
            Quad(corners, part, below, above);
        }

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

    public override void BeginClip(Rect canvas) => BeginClip(canvas, 0);

    public override void BeginClip(Rect canvas, float fadesBelow)
    {
        var pixels = new Rect(
            screen.Field.X + canvas.X * unit, screen.Field.Y + canvas.Y * unit, canvas.Width * unit, canvas.Height * unit);
        var isInside = clips.TryPeek(out var above);
        var most = isInside ? above.Area
            : Covers(pixels, screen.Field.Inset(0.5f)) ? new Rect(0, 0, screen.Window.X, screen.Window.Y)
            : screen.Field;
        clips.Push((pixels.Intersect(most),
            fadesBelow > 0 ? new Fade(fadesBelow * unit, screen.Window.Y - pixels.Y) : above.Fade));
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

        private Corners(in Corners whole, float from, float to)
        {
            UpperLeft = Vector2.Lerp(whole.LowerLeft, whole.UpperLeft, to);
            LowerLeft = Vector2.Lerp(whole.LowerLeft, whole.UpperLeft, from);
            LowerRight = Vector2.Lerp(whole.LowerRight, whole.UpperRight, from);
            UpperRight = Vector2.Lerp(whole.LowerRight, whole.UpperRight, to);
        }

        /// <summary>Between two parts of the way from the lower to the upper edge.</summary>
        public Corners Between(float from, float to) => new(this, from, to);

        /// <summary>Which part of that way a pixel's height is.</summary>
        public float HeightAt(float pixel) => Math.Clamp((LowerLeft.Y - pixel) / (LowerLeft.Y - UpperLeft.Y), 0, 1);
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

    private void Band(in Corners corners, float from, float to, Rect part, Tint below, Tint above)
    {
        if (to <= from) return;
        Quad(corners.Between(from, to), part with { Y = part.Y + from * part.Height, Height = (to - from) * part.Height },
            Tint.Mix(below, above, from), Tint.Mix(below, above, to));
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
        var seen = clips.TryPeek(out var clip) && clip.Fade.Height > 0
            ? Math.Clamp((clip.Fade.End - pixel.Y) / clip.Fade.Height, 0, 1)
            : 1;
        var alpha = Math.Clamp(tint.A, 0, 1) * seen * 255;
        Rlgl.Color4ub(Part(tint.R), Part(tint.G), Part(tint.B), (byte)(alpha + 0.5f));
        Rlgl.TexCoord2f(along, 1 - up);
        Rlgl.Vertex2f(pixel.X, pixel.Y);

        byte Part(float value) => (byte)(Math.Clamp(value, 0, 1) * alpha + 0.5f);
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
