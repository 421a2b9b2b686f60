using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A sheet of paper for letters. What is longer scrolls, and the caret stays in view.</summary>
public sealed class WritingField : Component
{
    private const float Margin = 8, Side = 11, LetterSize = 13;

    private ScrollArea area = null!;
    private Rect caret;

    public InputField Field { get; private set; } = null!;

    public string Text { get => Field.Text; set => Field.Text = value; }

    /// <summary>That shows all of the text at once.</summary>
    public float WholeHeight => Field.Label.PreferredHeight + 2 * Margin;

    public static WritingField Add(Length x, Length y, Length width, Length height, Node parent)
    {
        var paper = parent.AddChild("WritingField").Add<Image>();
        paper.Drawing = Shapes.Plate(Glass.Paper);
        paper.Shadow = new Shadow(LMColors.LMColorBlueGlow.WithAlpha(0.35f), Blur: 8);
        UIKit.SetToRect(x, y, width, height, paper.Node);
        return paper.Node.Add<WritingField>();
    }

    /// <summary>How texts stand in fields that take more than a name.</summary>
    public static void SetLetters(InputField field)
    {
        foreach (var words in new[] { field.Label, field.Placeholder })
        {
            words.Align = Align.MiddleLeft;
            UIKit.SetLabelSize(words, LetterSize);
            words.Frame.Extra = new Vector2(-2 * Side, 0);
        }
    }

    protected override void OnCreated()
    {
        area = Node.AddChild("Area").Add<ScrollArea>();
        area.Frame.FillParent();
        Field = Prefabs.InputField(area.Node);
        Field.HasLines = true;
        var paper = Field.Node.Get<Image>()!;
        (paper.Drawing, paper.Shadow, paper.Colour) = (null, null, Tint.Clear);
        SetLetters(Field);
        foreach (var words in new[] { Field.Label, Field.Placeholder })
        {
            words.Style = words.Style with { BestFit = false, Align = Align.UpperLeft };
            words.Frame.Extra -= new Vector2(0, 2 * Margin);
        }

        UIKit.SetToRect(0, 0, Frame.Width, Frame.Height, Field.Node);
    }

    protected override void OnLateStep()
    {
        Field.Node.SetWidth(Frame.Width);
        Field.Node.SetHeight(Math.Max(Frame.Height, WholeHeight));
        if (Field.CaretPlace == caret && area.Offset.Y <= area.Room.Y) return;

        caret = Field.CaretPlace;
        var (top, bottom) = (caret.Y, caret.Y + caret.Height + 2 * Margin);
        var offset = Math.Clamp(area.Offset.Y, bottom - Frame.Height, Math.Max(top, bottom - Frame.Height));
        area.Offset = new Vector2(0, Math.Clamp(offset, 0, area.Room.Y));
    }
}
