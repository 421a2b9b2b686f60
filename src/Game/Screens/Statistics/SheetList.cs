/*
 * Turns rows of statistics into lines of a table inside a box. Place comes first and makes the
 * table; each Show then swaps the array of lines and asks the table to follow. A tap leads to the
 * row's site or, if it has none, to its help text.
 */
using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>One side of a sheet: a box with a line for each thing that has its part in the figure.</summary>
internal sealed class SheetList(StatsPageViewController screen) : Component
{
    private const float LineHeight = 14.7f, GapHeight = 7, BoxMargin = 6;

    private static readonly Drawing Box = Shapes.Band(new Glass("SheetBox", Tint.Hex(0x060F1A, 0.4f), Tint.Hex(0x060F1A, 0.4f),
        LMColors.LMColorBlueGlow.WithAlpha(0.3f), LMColors.LMColorBlueGlow.WithAlpha(0.3f)));

    private static readonly Tint Resting = LMColors.Locked.WithAlpha(0.6f);

    /// <summary>
    /// Empty from the start, so that the table has something to read before the first Show.
    /// </summary>
    private ListRow[] lines = [];
    private TableView table = null!;

    public void Place(Area frame)
    {
        UIKit.SetToRect(frame.X, frame.Y, frame.Width, frame.Height, Node);
        Node.Add<Image>().Drawing = Box;
        // The function reads the field each time, which is how the table gets the arrays that Show
        // puts there later.
        table = RowsTable.Add(new(0, BoxMargin, frame.Width, frame.Height - 2 * BoxMargin), Node, () => [lines]);
        table.Spacing = 0;
    }

    public void Show(ImmutableArray<StatsRow> rows)
    {
        // A group's first row brings a gap with it: three rows of which one begins a group make
        // four lines.
        lines = [.. rows.SelectMany(row => row.BeginsGroup ? new[] { Gap(row), Line(row) } : [Line(row)])];
        table.FollowSoon();
    }

    /// <summary>
    /// The prefix keeps this key apart from that of the row below it.
    /// </summary>
    private static ListRow Gap(StatsRow row) => new("") { Key = $"gap {row.Key}", Length = GapHeight, HasFrame = false, CanTap = false };

    private ListRow Line(StatsRow row)
    {
        // Kept for one line only; the next Show makes new lines, and with them new figures.
        string? figure = null; // it is asked for again and again
        return new(row.Name)
        {
            Key = row.Key, Length = LineHeight, HasFrame = false,
            Figure = () => figure ??= Lettering.WithGlowingUnits(row.Text),
            SmallLetters = row.IsHeading || row.Help.Length > 0 ? LMColors.LMColorBlueGlow : row.IsResting ? Resting : Tint.White,
            CanTap = row.Site is not null || row.Help.Length > 0,
            Tapped = () => Tap(row),
        };
    }

    private void Tap(StatsRow row)
    {
        // The site wins if a row has help as well. Without a site the help is not empty here,
        // because CanTap asks for one of the two.
        if (row.Site is not null) screen.LMSiteWasTapped(row.Site, row.Thing);
        else TRPopupView.New<LMMultipleMessagePopup>(Stage, "TutorialPopup").TutorialMultiStepWithTitleAndMessageAndHighlightFrame(
            FloodingRisk.Title, row.Help, default, LMMultipleMessagePopup.FramePosition.BottomRight);
    }
}
