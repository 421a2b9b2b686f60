/*
 * Paints the outlines and lights of the interface as drawings, a name paired with a painter that
 * gets the canvas and the size to fill. Where a glass is given, its name goes into the drawing's,
 * so that drawings of different glass can be told apart. Hexagons take their outline from
 * HexagonPath; plates, bands and discs take theirs from FillBox. Both leave filling and line to
 * Glass.Fill. The open band, the knob and the lights have no such outline and lay their gradients
 * straight on the canvas, in the glow colour or that of the glass.
 */
using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>The outlines that panels, buttons and signs are cut from.</summary>
public static class Shapes
{
    /// <summary>Hexagons stay this far inside their frames, so that neighbours stand apart.</summary>
    internal const float HexagonGap = 2;

    /// <summary>Of a regular hexagon, in parts of its height.</summary>
    private const float RegularWidth = 0.866f;

    /// <summary>In parts of the height.</summary>
    private const float HexagonCorner = 0.05f;

    private const float ButtonCorner = 3;

    /// <param name="below">Under the glass.</param>
    public static Drawing Hexagon(Glass glass, Glass? below = null) => new($"Hexagon {glass.Name} {below?.Name}", (canvas, size) =>
    {
        // Path and effect belong to this painter and are freed when it ends; Glass.Fill only
        // borrows them.
        using var shape = HexagonPath(size);
        // The corner grows with the height: 100 high gives 5. The effect rounds filling and line
        // alike, so the path itself can keep sharp corners.
        using var rounding = SKPathEffect.CreateCorner(size.Y * HexagonCorner);
        // Must come before the glass, which is translucent and lets this layer through.
        below?.Fill(canvas, shape, size, rounding);
        glass.Fill(canvas, shape, size, rounding);
    });

    /// <summary>A button or card.</summary>
    public static Drawing Plate(Glass glass) => new($"Plate {glass.Name}", (canvas, size) =>
        FillBox(canvas, glass, size, ButtonCorner, light: size with { X = 0 }));

    /// <summary>Square corners: rows and panels.</summary>
    public static Drawing Band(Glass glass) => new($"Band {glass.Name}", (canvas, size) =>
        FillBox(canvas, glass, size, 0, light: size));

