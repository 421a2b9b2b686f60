using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// A node's rectangle inside its parent's. Anchors and pivot are fractions of the parent and of itself, y counts
/// upwards, and whatever was set is read back at once.
/// </summary>
public sealed class Frame
{
    private readonly Node node;
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 position;
    private Vector2 extra = new(100);
    private Vector2 scale = Vector2.One;
    private float turn;

    private bool isStale = true;
    private Vector2 size;
    private Matrix3x2 toCanvas;

    internal Frame(Node node)
    {
        this.node = node;
        if (node.Parent is null) anchorMin = anchorMax = pivot = extra = Vector2.Zero;
    }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point that <see cref="Position"/> places and that scale and turn leave where it is.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>From the anchors' pivot point to the own pivot.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }

    /// <summary>What the size has beyond the stretch between the anchors.</summary>
    public Vector2 Extra { get => extra; set => Set(ref extra, value); }

    public Vector2 Scale { get => scale; set => Set(ref scale, value); }

    /// <summary>Degrees, anticlockwise.</summary>
    public float Turn { get => turn; set => Set(ref turn, value); }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return size;
        }
        set => Extra = value - Stretch;
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>The rectangle round the own pivot at (0, 0).</summary>
    public Rect Bounds => new(-pivot.X * Size.X, -pivot.Y * size.Y, size.X, size.Y);

    /// <summary>From <see cref="Bounds"/> to canvas units, whose (0, 0) is the field's lower left corner.</summary>
    public Matrix3x2 ToCanvas
    {
        get
        {
            Refresh();
            return toCanvas;
        }
    }

    public Rect OnCanvas => Bounds.Through(ToCanvas);

    public bool Contains(Vector2 canvasPoint) =>
        Matrix3x2.Invert(ToCanvas, out var back) && Bounds.Contains(Vector2.Transform(canvasPoint, back));

    /// <summary>Both anchors and the pivot on the same point.</summary>
    public void AnchorAt(Vector2 point)
    {
        AnchorMin = AnchorMax = point;
        Pivot = point;
    }

    public void FillParent()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        Position = Extra = Vector2.Zero;
    }

    /// <summary>Asks the layout groups above and here to arrange anew.</summary>
    public void LayoutChanged()
    {
        for (var at = node; at is not null; at = at.Parent)
            if (at.Get<ILayout>() is { } layout) layout.Invalidate();
    }

    /// <summary>Arranges at once what would else wait for the frame's layout pass.</summary>
    public void LayoutNow()
    {
        // The first pass gives widths from above, the second knows the heights of texts in them.
        var layouts = node.AllBelow<ILayout>().ToArray();
        foreach (var layout in layouts.Concat(layouts)) layout.Arrange();
    }

    internal void Changed()
    {
        if (isStale) return;
        isStale = true;
        foreach (var child in node.Children) child.Frame.Changed();
    }

    private Vector2 Stretch => node.Parent is { } parent ? parent.Frame.Size * (anchorMax - anchorMin) : Vector2.Zero;

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        Changed();
        node.Stage.FramesMoved();
    }

    private void Refresh()
    {
        if (!isStale) return;
        isStale = false;
        size = Stretch + extra;
        toCanvas = Matrix3x2.CreateScale(scale);
        if (turn != 0) toCanvas *= Matrix3x2.CreateRotation(turn * MathF.PI / 180);
        if (node.Parent?.Frame is not { } parent)
        {
            toCanvas *= Matrix3x2.CreateTranslation(position);
            return;
        }

        var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
        toCanvas *= Matrix3x2.CreateTranslation(position + (anchor - parent.pivot) * parent.Size) * parent.ToCanvas;
    }
}

/// <summary>Places the children of its node.</summary>
public interface ILayout
{
    /// <summary>Arranged before the next drawing.</summary>
    void Invalidate();

    void Arrange();
}
