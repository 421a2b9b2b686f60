using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Points at a place of the map and stays on it, wherever the map is moved. Its lines end at the map's edges.</summary>
public sealed class Crosshairs : Component, IClip
{
    private const float Side = 320, Ring = 11, Brackets = 24, SecondsToMove = 0.3f;

    private static readonly Drawing Look = new("Crosshairs", Draw);

    private Image image = null!;
    private Vector2? target;
    private Vector2 from;
    private float moved;

    public ScrollRectExtend Map { get; set; } = null!;

    public Rect ClipArea => Map.Frame.OnCanvas;

    /// <param name="mapPoint">Fractions from the map's left and its top edge.</param>
    public void MoveTo(Vector2 mapPoint, Action? arrived = null)
    {
        from = target is null ? Map.PlaceOf(mapPoint) + new Vector2(0, Stage.Screen.Units.Y) : Frame.Position;
        (target, moved) = (mapPoint, 0);
        if (arrived is not null) After(SecondsToMove, arrived);
    }

    protected override void OnCreated()
    {
        image = Node.AddChild("Lines").Add<Image>();
        image.Frame.FillParent();
        image.Drawing = Look;
        image.TakesTouches = false;
        Frame.AnchorMin = Frame.AnchorMax = Vector2.Zero;
        Frame.Size = new Vector2(Side);
        Frame.Position = new Vector2(-Side);
    }

    protected override void OnLateStep()
    {
        if (target is not { } point) return;
        moved = Math.Min(1, moved + Stage.Time.Delta / SecondsToMove);
        var place = Map.PlaceOf(point);
        Frame.Position = Vector2.Lerp(from, place, moved * moved * (3 - 2 * moved));
        image.IsEnabled = Map.Frame.OnCanvas.Contains(place);
    }

    private static void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Translate(size.X / 2, size.Y / 2);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        var glow = Glass.Colour(LMColors.LMColorBlueGlow);
        var shade = new SKColor(4, 16, 27, 97);

        for (var arm = 0; arm < 4; arm++)
        {
            canvas.RotateDegrees(90);
            DrawArm(3, shade);
            DrawArm(1, SKColors.White);
            DrawBracket(3.4f, shade);
            DrawBracket(1.5f, glow);
        }

        paint.Shader = null;
        Circle(3.6f, shade);
        Circle(1.6f, SKColors.White);
        paint.Style = SKPaintStyle.Fill;
        Circle(0, glow.WithAlpha(41));
        paint.Color = SKColors.White;
        canvas.DrawCircle(0, 0, 1.7f, paint);

        // Bright at the ring, gone at the end.
        void DrawArm(float width, SKColor colour)
        {
            (paint.StrokeWidth, paint.Color) = (width, SKColors.White);
            using var fade = SKShader.CreateLinearGradient(new SKPoint(Ring, 0), new SKPoint(size.X / 2, 0),
                [colour, colour.WithAlpha((byte)(colour.Alpha * 0.5f)), colour.WithAlpha((byte)(colour.Alpha * 0.16f)), colour.WithAlpha(0)],
                [0, 0.25f, 0.6f, 1], SKShaderTileMode.Clamp);
            paint.Shader = fade;
            canvas.DrawLine(Ring + 4, 0, size.X / 2, 0, paint);
            paint.Shader = null;
        }

        void DrawBracket(float width, SKColor colour)
        {
            (paint.StrokeWidth, paint.Color) = (width, colour);
            canvas.DrawArc(new SKRect(-Brackets, -Brackets, Brackets, Brackets), 21, 48, false, paint);
        }

        void Circle(float width, SKColor colour)
        {
            (paint.StrokeWidth, paint.Color) = (width, colour);
            canvas.DrawCircle(0, 0, Ring, paint);
        }
    }
}
