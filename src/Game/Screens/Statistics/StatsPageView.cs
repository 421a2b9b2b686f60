using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>One page in its frame: a title, what the page is about, and three sums at the foot. Follows the game as long as it is seen.</summary>
internal abstract class StatsPageView : Component
{
    /// <summary>Of all that stands in the frame.</summary>
    protected const float Margin = 14;

    protected const float HeadingHeight = 16, IconSize = 30;

    /// <summary>Where the part between title and foot ends, counted up from the lower edge.</summary>
    protected const float FootHeight = 60;

    private const float Share = 0.9f, Top = 0.025f, TitleTop = 8, TitleHeight = 37, TitleSize = 26, NoteWidth = 200;

    private static readonly Glass Sheet = new("SheetGround",
        Tint.Hex(0x0C2032, 0.9f), Tint.Hex(0x040A12, 0.86f), LMColors.LMColorBlueGlow.WithAlpha(0.7f), LMColors.LMColorBlueGlow.WithAlpha(0.7f));

    private static readonly Drawing Ground = Shapes.Band(Sheet);

    private (long, int, TimeRatio)? told;

    public StatsPageViewController Screen { protected get; set; } = null!;
    public StatsPageRule Rule { protected get; set; } = null!;

    protected LMGame Game => Screen.Game;
    protected StatsFoot Foot { get; private set; } = null!;
    protected Length Width => Node.Width();

    /// <summary>Fills the frame, once.</summary>
    protected abstract void Build();

    /// <summary>Tells everything anew: a day has passed, or something else has happened.</summary>
    protected abstract void Tell();

    protected override void OnCreated()
    {
        var (width, height) = (Node.Parent!.Width(), Node.Parent!.Height());
        UIKit.SetToRect((1 - Share) / 2 * width, Top * height, Share * width, Length.Min(Share * height, (1 - Top) * height - PageIcons.Room), Node);
        Node.Add<Image>().Drawing = Ground;
        Foot = Node.AddChild("Foot").Add<StatsFoot>();
        Build();
        OnStep();
    }

    protected override void OnStep()
    {
        if (told == Screen.Moment) return;
        told = Screen.Moment;
        Tell();
    }

    protected void AddTitle(string text, string? icon)
    {
        if (icon is not null) AddIcon(Margin, icon).Colour = LMColors.LMColorBlueGlow;
        var x = Margin + (icon is null ? 2 : IconSize + 6);
        var title = AddText(x, TitleTop, Width - x - NoteWidth - Margin, TitleHeight, text, Lettering.Sign);
        (title.Align, title.Colour, title.Wraps, title.IsPlain) = (Align.MiddleLeft, LMColors.LMColorBlueGlow, false, true);
        UIKit.SetLabelSize(title, TitleSize);
        title.Spacing = 2;
    }

    /// <summary>Beside the title.</summary>
    protected Image AddIcon(Length x, string picture)
    {
        var icon = UIKit.AddImage(x, TitleTop + (TitleHeight - IconSize) / 2, IconSize, IconSize, Node);
        (icon.PictureName, icon.TakesTouches) = (picture, false);
        return icon;
    }

    /// <summary>At the right end of the title's line.</summary>
    protected Label AddNote()
    {
        var note = AddText(Width - NoteWidth - Margin, TitleTop, NoteWidth, TitleHeight, "", Lettering.Dialog);
        (note.Align, note.Wraps) = (Align.MiddleRight, false);
        return note;
    }

    protected Label AddHeading(Length x, Length y, string text)
    {
        var heading = AddText(x, y, Width / 2 - Margin, HeadingHeight, text, Lettering.LongText);
        (heading.Align, heading.Spacing, heading.Wraps) = (Align.MiddleLeft, 3, false);
        return heading;
    }

    protected Label AddText(Length x, Length y, Length width, Length height, string text, Lettering lettering)
    {
        var label = UIKit.AddLabel(x, y, width, height, Node);
        (label.Text, label.Colour, label.TakesTouches) = (text, Tint.White, false);
        lettering.SetOn(label);
        return label;
    }
}
