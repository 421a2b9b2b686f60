using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// The window and the field in it. The interface takes a shape between 16:9 and 4:3 and scales evenly; what code reads as
/// the screen is that field, while planet and stars fill the whole window.
/// </summary>
public sealed class Screen
{
    public const float Aspect = 16f / 9;
    public const float UsualUnits = 720;
    public const float FewestUnits = 600;
    public const float MostUnits = 1500;

    // In pixels. Up to here a wider window shows everything larger, from there on nearly all of its room goes to more.
    private const float WidestUsualWindow = 1600, WiderForTwiceTheUnits = 1800;

    private const float TallestAspect = 4f / 3;

    // Of the field, as suited the window when that last rested.
    private float aspect = Aspect;

    private (Vector2 Window, Vector2 Units) placed;

    public Screen()
    {
        Width = Measure(static screen => screen.Units.X);
        Height = Measure(static screen => screen.Units.Y);
    }

    /// <summary>In pixels.</summary>
    public Vector2 Window { get; private set; } = new(1280, 720);

    /// <summary>The interface's part of the window, in pixels from the lower left.</summary>
    public Rect Field { get; private set; } = new(0, 0, 1280, 720);

    /// <summary>What of the field is 16:9, at its top: here cameras see what they are told to, around it space goes on.</summary>
    public Rect WidePart
    {
        get
        {
            var height = Field.Height * (aspect / Aspect);
            return Field with { Y = Field.Top - height, Height = height };
        }
    }

    /// <summary>The field's size in canvas units.</summary>
    public Vector2 Units { get; private set; } = new(UsualUnits, UsualUnits / Aspect);

    /// <summary>The same for what is placed by them, and follows.</summary>
    public Length Width { get; }
    public Length Height { get; }

    /// <summary>By how much the system enlarges what its windows show.</summary>
    public float SystemScale { get; set; } = 1;

    /// <summary>
    /// How wide the field shall be, in canvas units; none: as suits the window. With fewer than <see cref="FewestUnits"/> screens would be
    /// cut off.
    /// </summary>
    public float? WantedUnits { get; set => field = value is { } units ? Math.Max(FewestUnits, units) : null; }

    /// <summary>Another one whenever a length may have changed.</summary>
    internal int Shape { get; private set; }

    public float PixelsPerUnit => Field.Width / Units.X;

    /// <summary>
    /// The whole window in canvas units; its lower left corner is at or below (0, 0). What hangs at the window's foot is
    /// placed by it: below the field a tall window goes on.
    /// </summary>
    public Rect WindowInUnits => new(
        -Field.X / PixelsPerUnit, -Field.Y / PixelsPerUnit, Window.X / PixelsPerUnit, Window.Y / PixelsPerUnit);

    /// <summary>A length that follows the window, also where that goes on beside the field.</summary>
    public Length Measure(Func<Screen, float> read) => Length.Of(this, read);

    /// <summary>False when it has that size already.</summary>
    public bool Resize(int width, int height)
    {
        var window = new Vector2(Math.Max(1, width), Math.Max(1, height));
        if (window == Window) return false;
        Window = window;
        PlaceField();
        return true;
    }

    /// <summary>From window pixels counted from the upper left, as the mouse gives them.</summary>
    public Vector2 ToUnits(Vector2 pixel) =>
        new((pixel.X - Field.X) / PixelsPerUnit, (Window.Y - pixel.Y - Field.Y) / PixelsPerUnit);

    public Vector2 ToPixels(Vector2 unit) =>
        new(unit.X * PixelsPerUnit + Field.X, Window.Y - Field.Y - unit.Y * PixelsPerUnit);

    /// <summary>The window would have another field now than the open one.</summary>
    internal bool IsOutgrown => UnitsOfWindow() != Units;

    internal void ApplyUnits()
    {
        aspect = AspectOfWindow;
        Units = UnitsOfWindow();
        PlaceField();
    }

    private float AspectOfWindow => Math.Clamp(Window.X / Window.Y, TallestAspect, Aspect);

    private void PlaceField()
    {
        var size = FieldOf(aspect);

        // In a tall window it hangs at the top: a header belongs to the edge.
        Field = new Rect((Window.X - size.X) / 2, Window.Y - size.Y, size.X, size.Y);
        if (placed == (Window, Units)) return;
        placed = (Window, Units);
        Shape++;
    }

    private Vector2 FieldOf(float aspect) => Window.X > Window.Y * aspect
        ? new Vector2(Window.Y * aspect, Window.Y)
        : new Vector2(Window.X, Window.X / aspect);

    private Vector2 UnitsOfWindow()
    {
        var width = WantedUnits ?? WidthOfWindow();
        return new Vector2(width, width / AspectOfWindow);
    }

    private float WidthOfWindow()
    {
        var wider = Math.Max(0, FieldOf(AspectOfWindow).X / SystemScale - WidestUsualWindow);
        return Math.Min(MostUnits, MathF.Round(UsualUnits * (1 + wider / WiderForTwiceTheUnits)));
    }
}
