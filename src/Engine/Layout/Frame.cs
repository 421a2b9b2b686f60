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

    // For each side what it was given, and how long that was then; none where nothing follows the field.
    private (Length Length, float Units)[]? given;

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

    // The same by lengths, with which the frame follows the field.

    public Length X { get => Known(Side.X, position.X); set => Give(Side.X, value); }
    public Length Y { get => Known(Side.Y, position.Y); set => Give(Side.Y, value); }
    public Length Width { get => StretchAcross + Known(Side.Width, extra.X); set => Give(Side.Width, value - StretchAcross); }
    public Length Height { get => StretchUp + Known(Side.Height, extra.Y); set => Give(Side.Height, value - StretchUp); }

    /// <summary><see cref="Scale"/>, equal both ways.</summary>
    public Length Zoom { get => Known(Side.Zoom, scale.X); set => Give(Side.Zoom, value); }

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
        for (var side = Side.X; side <= Side.Height; side++) Give(side, 0);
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

    /// <summary>Takes the place that it would have been given in the field as it is now. What has moved it since then still does.</summary>
    internal void Follow()
    {
        for (var side = Side.X; given is not null && side <= Side.Zoom; side++)
        {
            var (length, before) = given[(int)side];
            if (length == before) continue;
            Set(side, length + (Read(side) - before));
            given[(int)side].Units = length;
        }
    }

    internal void Changed()
    {
        if (isStale) return;
        isStale = true;
        foreach (var child in node.Children) child.Frame.Changed();
    }

    private Length StretchAcross => Between(anchorMin.X, anchorMax.X, static frame => frame.Width);
    private Length StretchUp => Between(anchorMin.Y, anchorMax.Y, static frame => frame.Height);

    private Length Between(float from, float to, Func<Frame, Length> lengthOf)
    {
        if (from == to || node.Parent?.Frame is not { } parent) return 0;
        return to - from == 1 ? lengthOf(parent) : lengthOf(parent) * (to - from);
    }

    private Length Known(Side side, float now)
    {
        if (given?[(int)side] is not { Length.IsFixed: false } known) return now;
        return known.Length + (now - known.Units);
    }

    private void Give(Side side, Length length)
    {
        Set(side, length);
        if (given is null && length.IsFixed) return;
        given ??= new (Length, float)[(int)Side.Zoom + 1];
        given[(int)side] = (length, length);
    }

    private float Read(Side side) => side switch
    {
        Side.X => position.X,
        Side.Y => position.Y,
        Side.Width => extra.X,
        Side.Height => extra.Y,
        _ => scale.X,
    };

    private void Set(Side side, float units)
    {
        switch (side)
        {
            case Side.X: Position = position with { X = units }; break;
            case Side.Y: Position = position with { Y = units }; break;
            case Side.Width: Extra = extra with { X = units }; break;
            case Side.Height: Extra = extra with { Y = units }; break;
            default: Scale = new Vector2(units); break;
        }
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

    private enum Side { X, Y, Width, Height, Zoom }
}

/// <summary>Places the children of its node.</summary>
public interface ILayout
{
    /// <summary>Arranged before the next drawing.</summary>
    void Invalidate();

    void Arrange();
}
