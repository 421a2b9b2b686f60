using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// A text that shrinks a little when it is longer than its room, and scrolls when that doesn't help. A thin line then
/// tells where one reads.
/// </summary>
public sealed class ScrollTextView : Component
{
    private const float Slack = 0.1f, FadingPart = 0.25f;

    // A single line too many isn't worth scrolling for.
    private const float LastSqueeze = 0.85f;

    private ScrollLine line = null!;
    private (Vector2 Room, string Text, float Size) arranged;

    public float Size { get; set; } = Lettering.LongText.Size;

    /// <summary>Rather scrolls than becoming smaller, unless a little less saves the scrolling.</summary>
    public float SmallestSize { get; set; } = Lettering.LongText.Size;

    /// <summary>The line's room stays free, whether the text scrolls or not.</summary>
    public bool KeepsLineAside { get; set; }

    public Label Label { get; private set; } = null!;
    public ScrollArea Area { get; private set; } = null!;

    /// <summary>That shows all of the text at once.</summary>
    public float WholeHeight
    {
        get
        {
            Arrange();
            return Label.PreferredHeight;
        }
    }

    protected override void OnCreated()
    {
        Area = Node.AddChild("Viewport").Add<ScrollArea>();
        Area.Frame.FillParent();
        Area.Node.Add<SoftEdge>().Part = FadingPart;
        Label = Area.Node.AddChild("Content").Add<Label>();
        Label.Align = Align.UpperLeft;
        Label.Text = "";
        line = Node.Add<ScrollLine>();
        line.Area = Area;
    }

    protected override void OnStarted() => Arrange();

    protected override void OnLateStep()
    {
        if (arranged != (Frame.Size, Label.Text, Size)) Arrange();
    }

    /// <summary>What is shorter than the room stands in it by its alignment.</summary>
    public void Arrange()
    {
        var isNew = arranged.Text != Label.Text;
        var room = Frame.Size;
        var top = isNew ? 0 : Label.Node.Top();
        UIKit.SetToRect(0, 0, room.X - (KeepsLineAside ? ScrollLine.Room : 0), room.Y, Label.Node);
        var smallest = Math.Min(Size, SmallestSize);
        var isLong = !Fits(smallest) && (smallest == Size || !Fits(smallest * LastSqueeze));
        if (isLong)
        {
            Label.Style = Label.Style with { BestFit = false, Size = smallest };
            Label.Node.SetWidth(room.X - ScrollLine.Room);
            Label.Node.SetHeight(Label.PreferredHeight);
            Label.Node.SetTop(top);
        }

        line.Refresh();
        arranged = (room, Label.Text, Size);
    }

    private bool Fits(float smallest)
    {
        Label.Style = Label.Style with { BestFit = true, Size = Size, MaxSize = Size, MinSize = smallest };
        return Label.Layout.Box.Height <= Frame.Height + Slack;
    }
}
