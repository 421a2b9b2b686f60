using System.Numerics;

namespace Oravine.Engine;

/// <summary>Fills rectangles with the used part of a picture, or with a plain colour, in the ways an image can be filled.</summary>
internal readonly struct Brush(Painter painter, Picture? picture, Rect used, Matrix3x2 place, Tint colour, Tint? below)
{
    /// <summary>All of a picture.</summary>
    public static readonly Rect All = new(0, 0, 1, 1);

    private readonly Matrix3x2 place = place;

    public void Whole(Rect area) => Part(All, area);

    public void FromLeft(Rect area, float amount)
    {
        amount = Math.Clamp(amount, 0, 1);
        if (amount > 0) Part(new Rect(0, 0, amount, 1), area with { Width = area.Width * amount });
    }

    public void Clockwise(Rect area, float amount)
    {
        if (amount >= 1)
        {
            Whole(area);
            return;
        }

        if (amount <= 0) return;
        Span<(Vector2 At, Vector2 Part)> corners = stackalloc (Vector2, Vector2)[15];
        var count = 0;
        var from = 0f;
        while (from < amount)
        {
            // The next corner of the rectangle, which lie an eighth, three eighths, ... of the way round.
            var to = Math.Min(amount, (MathF.Floor(from * 4 + 0.5f) + 0.5f) / 4);
            corners[count++] = Corner(area, new Vector2(0.5f));
            corners[count++] = Corner(area, OnEdge(from));
            corners[count++] = Corner(area, OnEdge(to));
            from = to;
        }

        painter.DrawTriangles(picture, corners[..count], colour);
    }

    /// <summary>Corners keep their size, edges are stretched one way, the middle both.</summary>
    public void NineParts(Rect area, float border, float borderPixels)
    {
        border = Math.Min(border, Math.Min(area.Width, area.Height) / 2);
        var width = picture is null ? 0 : Math.Min(0.5f, borderPixels / picture.Width);
        var height = picture is null ? 0 : Math.Min(0.5f, borderPixels / picture.Height);
        for (var row = 0; row < 3; row++)
        {
            var (y, tall) = Third(row, area.Y, area.Height, border);
            var (partY, partTall) = Third(row, 0, 1, height);
            for (var column = 0; column < 3; column++)
            {
                var (x, wide) = Third(column, area.X, area.Width, border);
                var (partX, partWide) = Third(column, 0, 1, width);
                if (wide > 0 && tall > 0) Part(new Rect(partX, partY, partWide, partTall), new Rect(x, y, wide, tall));
            }
        }
    }

    /// <summary>From the upper left corner on.</summary>
    public void Tiles(Rect area, Vector2 size)
    {
        for (var top = area.Top; top > area.Y; top -= size.Y)
        {
            var height = Math.Min(size.Y, top - area.Y);
            for (var x = area.X; x < area.Right; x += size.X)
            {
                var width = Math.Min(size.X, area.Right - x);
                Part(new Rect(0, 1 - height / size.Y, width / size.X, height / size.Y), new Rect(x, top - height, width, height));
            }
        }
    }

    private void Part(Rect part, Rect onto)
    {
        part = new Rect(used.X + part.X * used.Width, used.Y + part.Y * used.Height, part.Width * used.Width, part.Height * used.Height);
        if (below is not { } lower) painter.Draw(picture, part, place, onto, colour);
        else painter.DrawGradient(picture, part, place, onto, lower, colour);
    }

    private (Vector2, Vector2) Corner(Rect area, Vector2 part) =>
        (Vector2.Transform(new Vector2(area.X, area.Y) + part * area.Size, place), new Vector2(used.X, used.Y) + part * used.Size);

    /// <summary>A point of the edge, told by the turn from the top, in parts of the rectangle.</summary>
    private static Vector2 OnEdge(float turn)
    {
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(x, y) / Math.Max(Math.Abs(x), Math.Abs(y)) / 2;
    }

    private static (float From, float Size) Third(int which, float from, float size, float border) => which switch
    {
        0 => (from, border),
        1 => (from + border, size - 2 * border),
        _ => (from + size - border, border),
    };
}
