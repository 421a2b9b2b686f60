using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>A minor's day: a ring with one arc for each half hour, and what he has played of it.</summary>
internal sealed class PlayTimeRing(int minutes) : Component
{
    private const float Part = 0.74f, Halo = 8, Gap = 8, Margin = 14;

    private const int ArcMinutes = 30, DegreesPerMinute = 360 / PlayTimeRules.MinorsMinutes;

    private static readonly Lettering Figure = new("Montserrat-ExtraLight", 26), Unit = new("Montserrat-Light", 10);

    private static readonly Drawing Day = new("PlayTimeDay", (canvas, size) => DrawArcs(canvas, size, 1.5f, 0, PlayTimeRules.MinorsMinutes));

    private readonly Drawing played = new($"PlayTime {minutes}", (canvas, size) =>
    {
        DrawArcs(canvas, size, 4, 3, minutes);
        DrawArcs(canvas, size, 2, 0, minutes);
    });

    protected override void OnCreated()
    {
        Frame.FillParent();
        var side = Frame.Height * Part;
        AddRing(Day, 0.3f);
        AddRing(played, 1);

        AddLine(Figure, -5, 32).Text = NumberText.Of(minutes);
        var unit = AddLine(Unit, 16, 14);
        (unit.Text, unit.Colour) = (LMLocalization.StringForKey("of %@ min", NumberText.Of(PlayTimeRules.MinorsMinutes)), LMColors.LMColorBlueGlow);

        void AddRing(Drawing drawing, float opacity)
        {
            var ring = UIKit.AddImage((Frame.Width - side) / 2, (Frame.Height - side) / 2, side, side, Node);
            (ring.Drawing, ring.Colour, ring.TakesTouches) = (drawing, LMColors.LMColorBlueGlow.WithAlpha(opacity), false);
        }

        Label AddLine(Lettering lettering, float below, float height)
        {
            var line = UIKit.AddLabel((Frame.Width - side) / 2 + Margin, Frame.Height / 2 + below - height / 2, side - 2 * Margin, height, Node);
            lettering.SetOn(line);
            (line.Colour, line.TakesTouches) = (Tint.White, false);
            return line;
        }
    }

    private static void DrawArcs(SKCanvas canvas, Vector2 size, float width, float blur, int minutes)
    {
        using var haze = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, Color = SKColors.White, MaskFilter = haze,
        };
        var ring = new SKRect(Halo, Halo, size.X - Halo, size.Y - Halo);
        for (var start = 0; start < minutes; start += ArcMinutes)
        {
            var part = Math.Min(1, (minutes - start) / (float)ArcMinutes);
            canvas.DrawArc(ring, start * DegreesPerMinute - 90 + Gap / 2, part * (ArcMinutes * DegreesPerMinute - Gap), false, paint);
        }
    }
}
