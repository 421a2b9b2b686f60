using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// What the interface shows, in drawing order: the tree's order, across nested canvases. The list is made anew only
/// when the tree changed.
/// </summary>
public sealed class Interface(Stage stage)
{
    private readonly record struct Entry(Graphic? Graphic, IClip? Clip, bool ClipEnds, int Group);
    private readonly record struct GroupEntry(Group Group, int Above);

    private readonly List<Entry> entries = [];
    private readonly List<GroupEntry> groups = [];
    private float[] opacities = [];
    private long version = -1;

    /// <summary>Space needs no drawing, nor does the interface as far as it lies behind the same graphic.</summary>
    public bool HidesSpace => FirstSeen() > 0;

    /// <summary>Arranges what waits for it, then draws.</summary>
    public void Paint(Painter painter)
    {
        var first = FirstSeen();
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (entry.Clip is { } clip)
            {
                if (entry.ClipEnds) painter.EndClip();
                else painter.BeginClip(clip.ClipArea, clip.SoftEdges);
                continue;
            }

            var opacity = Opacity(entry);
            if (i >= first && opacity > 0.002f) entry.Graphic!.PaintGuarded(painter, opacity);
        }
    }

    /// <summary>The graphics under a point that take touches, the top-most first.</summary>
    public IEnumerable<Graphic> Under(Vector2 point)
    {
        Refresh();
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            if (entry.Graphic is not { TakesTouches: true } graphic || !Takes(entry.Group)) continue;
            if (IsClipped(graphic, point) || !graphic.IsHit(point)) continue;
            yield return graphic;
        }
    }

    /// <summary>The graphics that are seen now, in drawing order.</summary>
    public IEnumerable<(Graphic Graphic, float Opacity)> Shown()
    {
        Refresh();
        foreach (var entry in entries)
            if (entry.Graphic is { } graphic) yield return (graphic, OpacityOf(entry.Group));
    }

    public static bool IsInteractive(Node node)
    {
        for (var at = node; at is not null; at = at.Parent)
            if (at.Get<Group>() is { IsInteractive: false }) return false;
        return true;
    }

    /// <summary>The last graphic that hides all before it, else the first of all.</summary>
    private int FirstSeen()
    {
        Refresh();
        for (var i = 0; i < groups.Count; i++)
            opacities[i] = groups[i].Group.Opacity * (groups[i].Above < 0 ? 1 : opacities[groups[i].Above]);

        for (var i = entries.Count - 1; i > 0; i--)
            if (entries[i].Graphic is { HidesAllBehind: true } && Opacity(entries[i]) >= 1) return i;
        return 0;
    }

    private float Opacity(in Entry entry) => entry.Group < 0 ? 1 : opacities[entry.Group];

    private static bool IsClipped(Graphic graphic, Vector2 point)
    {
        for (var at = graphic.Node.Parent; at is not null; at = at.Parent)
            if (at.Get<IClip>() is { } clip && !clip.ClipArea.Contains(point)) return true;
        return false;
    }

    private float OpacityOf(int group)
    {
        var opacity = 1f;
        for (; group >= 0; group = groups[group].Above) opacity *= groups[group].Group.Opacity;
        return opacity;
    }

    private bool Takes(int group)
    {
        for (; group >= 0; group = groups[group].Above)
            if (!groups[group].Group.TakesTouches) return false;
        return true;
    }

    private void Refresh()
    {
        if (version == stage.TreeVersion) return;
        version = stage.TreeVersion;
        entries.Clear();
        groups.Clear();
        Collect(stage.Root, -1);
        Collect(stage.Kept, -1);
        if (opacities.Length < groups.Count) opacities = new float[groups.Count * 2];
    }

    private void Collect(Node node, int group)
    {
        if (!node.IsOn) return;
        IClip? clip = null;
        foreach (var component in node.Components)
        {
            if (!component.IsEnabled || component is not Group own) continue;
            groups.Add(new GroupEntry(own, group));
            group = groups.Count - 1;
        }

        foreach (var component in node.Components)
        {
            if (!component.IsEnabled) continue;
            if (component is Graphic graphic) entries.Add(new Entry(graphic, null, false, group));
            if (component is IClip found) clip = found;
        }

        if (clip is not null) entries.Add(new Entry(null, clip, false, group));
        foreach (var child in node.Children) Collect(child, group);
        if (clip is not null) entries.Add(new Entry(null, clip, true, group));
    }
}

/// <summary>
/// Cuts what lies below its node at a rectangle. Without one that covers more, nothing is seen left and right of the field.
/// </summary>
public interface IClip
{
    /// <summary>In canvas units.</summary>
    Rect ClipArea { get; }

    SoftEdges SoftEdges => default;
}

/// <summary>How far inside each edge of a clip things begin to fade out towards it, in canvas units.</summary>
public readonly record struct SoftEdges(float Left, float Lower, float Right, float Upper);
