using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>
/// What a plate or hexagon is made of: its filling and its line, each from the upper left, where the sun stands, to the
/// lower right.
/// </summary>
/// <param name="Name">Tells its drawings apart.</param>
public sealed record Glass(string Name, Tint Lit, Tint Dark, Tint Line, Tint LineEnd)
{
    private static readonly Tint Glow = LMColors.LMColorBlueGlow;

    /// <summary>Behind what has no glass of its own.</summary>
    public static readonly Tint Ground = Tint.Hex(0x060F1A, 0.85f);

    public static readonly Glass Usual = new("Usual",
        Tint.Hex(0x1D3F5C, 0.65f), Tint.Hex(0x060F1A, 0.65f), Glow, Glow.WithAlpha(0.28f));

    public static readonly Glass Chosen = new("Chosen",
        Glow.WithAlpha(0.6f), Glow.WithAlpha(0.42f), Glow, Glow.WithAlpha(0.6f));

    /// <summary>Glass under the pointer.</summary>
    public static readonly Glass Touched = new("Touched",
        Tint.Hex(0x3A78A6, 0.7f), Tint.Hex(0x123049, 0.7f), Glow, Glow.WithAlpha(0.6f));

    public static readonly Glass Locked = new("Locked",
        Tint.Hex(0x353D46, 0.82f), Tint.Hex(0x14181D, 0.82f), LMColors.Locked.WithAlpha(0.5f), LMColors.Locked.WithAlpha(0.16f));

    /// <summary>Only its line is seen.</summary>
    public static readonly Glass Empty = new("Empty",
        Tint.Hex(0x1D3F5C, 0.45f), Tint.Hex(0x060F1A, 0.2f), Glow, Glow.WithAlpha(0.4f));

    public static readonly Glass Button = new("Button",
        Tint.Hex(0x34709E, 0.65f), Tint.Hex(0x163C5C, 0.65f), Glow, Glow.WithAlpha(0.7f));

    public static readonly Glass TouchedButton = new("TouchedButton",
        Tint.Hex(0x3F80B0, 0.75f), Tint.Hex(0x1C4B72, 0.75f), Glow, Glow);

    /// <summary>Lies under glass that stands before a planet in full light.</summary>
    public static readonly Glass NightBelow = new("NightBelow",
        Tint.Hex(0x183248, 0.42f), Tint.Hex(0x060D17, 0.42f), Tint.Clear, Tint.Clear);

    /// <summary>The same for what must look there as it does before the sky.</summary>
    public static readonly Glass DeepNightBelow = new("DeepNightBelow",
        Tint.Hex(0x060D17, 0.8f), Tint.Hex(0x060D17, 0.8f), Tint.Clear, Tint.Clear);

    /// <summary>A band across a list.</summary>
    public static readonly Glass Row = new("Row",
        Tint.Hex(0x16344D, 0.55f), Tint.Hex(0x060F1A, 0.55f), Glow, Glow.WithAlpha(0.85f));

    /// <summary>The same on the bright planet.</summary>
    public static readonly Glass DenseRow = new("DenseRow",
        Tint.Hex(0x183248, 0.9f), Tint.Hex(0x060D17, 0.9f), Glow.WithAlpha(0.55f), Glow.WithAlpha(0.4f));

    public static readonly Glass TouchedRow = new("TouchedRow",
        Glow.WithAlpha(0.2f), Glow.WithAlpha(0.08f), Glow, Glow);

    /// <summary>What the panel beside the list tells of: readable on bright ground, too.</summary>
    public static readonly Glass ChosenRow = new("ChosenRow",
        Tint.Hex(0x487FA7, 0.94f), Tint.Hex(0x264E6E, 0.94f), Glow, Glow);

    /// <summary>The one bright thing in a popup: what the player types into.</summary>
    public static readonly Glass Paper = new("Paper", Tint.Hex(0xF3FAFF), Tint.Hex(0xCFEAFF), Glow, Glow);

    /// <param name="light">The way of the light, from the upper left corner on.</param>
    internal void Fill(SKCanvas canvas, SKPath shape, Vector2 light, SKPathEffect? rounding = null)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, PathEffect = rounding };
        using var filling = Slope(light, Lit, Dark);
        paint.Shader = filling;
        canvas.DrawPath(shape, paint);

        using var edge = Slope(light, Line, LineEnd);
        paint.Shader = edge;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1;
        canvas.DrawPath(shape, paint);
    }

    private static SKShader Slope(Vector2 light, Tint from, Tint to) =>
        SKShader.CreateLinearGradient(default, new SKPoint(light.X, light.Y), [Colour(from), Colour(to)], SKShaderTileMode.Clamp);

    internal static SKColor Colour(Tint tint) =>
        new((byte)(tint.R * 255 + 0.5f), (byte)(tint.G * 255 + 0.5f), (byte)(tint.B * 255 + 0.5f), (byte)(tint.A * 255 + 0.5f));
}
