using Oravine.Engine;

namespace Oravine.Game;

/// <summary>At the right edge of what scrolls, a thin line that tells where one reads. Gone when all can be seen.</summary>
internal sealed class ScrollLine : Component
{
    /// <summary>What the text should leave free for it.</summary>
    public const float Room = 12;

    private const float Width = 2;

    private Image track = null!, part = null!;

    public ScrollArea Area { get; set; } = null!;

    public void Refresh()
    {
        var (room, content) = (Frame.Size, Area.Content?.Height ?? 0);
        track.IsEnabled = part.IsEnabled = Area.Room.Y > 0.5f;
        if (!track.IsEnabled) return;

        var seen = room.Y / content;
        var top = Math.Clamp((1 - Area.VerticalPosition) * (1 - seen), 0, 1 - seen);
        UIKit.SetToRect(room.X - Width, 0, Width, room.Y, track.Node);
        UIKit.SetToRect(room.X - Width, top * room.Y, Width, seen * room.Y, part.Node);
    }

    protected override void OnCreated()
    {
        track = AddLine("Track", 0.16f);
        part = AddLine("Part", 0.75f);
    }

    protected override void OnLateStep() => Refresh();

    private Image AddLine(string name, float opacity)
    {
        var line = Node.AddChild(name).Add<Image>();
        line.Colour = LMColors.LMColorBlueGlow.WithAlpha(opacity);
        line.TakesTouches = false;
        return line;
    }
}
