using System.Numerics;

namespace Oravine.Engine;

/// <summary>Puts what was made for whole pixels onto them, so that it stays sharp.</summary>
internal readonly struct PixelGrid(Screen screen, Painter painter)
{
    private const float Thin = 4;

    /// <summary>In canvas units.</summary>
    private const float Nothing = 0.01f;

    private readonly float scale = painter.PixelsPerUnit;
    private readonly Vector2 field = new(screen.Field.X, screen.Field.Y);

    /// <summary>Canvas units of a rectangle told in pixels from the one nearest to a point of the canvas.</summary>
    public Rect From(Vector2 point, float x, float y, float width, float height)
    {
        var corner = new Vector2(Whole(point.X * scale + field.X) + x, Whole(point.Y * scale + field.Y) + y) - field;
        return new Rect(corner.X / scale, corner.Y / scale, width / scale, height / scale);
    }

    /// <summary>
    /// The pixels between a rectangle's edges. What lies beside it begins where it ends, so equal ones can differ by one.
    /// Thin ones can't: there it would be seen.
    /// </summary>
    public (int Width, int Height) Within(Rect rect) =>
        (Between(rect.X, rect.Right, field.X), Between(rect.Y, rect.Top, field.Y));

    /// <summary>
    /// A plain rectangle with sharp edges. Thin ones are equally thick wherever they lie, and end where
    /// <paramref name="around"/> ends; what begins beside such a line touches it.
    /// </summary>
    public Rect Sharpen(Rect rect, Rect around)
    {
        var (left, right) = Side(rect.X, rect.Right, around.X, around.Right, field.X);
        var (bottom, top) = Side(rect.Y, rect.Top, around.Y, around.Top, field.Y);
        return new Rect(left, bottom, right - left, top - bottom);
    }

    private (float From, float To) Side(float from, float to, float first, float last, float start)
    {
        var low = Whole(first * scale + start) + Thickness(from - first) ?? Whole(from * scale + start);
        var high = Whole(last * scale + start) - Thickness(last - to) ?? Whole(to * scale + start);
        if (Thickness(to - from) is { } size)
        {
            if (Math.Abs(to - last) < Nothing) low = high - size;
            else high = low + size;
        }

        return ((low - start) / scale, (high - start) / scale);
    }

    /// <summary>Of a thin line, in pixels; null for anything else.</summary>
    private float? Thickness(float units) =>
        Math.Abs(units) < Nothing ? 0 : units > 0 && units * scale < Thin ? Math.Max(1, Whole(units * scale)) : null;

    private int Between(float from, float to, float start) =>
        Math.Max(1, (int)(Thickness(to - from) ?? Whole(to * scale + start) - Whole(from * scale + start)));

    // Halves always go the same way, or neighbours would drift apart.
    private static float Whole(float pixel) => MathF.Floor(pixel + 0.5f);
}
