using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// A label's letters as pixels, drawn anew only when they changed. Very long texts are drawn in part, a bit beyond
/// what the window shows.
/// </summary>
internal sealed class LabelSheet : IDisposable
{
    private readonly record struct Look(float Scale, int Letters, Tint Colour, Tint? Below, Outline? Outline, Shadow? Shadow, Shadow? Glow);

    private readonly Sheet sheet = new();
    private RestingScale scale;
    private Look drawn;

    // The drawn part of the text's room.
    private Rect area;

    // The same in pixels from the room's upper left corner, y downwards.
    private int left, top, width, height;

    public bool IsStale { get; set; } = true;

    public void Paint(Label label, Painter painter, float opacity)
    {
        var frame = label.Frame;
        var place = frame.ToCanvas;
        scale.Follow(place, painter.PixelsPerUnit);

        var corner = new Vector2(frame.Bounds.X, frame.Bounds.Top);
        if (!Matrix3x2.Invert(place, out var back)) return;
        var window = label.Stage.Screen.WindowInUnits.Through(back);
        if (!Refresh(label, new Rect(window.X - corner.X, corner.Y - window.Top, window.Width, window.Height))) return;

        var onto = new Rect(corner.X + left / scale.Value, corner.Y - (top + height) / scale.Value,
            width / scale.Value, height / scale.Value);
        if (scale.IsExact)
        {
            onto = new PixelGrid(label.Stage.Screen, painter)
                .From(Vector2.Transform(corner, place), left, -(top + height), width, height);
            place = Matrix3x2.Identity;
        }

        var shade = label.Shade(opacity);
        painter.Draw(sheet.Picture, sheet.Part, place, onto, IsBaked(label) ? label.StateTint.WithAlpha(shade.A) : shade);
    }

    public void Dispose() => sheet.Dispose();

    /// <summary>False when nothing of it is in the window.</summary>
    private bool Refresh(Label label, Rect window)
    {
        var layout = label.Layout;
        var all = layout.Box.Inset(-Margin(label));
        var seen = all.Intersect(window);
        if (seen.IsEmpty) return false;

        var look = new Look(scale.Value, Math.Min(label.VisibleLetters, layout.Letters.Length),
            IsBaked(label) ? label.Colour.WithAlpha(1) : Tint.White, label.ColourBelow,
            label.Outline, label.Shadow, label.Glow);
        var isCovered = seen.X > area.X - 0.01f && seen.Right < area.Right + 0.01f
            && seen.Y > area.Y - 0.01f && seen.Top < area.Top + 0.01f;
        if (!IsStale && look == drawn && isCovered) return true;

        var grows = !IsStale && isCovered && look.Letters > drawn.Letters && look with { Letters = drawn.Letters } == drawn
            && label is { Outline: null, Shadow: null, Glow: null };
        if (!grows)
        {
            area = all.Width > 2 * window.Width || all.Height > 2 * window.Height
                ? all.Intersect(window.Inset(-window.Height / 2))
                : all;
            left = (int)MathF.Floor(area.X * look.Scale);
            top = (int)MathF.Floor(area.Y * look.Scale);
            width = (int)MathF.Ceiling(area.Right * look.Scale) - left;
            height = (int)MathF.Ceiling(area.Top * look.Scale) - top;
        }

        var canvas = sheet.Begin(width, height, keeps: grows);
        var place = new LetterPlace(look.Scale, new Vector2(-left, -top), grows ? drawn.Letters : 0, look.Letters);
        label.Stage.Fonts.Pen.Draw(canvas, layout, place, look.Colour, label.ColourBelow, label.Shadow, label.Glow, label.Outline);
        sheet.End();
        (drawn, IsStale) = (look, false);
        return true;
    }

    /// <summary>Letters and their effects reach beyond their lines.</summary>
    private static float Margin(Label label) =>
        label.Layout.Size / 4 + (label.Outline?.Width ?? 0) + Math.Max(Reach(label.Shadow), Reach(label.Glow));

    private static float Reach(Shadow? shadow) => shadow is { } s ? s.Offset.Length() + 1.5f * s.Blur : 0;

    /// <summary>White letters take any colour when they are painted; those with colours of their own can't.</summary>
    private static bool IsBaked(Label label) =>
        label.Layout.Shaped.HasColours || label is not { ColourBelow: null, Outline: null, Shadow: null, Glow: null };
}
