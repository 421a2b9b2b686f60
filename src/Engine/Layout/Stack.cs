using System.Numerics;

namespace Oravine.Engine;

/// <summary>The size that something would like to have in a <see cref="Stack"/>; below 0 means no wish.</summary>
public interface IWantsSize
{
    Vector2 WantedSize { get; }
}

/// <summary>A fixed wish, which goes before what the content wants, and a share of the room left over.</summary>
public sealed class SizeWish : Component, IWantsSize
{
    public float Width { get; set => Change(ref field, value); } = -1;
    public float Height { get; set => Change(ref field, value); } = -1;

    /// <summary>0 takes none of the room that is left over.</summary>
    public float Stretch { get; set => Change(ref field, value); }
    public bool IsIgnored { get; set => Change(ref field, value); }

    public Vector2 WantedSize => new(Width, Height);

    private void Change<T>(ref T wish, T value)
    {
        wish = value;
        Frame.LayoutChanged();
    }
}

/// <summary>Places the children one after the other; those switched off take no room.</summary>
public sealed class Stack : Component, ILayout, IWantsSize
{
    private bool isStale = true;
    private Vector2 arranged;

    public bool IsColumn { get; set; } = true;
    public float Spacing { get; set; }

    /// <summary>Left, top, right, bottom.</summary>
    public (float Left, float Top, float Right, float Bottom) Padding { get; set; }

    /// <summary>Where children lie across the direction, and all of them along it: 0 left or top, 1 right or bottom.</summary>
    public Vector2 Alignment { get; set; }

    /// <summary>Children get the full size across the direction.</summary>
    public bool FillsAcross { get; set; } = true;

    /// <summary>The own size along the direction follows the content.</summary>
    public bool FitsContent { get; set; }

    public Vector2 WantedSize
    {
        get
        {
            var along = 0f;
            var across = 0f;
            var count = 0;
            foreach (var child in Node.Children)
            {
                if (!TakesRoom(child)) continue;
                var size = WantedOf(child);
                along += IsColumn ? size.Y : size.X;
                across = Math.Max(across, IsColumn ? size.X : size.Y);
                count++;
            }

            along += Spacing * Math.Max(0, count - 1);
            return new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom)
                + (IsColumn ? new Vector2(across, along) : new Vector2(along, across));
        }
    }

    public void Invalidate() => isStale = true;

    public void Arrange()
    {
        isStale = false;
        var wanted = WantedSize;
        if (FitsContent) Frame.Size = IsColumn ? Frame.Size with { Y = wanted.Y } : Frame.Size with { X = wanted.X };
        var inside = Frame.Size - new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);
        var left = IsColumn ? Frame.Size.Y - wanted.Y : Frame.Size.X - wanted.X;
        var stretch = Node.Children.Where(TakesRoom).Sum(StretchOf);
        var start = stretch > 0 ? 0 : left * (IsColumn ? Alignment.Y : Alignment.X);

        foreach (var child in Node.Children)
        {
            if (!TakesRoom(child)) continue;
            var size = WantedOf(child);
            var more = stretch > 0 ? Math.Max(0, left) * StretchOf(child) / stretch : 0;
            size = IsColumn
                ? new Vector2(FillsAcross ? inside.X : size.X, size.Y + more)
                : new Vector2(size.X + more, FillsAcross ? inside.Y : size.Y);
            var free = inside - size;

            // A text in another width may want another height.
            isStale |= child.Frame.Size != size;
            Place(child.Frame, size, IsColumn
                ? new Vector2(Padding.Left + free.X * Alignment.X, Padding.Top + start)
                : new Vector2(Padding.Left + start, Padding.Top + free.Y * Alignment.Y));
            start += (IsColumn ? size.Y : size.X) + Spacing;
        }

        arranged = Frame.Size;
    }

    protected internal override void OnLateStep()
    {
        if (isStale || arranged != Frame.Size) Arrange();
    }

    private static void Place(Frame frame, Vector2 size, Vector2 fromTopLeft)
    {
        frame.AnchorAt(new Vector2(0, 1));
        frame.Size = size;
        frame.Position = new Vector2(fromTopLeft.X, -fromTopLeft.Y);
    }

    private static bool TakesRoom(Node node) => node.IsOn && node.Get<SizeWish>() is not { IsIgnored: true };
    private static float StretchOf(Node node) => node.Get<SizeWish>()?.Stretch ?? 0;

    private static Vector2 WantedOf(Node node)
    {
        var size = new Vector2(-1);
        foreach (var component in node.Components)
        {
            if (component is not IWantsSize wants) continue;
            var wish = wants.WantedSize;
            if (wants is SizeWish || size.X < 0) size.X = wish.X >= 0 ? wish.X : size.X;
            if (wants is SizeWish || size.Y < 0) size.Y = wish.Y >= 0 ? wish.Y : size.Y;
        }

        return new Vector2(size.X >= 0 ? size.X : node.Frame.Size.X, size.Y >= 0 ? size.Y : node.Frame.Size.Y);
    }
}
