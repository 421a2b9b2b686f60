using System.Numerics;

namespace Oravine.Engine;

/// <summary>A value along a line. Moves its knob and stretches its filled part; both are optional.</summary>
public sealed class Slider : Component, IHearsPress, IHearsDrag, IHearsWheel
{
    private float value;

    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool WholeNumbers { get; set; }
    public bool CanMove { get; set; } = true;
    public Frame? Knob { get; set; }
    public Frame? Filled { get; set; }

    /// <summary>Real changes only, by the player's hand or by code.</summary>
    public event Action<float>? Changed;

    /// <summary>The player has chosen: he lets go of the knob, or turned the wheel.</summary>
    public event Action? Released;

    public float Value
    {
        get => value;
        set
        {
            var next = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Max);
            if (!float.IsFinite(next) || next == this.value) return;
            this.value = next;
            Show();
            Changed?.Invoke(next);
        }
    }

    public float Part
    {
        get => Max > Min ? (value - Min) / (Max - Min) : 0;
        set => Value = value <= 0 ? Min : value >= 1 ? Max : Min + value * (Max - Min);
    }

    public void Show()
    {
        if (Knob is { } knob) knob.Position = knob.Position with { X = (Part - knob.AnchorMin.X) * Frame.Size.X };
        if (Filled is { } filled) filled.Size = filled.Size with { X = Part * Frame.Size.X };
    }

    public void OnPress(PointerEvent e) => Follow(e.At);
    public void OnRelease(PointerEvent e) => Released?.Invoke();
    public void OnDragBegin(PointerEvent e) { }
    public void OnDrag(PointerEvent e) => Follow(e.At);
    public void OnDragEnd(PointerEvent e) { }

    /// <summary>Who scrolls past it in a list doesn't mean to move it.</summary>
    public void OnWheel(PointerEvent e, float notches)
    {
        if (Node.GetAbove<ScrollArea>() is { } list)
        {
            list.OnWheel(e, notches);
            return;
        }

        if (!CanMove) return;
        Value += notches * (WholeNumbers ? 1 : (Max - Min) / 20);
        Released?.Invoke();
    }

    protected internal override void OnStarted()
    {
        if (value < Min || value > Max) Value = value;
        Show();
    }

    protected internal override void OnReshaped() => Show();

    private void Follow(Vector2 at)
    {
        if (!CanMove || !Interface.IsInteractive(Node) || !Matrix3x2.Invert(Frame.ToCanvas, out var back)) return;
        Part = (Vector2.Transform(at, back).X - Frame.Bounds.X) / Math.Max(1, Frame.Size.X);
    }
}
