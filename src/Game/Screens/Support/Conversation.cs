using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The messages of a conversation one below the other. The newest is seen as soon as it comes.</summary>
internal sealed class Conversation : Component
{
    private const float Gap = 9;

    private ScrollArea area = null!;
    private Node column = null!;
    private (SolvaneThread? Thread, string? Outgoing) shown;

    /// <param name="outgoing">What the player has just sent.</param>
    public void Show(SolvaneThread thread, string? outgoing)
    {
        if (ReferenceEquals(thread, shown.Thread) && outgoing == shown.Outgoing) return;

        var isNews = shown.Thread is null || thread.Messages.Count > shown.Thread.Messages.Count || outgoing is not null;
        shown = (thread, outgoing);
        var offset = area.Offset.Y;
        UIKit.DestroyAllChildren(column);
        var top = 0f;
        foreach (var message in thread.Messages) top += ChatBubble.Add(message.Body, message.IsFromPlayer, top, column) + Gap;
        if (outgoing is not null) top += ChatBubble.Add(outgoing, isFromPlayer: true, top, column, isOnItsWay: true) + Gap;
        column.SetHeight(Math.Max(0, top - Gap));
        Rest();
        area.Offset = new Vector2(0, isNews ? area.Room.Y : Math.Min(offset, area.Room.Y));
    }

    /// <summary>What covers its lower end pushes the newest message up.</summary>
    public void SetHeight(float height)
    {
        if (Math.Abs(Node.Height() - height) < 0.5f) return;

        var isAtEnd = area.Offset.Y >= area.Room.Y - 1;
        Node.SetHeight(height);
        Rest();
        if (isAtEnd) area.Offset = new Vector2(0, area.Room.Y);
    }

    /// <summary>A few messages lie at the foot, near the field.</summary>
    private void Rest()
    {
        var height = Math.Min(Node.Height(), column.Height());
        UIKit.SetToRect(0, Node.Height() - height, Frame.Width, height, area.Node);
    }

    protected override void OnCreated()
    {
        var ground = Node.AddChild("Area").Add<Image>();
        ground.Colour = Tint.Clear;
        area = ground.Node.Add<ScrollArea>();
        area.Node.Add<SoftEdge>();
        column = area.Node.AddChild("Messages");
        UIKit.SetToRect(0, 0, Frame.Width, 0, column);
    }
}
