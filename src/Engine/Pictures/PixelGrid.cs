using System.Numerics;

namespace Oravine.Engine;

/// <summary>Puts what was made for whole pixels onto them, so that it stays sharp.</summary>
internal readonly struct PixelGrid(Screen screen, Painter painter)
{
    private const float Thin = 4;

    private readonly float scale = painter.PixelsPerUnit;
    private readonly Vector2 field = new(screen.Field.X, screen.Field.Y);

    /// <summary>Canvas units of a rectangle told in pixels from the one nearest to a point of the canvas.</summary>
    public Rect From(Vector2 point, float x, float y, float width, float height)
    {
        var corner = new Vector2(Whole(point.X * scale + field.X) + x, Whole(point.Y * scale + field.Y) + y) - field;
        return new Rect(corner.X / scale, corner.Y / scale, width / scale, height / scale);
    }

    /// <summary>
    /// A plain rectangle with sharp edges. Thin ones are equally thick wherever they lie, and end where
    /// <paramref name="around"/> ends.
    /// </summary>
    public Rect Sharpen(Rect rect, Rect around)
    {
        var (left, right) = Side(rect.X, rect.Right, around.Right, field.X);
        var (bottom, top) = Side(rect.Y, rect.Top, around.Top, field.Y);
        return new Rect(left, bottom, right - left, top - bottom);
    }

    private (float From, float To) Side(float from, float to, float end, float start)
    {
        var low = Whole(from * scale + start);
        var high = Whole(to * scale + start);
        if ((to - from) * scale < Thin)
        {
            var size = Math.Max(1, Whole((to - from) * scale));
            if (Math.Abs(to - end) < 0.01f) low = high - size;
            else high = low + size;
        }

        return ((low - start) / scale, (high - start) / scale);
    }

    // Halves always go the same way, or neighbours would drift apart.
    private static float Whole(float pixel) => MathF.Floor(pixel + 0.5f);
}