    /// <summary>The same without a frame, fading out to the right.</summary>
    public static Drawing OpenBand(Glass glass) => new($"OpenBand {glass.Name}", (canvas, size) =>
    {
        // Only the lit colour of the glass counts here; its dark end and its line are not used.
        var lit = Glass.Colour(glass.Lit);
        // Ends in the same colour at no alpha, so that the band thins out without changing its
        // hue.
        using var fade = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0), [lit, lit.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, IsDither = true };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    /// <summary>
    /// Half the shorter side as corner makes a circle of a square and a capsule of anything longer:
    /// 60 by 20 gets a corner of 10.
    /// </summary>
    public static Drawing Disc(Glass glass) => new($"Disc {glass.Name}", (canvas, size) =>
        FillBox(canvas, glass, size, Math.Min(size.X, size.Y) / 2, light: size));

    /// <summary>The white knob of a slider in its halo, which takes a quarter on each side.</summary>
    public static readonly Drawing Knob = new("Knob", (canvas, size) =>
    {
        // The shorter side sets the radius, so the knob stays round and centred in a frame that
        // isn't square.
        var (centre, radius) = (new SKPoint(size.X / 2, size.Y / 2), Math.Min(size.X, size.Y) / 2);
        using var paint = new SKPaint { IsAntialias = true };
        var glow = Glass.Colour(LMColors.LMColorBlueGlow);
        // The first stop lies at the rim of the white knob, so the fading happens only outside it.
        // In a frame of 48 the radius is 24, and the halo runs from 15.84 to 24.
        using var halo = SKShader.CreateRadialGradient(centre, radius,
            [glow.WithAlpha(200), glow.WithAlpha(110), glow.WithAlpha(0)], [0.66f, 0.8f, 1], SKShaderTileMode.Clamp);
        paint.Shader = halo;
        canvas.DrawCircle(centre, radius, paint);
        // A shader would win over the colour, and the knob would be painted with the halo again.
        paint.Shader = null;
        paint.Color = SKColors.White;
        canvas.DrawCircle(centre, radius * 0.66f, paint);
    });

    /// <summary>A line that fades out at both ends.</summary>
    public static readonly Drawing Hairline = new("Hairline", (canvas, size) =>
    {
        var glow = Glass.Colour(LMColors.LMColorBlueGlow);
        // Without positions the three colours are spread evenly, which puts the brightest in the
        // middle.
        using var fade = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0),
            [glow.WithAlpha(0), glow.WithAlpha(150), glow.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    /// <summary>Under a heading: fades out towards its end.</summary>
    public static readonly Drawing Underline = new("Underline", (canvas, size) =>
    {
        var glow = Glass.Colour(LMColors.LMColorBlueGlow);
        using var fade = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0),
            [glow.WithAlpha(170), glow.WithAlpha(150), glow.WithAlpha(40)], [0, 0.75f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    /// <summary>Light that runs along an edge: brightest in the middle, gone at both ends.</summary>
    public static readonly Drawing Streak = new("Streak", (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        var glow = Glass.Colour(LMColors.LMColorBlueGlow);
        // Squeezes the round haze about the centre to fit a low frame. At 200 by 20 the factor is
        // 0.22, so a radius of 44 across becomes 9.68 in height, just within the half height of
        // 10.
        var flat = SKMatrix.CreateScale(1, size.Y / size.X * 2.2f, size.X / 2, size.Y / 2);
        using var haze = SKShader.CreateRadialGradient(new SKPoint(size.X / 2, size.Y / 2), size.X * 0.22f,
            [glow.WithAlpha(170), glow.WithAlpha(60), glow.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp, flat);
        paint.Shader = haze;
        canvas.DrawRect(0, 0, size.X, size.Y, paint);

        // Painted after the haze, to lie on top of it: a line one unit high about the middle,
        // white at its centre.
        using var line = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0),
            [glow.WithAlpha(0), SKColors.White, glow.WithAlpha(0)], SKShaderTileMode.Clamp);
        paint.Shader = line;
        canvas.DrawRect(0, size.Y / 2 - 0.5f, size.X, 1, paint);
    });

    /// <summary>Light behind something that matters.</summary>
    public static readonly Drawing Halo = new("Halo", (canvas, size) =>
    {
        var glow = Glass.Colour(LMColors.LMColorBlueGlow);
        // The radius follows the width alone: the light is gone at the left and right edge, and a
        // frame lower than wide cuts it off above and below.
        using var slope = SKShader.CreateRadialGradient(new SKPoint(size.X / 2, size.Y / 2), size.X / 2,
            [glow, glow.WithAlpha(90), glow.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = slope, IsDither = true };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    /// <summary>
    /// A pointed-top hexagon in the middle of the frame, with sharp corners. The caller owns the
    /// path and must dispose of it.
    /// </summary>
    internal static SKPath HexagonPath(Vector2 size)
    {
        var reach = size / 2 - new Vector2(HexagonGap);
        // Never wider than regular, but narrower if the frame is. 100 by 100 gives a reach of 48
        // in height and 41.57 across; 60 by 100 gives only 28 across.
        reach.X = Math.Min(reach.X, reach.Y * RegularWidth);
        using var corners = new SKPathBuilder();
        corners.AddPoly(
        [
            At(0, -1), At(1, -0.5f), At(1, 0.5f), At(0, 1), At(-1, 0.5f), At(-1, -0.5f),
        ], true);
        return corners.Detach();

        SKPoint At(float x, float y) => new(size.X / 2 + x * reach.X, size.Y / 2 + y * reach.Y);
    }

    /// <summary>
    /// The light is apart from the size because a plate is lit straight down, with X at 0, and the
    /// others from corner to corner.
    /// </summary>
    private static void FillBox(SKCanvas canvas, Glass glass, Vector2 size, float corner, Vector2 light)
    {
        using var builder = new SKPathBuilder();
        // Half a unit inside the frame, since the line of width 1 is centred on the outline: its
        // outer half would otherwise fall outside.
        builder.AddRoundRect(new SKRoundRect(new SKRect(0.5f, 0.5f, size.X - 0.5f, size.Y - 0.5f), corner));
        using var shape = builder.Detach();
        glass.Fill(canvas, shape, light);
    }
}
