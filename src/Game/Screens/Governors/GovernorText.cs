using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Who a governor is and what he does: his story, his skills with their figures, his boost and his city. Scrolls when it is long.</summary>
internal sealed class GovernorText(LMGame game, LMGovernor governor) : Component
{
    private const float Gap = 8, IconSize = 14, RowHeight = 18, TextLeft = 24, LineHeight = 0.75f, LineSpacing = 1.45f;

    private const float CaptionSize = 9.5f, CaptionIdeographs = 12;

    private Node column = null!;

    /// <summary>Of all letters but the captions.</summary>
    public float Size { get; init; } = Lettering.LongText.Size;

    protected override void OnStarted()
    {
        var area = Node.AddChild("Viewport").Add<ScrollArea>();
        area.Frame.FillParent();
        area.Node.Add<Image>().Colour = Tint.Clear;
        area.Node.Add<SoftEdge>();
        column = area.Node.AddChild("Content");
        UIKit.SetToRect(0, 0, Frame.Width - ScrollLine.Room, 0, column);
        var stack = column.Add<Stack>();
        (stack.Spacing, stack.FitsContent) = (Gap, true);
        Node.Add<ScrollLine>().Area = area;

        AddWords(StringForKey(governor.Rule.Story));
        AddHairline();
        AddWords(WithCaption(StringForKey("EFFECTS:")));
        AddSkills([.. governor.EffectList()]);
        if (governor.PowerText() + governor.AssignmentText(game) == "") return;

        AddHairline();
        if (governor.PowerText() is { Length: > 0 } power) AddWords(WithCaption(power));
        if (governor.AssignmentText(game) is { Length: > 0 } assignment) AddWords(WithCaption(Lettering.Literal(assignment)));
    }

    /// <summary>What stands before the colon glows.</summary>
    private static string WithCaption(string text)
    {
        var end = text.IndexOfAny([':', '：']) + 1;
        var size = Lettering.HasIdeographs ? CaptionIdeographs : CaptionSize;
        return FormattableString.Invariant($"<size={size}><color=#81CDFF>{text[..end]}</color></size>{text[end..]}");
    }

    private void AddWords(string text)
    {
        var words = column.AddChild("Text").Add<Label>();
        Lettering.LongText.SetOn(words);
        words.Style = words.Style with { BestFit = false, Size = Size, LineSpacing = LineSpacing, Align = Align.UpperLeft };
        (words.Text, words.TakesTouches) = (text, false);
    }

    private void AddSkills(GovernorSkillRule[] skills)
    {
        var list = column.AddChild("Skills");
        UIKit.SetToRect(0, 0, column.Width(), skills.Length * RowHeight, list);
        for (var i = 0; i < skills.Length; i++)
        {
            var icon = UIKit.AddImage(0, i * RowHeight + (RowHeight - IconSize) / 2, IconSize, IconSize, list);
            (icon.PictureName, icon.Colour, icon.TakesTouches) = (skills[i].Icon, GovernorPictures.ColourOf(skills[i].Tone), false);
            var text = UIKit.AddLabel(TextLeft, i * RowHeight, column.Width() - TextLeft, RowHeight, list, Lettering.LongText);
            UIKit.SetLabelSize(text, Size);
            (text.Align, text.Colour, text.TakesTouches, text.Text) = (Align.MiddleLeft, Tint.White, false, governor.EffectText(skills[i]));
        }
    }

    private void AddHairline()
    {
        var line = UIKit.AddImage(0, 0, column.Width(), LineHeight, column);
        (line.KeepsAspect, line.TakesTouches, line.Colour) = (false, false, LMColors.LMColorBlueGlow.WithAlpha(0.5f));
    }
}
