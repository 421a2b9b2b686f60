using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>
/// What can't be seen in space, in thin light over the pictures of missions: waves, a way, a shield. Places count in parts of the
/// card's height, as those of <see cref="MissionPictures"/>.
/// </summary>
internal static class MissionSigns
{
    /// <summary>Round the planet over which the guard ship flies.</summary>
    public static readonly Drawing Shield = new("MissionShield", (canvas, size) =>
        DrawArcs(canvas, size.Y, new(0.75f, 1.17f), [0.765f, 0.79f, 0.815f], middle: -90, half: 34));

    private static readonly Drawing Waves = new("MissionWaves", (canvas, size) =>
        DrawArcs(canvas, size.Y, new(0.68f, 0.56f), [0.09f, 0.15f, 0.21f], middle: -12, half: 42));

    private static readonly Drawing Way = new("MissionWay", DrawWay);

    public static Drawing? Of(WarshipKind ship, FleetMissionKind mission) =>
        ship != WarshipKind.Watcher ? null : mission == FleetMissionKind.Planet ? Waves : Way;

    public static Drawing? Of(DefenseStyle style) => style == DefenseStyle.Moderate ? Shield : null;

    /// <summary>Fainter and fainter outwards. Angles in degrees, clockwise from the right.</summary>
    private static void DrawArcs(SKCanvas canvas, float unit, Vector2 centre, ReadOnlySpan<float> radii, float middle, float half)
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };
        for (var i = 0; i < radii.Length; i++)
        {
            var (x, y, radius) = (centre.X * unit, centre.Y * unit, radii[i] * unit);
            paint.StrokeWidth = 1.2f - 0.25f * i;
            paint.Color = Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(0.9f - 0.25f * i));
            canvas.DrawArc(new SKRect(x - radius, y - radius, x + radius, y + radius), middle - half, 2 * half, false, paint);
        }
    }

    /// <summary>Dots that bend up to a star.</summary>
    private static void DrawWay(SKCanvas canvas, Vector2 size)
    {
        const int Dots = 16;
        const float Ray = 7;
        Vector2 from = new(0.92f, 0.56f), over = new(1.16f, 0.47f), star = new(1.28f, 0.2f);
        using var paint = new SKPaint { IsAntialias = true, Color = Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(0.8f)) };
        for (var i = 0; i < Dots; i++)
        {
            var part = i / (float)Dots;
            var at = Vector2.Lerp(Vector2.Lerp(from, over, part), Vector2.Lerp(over, star, part), part) * size.Y;
            canvas.DrawCircle(at.X, at.Y, 0.5f, paint);
        }

        var (x, y) = (star.X * size.Y, star.Y * size.Y);
        using var halo = SKShader.CreateRadialGradient(new SKPoint(x, y), Ray,
            [SKColors.White, Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(0))], SKShaderTileMode.Clamp);
        paint.Color = SKColors.White;
        paint.Shader = halo;
        canvas.DrawCircle(x, y, Ray, paint);
        canvas.DrawRect(x - 2 * Ray, y - 0.3f, 4 * Ray, 0.6f, paint);
        canvas.DrawRect(x - 0.3f, y - 2 * Ray, 0.6f, 4 * Ray, paint);
        paint.Shader = null;
        canvas.DrawCircle(x, y, 1.2f, paint);
    }
}
