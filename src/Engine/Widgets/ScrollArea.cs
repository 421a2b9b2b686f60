using System.Numerics;

namespace Oravine.Engine;

/// <summary>Moves its content, the first child, inside its own rectangle.</summary>
public sealed class ScrollArea : Component, IClip, IHearsDrag, IHearsWheel
{
    private const float WheelStep = 40;
    private const float StopsBelow = 4;

    private bool isHeld;
    private bool wasDragged;

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>How much of its speed is left after a second without touch.</summary>
    public float Inertia { get; set; } = 0.135f;
    public bool HasInertia { get; set; } = true;

    /// <summary>The content may be drawn past its ends and swings back.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public event Action? Moved;
    public event Action? DragEnded;
    public bool IsHeld => isHeld;

    public Frame? Content => Node.Children.Count > 0 ? Node.Children[0].Frame : null;
    public Rect ClipArea => Frame.OnCanvas;

    /// <summary>How far the content can move; 0 where it fits.</summary>
    public Vector2 Room => Content is { } content ? Vector2.Max(Vector2.Zero, content.Size - Frame.Size) : default;

    /// <summary>How far the content's upper left corner lies up and left of the area's.</summary>
    public Vector2 Offset
    {
        get
        {
            if (Content is not { } content) return default;
            var corner = new Vector2(content.Bounds.X, content.Bounds.Top) * content.Scale + PositionInArea(content);
            return new Vector2(-corner.X, corner.Y - Frame.Size.Y);
        }
        set
        {
            if (Content is not { } content) return;
            var by = value - Offset;
            if (by == Vector2.Zero) return;
            content.Position += new Vector2(-by.X, by.Y);
            Moved?.Invoke();
        }
    }

    /// <summary>From 0, the foot, to 1, the top.</summary>
    public float VerticalPosition
    {
        get => Room.Y <= 0 ? 1 : 1 - Offset.Y / Room.Y;
        set => Offset = Offset with { Y = (1 - value) * Room.Y };
    }

    public void OnDragBegin(PointerEvent e)
    {
        isHeld = true;
        Velocity = default;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!Matrix3x2.Invert(Frame.ToCanvas, out var back)) return;
        var moved = Vector2.TransformNormal(e.Moved, back);
        var by = new Vector2(Horizontal ? -moved.X : 0, Vertical ? moved.Y : 0);
        if (IsElastic && Beyond(Offset + by) != default) by /= 2;
        Offset = IsElastic ? Offset + by : Vector2.Clamp(Offset + by, default, Room);
        var now = by / Math.Max(Stage.Time.Delta, 1 / 120f);
        Velocity = Vector2.Lerp(Velocity, now, 0.5f);
        wasDragged = true;
    }

    public void OnDragEnd(PointerEvent e)
    {
        isHeld = false;
        if (!HasInertia) Velocity = default;
        DragEnded?.Invoke();
    }

    public void OnWheel(PointerEvent e, float notches)
    {
        Velocity = default;
        var step = new Vector2(!Vertical ? -notches * WheelStep : 0, Vertical ? -notches * WheelStep : 0);
        Offset = Vector2.Clamp(Offset + step, default, Room);
    }

    protected internal override void OnStep()
    {
        if (isHeld)
        {
            // Who holds the content still before letting go wants it to stay.
            if (!wasDragged) Velocity /= 2;
            wasDragged = false;
            return;
        }

        if (Content is null) return;
        var beyond = Beyond(Offset);
        if (beyond != default)
        {
            Velocity = default;
            var back = beyond * Math.Min(1, 12 * Stage.Time.Delta);
            Offset -= beyond.Length() < 0.25f ? beyond : back;
            return;
        }

        if (Velocity == default) return;
        var next = Offset + Velocity * Stage.Time.Delta;
        Offset = IsElastic ? next : Vector2.Clamp(next, default, Room);
        Velocity *= MathF.Pow(Inertia, Stage.Time.Delta);
        if (Velocity.Length() < StopsBelow) Velocity = default;
    }

    private Vector2 Beyond(Vector2 offset) => offset - Vector2.Clamp(offset, default, Room);

    /// <summary>The content's pivot, from the area's lower left corner.</summary>
    private Vector2 PositionInArea(Frame content)
    {
        var anchor = content.AnchorMin + (content.AnchorMax - content.AnchorMin) * content.Pivot;
        return content.Position + anchor * Frame.Size;
    }
}
