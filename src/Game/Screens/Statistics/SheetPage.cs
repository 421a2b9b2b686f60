/*
 * Shows one figure of the planet with two lists of causes, three sums at the foot and, at times, a
 * cover over it all. Build makes the fixed parts from a first sheet; Tell fetches a new sheet and
 * refreshes note, lists, sums and cover. The base class calls Tell whenever the screen's Moment
 * changes.
 */
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>One figure of the planet, with all that lowers it on the left and all that raises it on the right.</summary>
internal sealed class SheetPage : StatsPageView
{
    private const float HelpTop = 47, HelpHeight = 54, HelpSize = 11, HeadingTop = 111, ListTop = 127, ListBottom = 70, Gap = 6;

    private StatsSheet sheet = null!;
    private SheetList left = null!, right = null!;
    private Label note = null!;
    private SheetCover? cover;

    protected override void Build()
    {
        sheet = StatsSheet.Of(Game, Rule.Page);
        AddTitle(StringForKey(Rule.Title), Rule.Icon);
        note = AddNote();
        var help = AddText(Margin, HelpTop, Width - 2 * Margin, HelpHeight, sheet.Help, Lettering.LongText);
        (help.Align, help.LineSpacing, help.MaxSize) = (Align.UpperLeft, 1.5f, HelpSize);

        left = AddList(Margin, sheet.LeftHeading);
        right = AddList(Width / 2 + Gap, sheet.RightHeading);
        // Tell is not called here: the ratio is part of Moment, so the new unit shows at the next
        // step.
        Foot.HearMiddle(() => Screen.TimeRatio = sheet.Growth.NextUnit(Screen.TimeRatio));
    }

    protected override void Tell()
    {
        sheet = StatsSheet.Of(Game, Rule.Page);
        note.Text = sheet.Note;
        left.Show(sheet.Left);
        right.Show(sheet.Right);
        Foot.Show(sheet.Current, sheet.GrowthIn(Screen.TimeRatio), sheet.Goal,
            isLoss: sheet is { IsPaused: false, Growth: { IsMoney: true, PerMinute: < 0 } });
        // An equal cover stays as it is, and so does a page without one, since null equals null.
        if (sheet.Cover == cover?.Shown) return;

        cover?.Node.Destroy();
        cover = sheet.Cover is null ? null : Node.AddChild("Cover").Add(new SheetCover(sheet.Cover, Screen.OpenBiosphere));
    }

    private SheetList AddList(Length x, string heading)
    {
        AddHeading(x, HeadingTop, heading);
        var list = Node.AddChild("List").Add(new SheetList(Screen));
        // The left list ends 6 before the middle and the right one begins 6 after it, each 14 from
        // the page's edge.
        list.Place(new(x, ListTop, Width / 2 - Margin - Gap, Node.Height() - ListTop - ListBottom));
        return list;
    }
}
