using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The lines of a chat, one below the other: each speaker's at his side, with a hairline there.</summary>
public sealed class ChatView : Component
{
    private const float Left = 166, Width = 388, Height = 351, TopMargin = 40;
    private const float TextMargin = 12, WidestText = 268, Gap = 14, LineWidth = 0.75f, EdgeHeight = 26;

    /// <summary>Of the way to the end, in a second.</summary>
    private const float ScrollPace = 0.7f, NearlyThere = 0.005f;

    private static readonly Lettering Spoken = new("Montserrat-Light", 14), Notice = new("Montserrat-Regular", 9, 15);
    private static readonly Tint Green = Tint.Hex(0x81FFB3), Ember = Tint.Hex(0xFF8E81);

    private ScrollArea area = null!;
    private Node lines = null!;
    private float bottom = TopMargin;
    private bool isFollowing;

    public void GoToEnd() => area.VerticalPosition = 0;

    /// <param name="text">In the player's language. It types itself.</param>
    public LMTypingText Add(char speaker, string text)
    {
        var (colour, side) = speaker switch
        {
            'A' => (Green, Align.UpperLeft), 'R' or 'N' => (Ember, Align.UpperRight), _ => (LMColors.LMColorBlueGlow, Align.UpperCentre),
        };
        var typing = lines.AddChild("TypingText").Add<LMTypingText>();
        (side == Align.UpperCentre && speaker != Story.Player ? Notice : Spoken).SetOn(typing);
        typing.Style = typing.Style with { BestFit = false, Align = side == Align.UpperCentre ? side : Align.UpperLeft, LineSpacing = 1.36f };
        typing.Colour = colour;
        typing.TakesTouches = false;
        typing.FullString = text;

        var room = side == Align.UpperCentre ? Width : WidestText;
        UIKit.SetToRect(0, bottom, room, 0, typing.Node);
        if (side != Align.UpperCentre) typing.Node.SetWidth(MathF.Ceiling(typing.Layout.Box.Width) + 1);
        typing.Node.SetHeight(typing.PreferredHeight);
        if (side == Align.UpperLeft) typing.Node.SetLeft(TextMargin);
        if (side == Align.UpperRight) typing.Node.SetRight(Width - TextMargin);
        if (side != Align.UpperCentre) AddHairline(colour, side == Align.UpperLeft ? 0 : Width - LineWidth, typing.Node);

        bottom += typing.Node.Height() + Gap;
        lines.SetHeight(bottom);
        isFollowing = true;
        return typing;
    }

    protected override void OnCreated()
    {
        UIKit.SetToRect(Left, 0, Width, Height, Node);
        Node.Add<Image>().Colour = Tint.Clear;
        area = Node.Add<ScrollArea>();
        lines = Node.AddChild("Lines");
        UIKit.SetToRect(0, 0, Width, bottom, lines);

        // What was said before leaves into the dark sky, not through a cut.
        var edge = UIKit.AddImage(0, 0, Width, EdgeHeight, Node);
        (edge.Colour, edge.ColourBelow, edge.KeepsAspect, edge.TakesTouches) = (Tint.Black, Tint.Black.WithAlpha(0), false, false);
    }

    /// <summary>Goes to each new line once; then the player may read again what was said before.</summary>
    protected override void OnStep()
    {
        if (!isFollowing || area.IsHeld) return;
        isFollowing = area.Room.Y > 0 && area.VerticalPosition >= NearlyThere;
        if (isFollowing) area.VerticalPosition = Math.Max(0, area.VerticalPosition - ScrollPace * Stage.Time.Delta);
    }

    private void AddHairline(Tint colour, float x, Node text)
    {
        var line = UIKit.AddImage(x, text.Top(), LineWidth, text.Height(), lines);
        line.Colour = colour.WithAlpha(0.7f);
        line.TakesTouches = false;
    }
}
