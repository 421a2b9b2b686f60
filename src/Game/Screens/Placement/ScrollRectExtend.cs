using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// The window through which a map is seen: a drag moves the map, the wheel brings it nearer to the pointer, and a tap
/// is told as a point of the map.
/// </summary>
public sealed class ScrollRectExtend : Component, IHearsClick, IHearsWheel
{
    private const float MaxZoom = 2, ZoomStep = 0.1f;

    private ScrollArea area = null!;
    private float zoom = 1;

    /// <summary>As large as the window at first. What stands on it belongs into <see cref="Markers"/>.</summary>
    public Node Map { get; private set; } = null!;

    /// <summary>Over the map; told in the map's first size, it grows with it.</summary>
    public Node Markers { get; private set; } = null!;

    /// <summary>Where the map was tapped, as fractions from its left and its top edge.</summary>
    public event Action<Vector2>? Tapped;

    /// <summary>On the canvas, wherever the map lies now.</summary>
    public Vector2 PlaceOf(Vector2 mapPoint)
    {
        var shown = Map.Frame.OnCanvas;
        return new Vector2(shown.X + mapPoint.X * shown.Width, shown.Top - mapPoint.Y * shown.Height);
    }

    public void OnClick(PointerEvent e)
    {
        var point = PointAt(e.At);
        if (point is { X: >= 0 and <= 1, Y: >= 0 and <= 1 }) Tapped?.Invoke(point);
    }

    public void OnWheel(PointerEvent e, float notches)
    {
        var held = PointAt(e.At);
        zoom = Math.Clamp(zoom + notches * ZoomStep, 1, MaxZoom);
        UIKit.SetToRect(Map.Left(), Map.Top(), Frame.Width * zoom, Frame.Height * zoom, Map);
        Markers.Frame.Scale = new Vector2(zoom);

        // What lay under the pointer stays there, as far as the map reaches.
        var gone = (PlaceOf(held) - e.At) * Frame.Size / Frame.OnCanvas.Size;
        area.Velocity = default;
        area.Offset = Vector2.Clamp(area.Offset + new Vector2(gone.X, -gone.Y), default, area.Room);
    }

    protected override void OnCreated()
    {
        // Added after this one, it leaves the wheel to it.
        area = Node.Add<ScrollArea>();
        (area.Horizontal, area.IsElastic) = (true, false);
        Map = Node.AddChild("Map");
        UIKit.SetToRect(0, 0, Frame.Width, Frame.Height, Map);
        Markers = Map.AddChild("Markers");
        UIKit.SetToRect(0, 0, Frame.Width, Frame.Height, Markers);
    }

    private Vector2 PointAt(Vector2 canvas)
    {
        var shown = Map.Frame.OnCanvas;
        return new Vector2((canvas.X - shown.X) / shown.Width, (shown.Top - canvas.Y) / shown.Height);
    }
}
