using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// The window and the field in it. The interface keeps 16:9 and scales evenly; what code reads as the screen is
/// that field, while planet and stars fill the whole window.
/// </summary>
public sealed class Screen
{
    public const float Aspect = 16f / 9;
    public const float UsualUnits = 720;
    public const float FewestUnits = 600;

    /// <summary>In pixels.</summary>
    public Vector2 Window { get; private set; } = new(1280, 720);

    /// <summary>The interface's part of the window, in pixels from the lower left.</summary>
    public Rect Field { get; private set; } = new(0, 0, 1280, 720);

    /// <summary>The field's size in canvas units.</summary>
    public Vector2 Units { get; private set; } = new(UsualUnits, UsualUnits / Aspect);

    /// <summary>How wide the next scene will be, in canvas units.</summary>
    public float WantedUnits { get; set; } = UsualUnits;

    public float PixelsPerUnit => Field.Width / Units.X;

    /// <summary>The whole window in canvas units; its lower left corner is at or below (0, 0).</summary>
    public Rect WindowInUnits => new(
        -Field.X / PixelsPerUnit, -Field.Y / PixelsPerUnit, Window.X / PixelsPerUnit, Window.Y / PixelsPerUnit);

    public void Resize(int width, int height)
    {
        var window = new Vector2(Math.Max(1, width), Math.Max(1, height));
        if (window == Window) return;
        Window = window;
        var size = window.X > window.Y * Aspect
            ? new Vector2(window.Y * Aspect, window.Y)
            : new Vector2(window.X, window.X / Aspect);
        var corner = (window - size) / 2;
        Field = new Rect(corner.X, corner.Y, size.X, size.Y);
    }

    /// <summary>From window pixels counted from the upper left, as the mouse gives them.</summary>
    public Vector2 ToUnits(Vector2 pixel) =>
        new((pixel.X - Field.X) / PixelsPerUnit, (Window.Y - pixel.Y - Field.Y) / PixelsPerUnit);

    public Vector2 ToPixels(Vector2 unit) =>
        new(unit.X * PixelsPerUnit + Field.X, Window.Y - Field.Y - unit.Y * PixelsPerUnit);

    internal void ApplyUnits()
    {
        var width = Math.Max(FewestUnits, WantedUnits);
        Units = new Vector2(width, width / Aspect);
    }
}
