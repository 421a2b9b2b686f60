using System.Numerics;

namespace Oravine.Engine;

/// <summary>Puts what was made for whole pixels onto them, so that it stays sharp.</summary>
internal readonly struct PixelGrid(Screen screen, Painter painter)
{
    private readonly float scale = painter.PixelsPerUnit;
    private readonly Vector2 field = new(screen.Field.X, screen.Field.Y);

    /// <summary>Canvas units of a rectangle told in pixels from the one nearest to a point of the canvas.</summary>
    public Rect From(Vector2 point, float x, float y, float width, float height)
    {
        var corner = new Vector2(Whole(point.X * scale + field.X) + x, Whole(point.Y * scale + field.Y) + y) - field;
        return new Rect(corner.X / scale, corner.Y / scale, width / scale, height / scale);
    }

    // Halves always go the same way, or neighbours would drift apart.
    private static float Whole(float pixel) => MathF.Floor(pixel + 0.5f);
}
