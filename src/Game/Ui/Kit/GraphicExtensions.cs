using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// A view's frame, measured from its parent's upper left corner with y upwards: what lies below the parent's upper edge
/// has a top of 0 or less. What is read can be written back.
/// </summary>
public static partial class GraphicExtensions
{
    public static Length Top(this Node view) => view.Frame.Y;
    public static Length Left(this Node view) => view.Frame.X;
    public static Length Width(this Node view) => view.Frame.Width;
    public static Length Height(this Node view) => view.Frame.Height;
    public static Length Bottom(this Node view) => view.Top() - view.Height();
    public static Length Right(this Node view) => view.Left() + view.Width();
    public static Vector2 Center(this Node view) => view.Frame.Position + new Vector2(view.Width(), -view.Height()) / 2;

    /// <summary>Left, top, and the size as it is drawn.</summary>
    public static Area Frame(this Node view) =>
        new(view.Left(), view.Top(), view.Width() * view.Frame.Zoom, view.Height() * view.Frame.Zoom);

    public static void SetTop(this Node view, Length top) => view.Frame.Y = top;
    public static void SetLeft(this Node view, Length left) => view.Frame.X = left;
    public static void SetBottom(this Node view, Length bottom) => view.SetTop(bottom + view.Height());
    public static void SetRight(this Node view, Length right) => view.SetLeft(right - view.Width());
    public static void SetWidth(this Node view, Length width) => view.Frame.Width = Length.Abs(width);
    public static void SetHeight(this Node view, Length height) => view.Frame.Height = Length.Abs(height);

    /// <summary>Unlike the other setters it takes y as the way down, whatever its sign.</summary>
    public static void SetCenter(this Node view, Vector2 center) =>
        view.Frame.Position = new Vector2(center.X - view.Width() / 2, view.Height() / 2 - Math.Abs(center.Y));

    /// <summary>Of this graphic alone; <see cref="UIKit.SetOpacity"/> fades all below and decides about touches.</summary>
    public static void SetOpacity(this Graphic graphic, float opacity) => graphic.Colour = graphic.Colour.WithAlpha(opacity);

    /// <summary>The view itself or the first below it, switched-off ones included.</summary>
    public static Node? GetChildWithTag(this Node view, string tag) => view.FindBelow(tag);

    public static Node? GetChildGameObject(this Node view, string name) => view.FindBelow(name);

    /// <summary>Among what is switched on: either the view itself or only what lies below it.</summary>
    public static Node? GetChildGameObject(this Node view, string name, bool includeParent) =>
        view.WithAllBelow().FirstOrDefault(node => node.IsActive && node.Name == name && node == view == includeParent);

    public static T? GetChildComponent<T>(this Node view, bool includeParent) where T : class => view.WithAllBelow()
        .Where(node => node.IsActive && node == view == includeParent)
        .Select(node => node.Get<T>()).FirstOrDefault(found => found is not null);

    public static readonly Tint DarkGray = Tint.Hex(0x555555), LightGray = Tint.Hex(0xAAAAAA);

    public static Tint ColorWithAlpha(this Tint color, float alpha) => color.WithAlpha(alpha);
    public static Tint LighterColor(this Tint color) => new(color.R * 1.33f, color.G * 1.33f, color.B * 1.33f, color.A);
    public static Tint DarkerColor(this Tint color) => new(color.R * 0.75f, color.G * 0.75f, color.B * 0.75f, color.A);

    public static void AddOutline(this Node cell, bool isWhite) => cell.AddOutline(isWhite ? Tint.White : LMColors.LMColorBlueGlow);

    /// <summary>In canvas units: 1, but never less than a pixel, or the card would leave it out here and there.</summary>
    public static float OutlineWidth(this Stage stage) => Math.Max(1, 1 / stage.Screen.PixelsPerUnit);

    /// <summary>A frame inside the view, which keeps to its size. The first one stays.</summary>
    public static void AddOutline(this Node cell, Tint color)
    {
        if (cell.FindBelow("Outline-Top") is not null) return;
        var line = cell.Stage.OutlineWidth();
        // The upright ones stand between the others: a faint line would be brighter where it is drawn twice.
        AddEdge("Outline-Top", new Vector2(0, 1), Vector2.One, new Vector2(0, line));
        AddEdge("Outline-Right", new Vector2(1, 0), Vector2.One, new Vector2(line, -2 * line));
        AddEdge("Outline-Bottom", Vector2.Zero, new Vector2(1, 0), new Vector2(0, line));
        AddEdge("Outline-Left", Vector2.Zero, new Vector2(0, 1), new Vector2(line, -2 * line));

        void AddEdge(string name, Vector2 from, Vector2 to, Vector2 extra)
        {
            var edge = cell.AddChild(name).Add<Image>();
            edge.Colour = color;
            edge.TakesTouches = false;
            edge.Frame.AnchorMin = from;
            edge.Frame.AnchorMax = to;
            edge.Frame.Pivot = new Vector2(from.X == to.X ? from.X : 0.5f, from.Y == to.Y ? from.Y : 0.5f);
            edge.Frame.Position = Vector2.Zero;
            edge.Frame.Extra = extra;
        }
    }

    public static void RemoveOutline(this Node cell)
    {
        foreach (var edge in cell.WithAllBelow().Where(node => node.Name.StartsWith("Outline-", StringComparison.Ordinal)).ToArray())
            edge.DestroyNow();
    }
}
