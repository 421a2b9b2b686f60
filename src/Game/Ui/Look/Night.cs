using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>The panel of a popup: a piece of night sky with a few faint stars, none of them where one reads.</summary>
public static class Night
{
    private const int Stars = 60;

    /// <summary>Below its title, a panel has words from edge to edge. On a tall one they begin sooner than by its share.</summary>
    private const float TitleShare = 0.13f, TitleHeight = 36;

    /// <summary>Behind a panel and its frame, between which a pixel can stay free.</summary>
    public static readonly Tint Ground = Tint.Hex(0x0E2031);

    /// <summary>With a picture at its left, among stars.</summary>
    public static readonly Drawing Panel = new("Night", (canvas, size) => Draw(canvas, size, IsReadBesidePicture));

    /// <summary>For words, cards or a list from edge to edge.</summary>
    public static readonly Drawing FullPanel = new("Night_Full", (canvas, size) =>
        Draw(canvas, size, at => at.Y > Math.Min(TitleShare, TitleHeight / size.Y) || IsTitle(at)));

    private static void Draw(SKCanvas canvas, Vector2 size, Func<Vector2, bool> isRead)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        using var sky = SKShader.CreateRadialGradient(default, 1,
            [new SKColor(0x1B, 0x3A, 0x54), new SKColor(0x11, 0x26, 0x39), new SKColor(0x09, 0x15, 0x21), new SKColor(0x06, 0x0D, 0x17)],
            [0, 0.33f, 0.7f, 1], SKShaderTileMode.Clamp, SKMatrix.CreateScale(size.X * 1.05f, size.Y * 1.3f));
        paint.Shader = sky;
        canvas.DrawRect(0, 0, size.X, size.Y, paint);

        paint.Shader = null;
        var chance = new Random(11);
        for (var i = 0; i < Stars; i++)
        {
            var at = new Vector2(chance.NextSingle(), chance.NextSingle());
            var light = MathF.Pow(chance.NextSingle(), 4);
            if (isRead(at)) continue;
            paint.Color = new SKColor(0xD8, 0xEC, 0xFF, (byte)(70 + 170 * light));
            canvas.DrawCircle(at.X * size.X, at.Y * size.Y, 0.4f + 0.5f * light, paint);
        }
    }

    /// <summary>Title, text and buttons leave only the edges and the picture's surroundings.</summary>
    private static bool IsReadBesidePicture(Vector2 at) => at.X is > 0.23f and < 0.985f && at.Y is > 0.13f and < 0.97f || IsTitle(at);

    private static bool IsTitle(Vector2 at) => at.X is > 0.3f and < 0.7f;
}
