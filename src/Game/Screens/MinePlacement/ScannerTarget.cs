using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>The frame that shows which ground is scanned. Its lines are equally fine at every size.</summary>
internal static class ScannerTarget
{
    private const float Corner = 2, Arm = 0.2f;

    public static readonly Drawing Look = new("Scanner_Target", (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(33) };
        var area = new SKRect(1, 1, size.X - 1, size.Y - 1);
        canvas.DrawRoundRect(area, Corner, Corner, paint);

        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        Line(0.5f, SKColors.White.WithAlpha(102));
        canvas.DrawRoundRect(area, Corner, Corner, paint);

        using var corners = Corners(size, size.X * Arm);
        Line(3, new SKColor(4, 16, 27, 90));
        canvas.DrawPath(corners, paint);
        Line(1.25f, SKColors.White);
        canvas.DrawPath(corners, paint);

        canvas.Translate(size.X / 2, size.Y / 2);
        Line(1, SKColors.White);
        for (var i = 0; i < 4; i++)
        {
            canvas.RotateDegrees(90);
            canvas.DrawLine(5, 0, 8.5f, 0, paint);
        }

        paint.Style = SKPaintStyle.Fill;
        canvas.DrawCircle(0, 0, 1.2f, paint);

        void Line(float width, SKColor colour) => (paint.StrokeWidth, paint.Color) = (width, colour);
    });

    private static SKPath Corners(Vector2 size, float arm)
    {
        using var path = new SKPathBuilder();
        foreach (var (x, y, right, down) in new[] { (1f, 1f, 1, 1), (size.X - 1, 1f, -1, 1), (size.X - 1, size.Y - 1, -1, -1), (1f, size.Y - 1, 1, -1) })
        {
            path.MoveTo(x, y + arm * down);
            path.LineTo(x, y + Corner * down);
            path.QuadTo(x, y, x + Corner * right, y);
            path.LineTo(x + arm * right, y);
        }

        return path.Detach();
    }
}
