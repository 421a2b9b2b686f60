using Oravine.Core;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The diary of the game in play: what happened by chance, and what else the player was told.</summary>
public sealed class HistoryViewController : ViewController, LMSegmentedControlDelegate, IHearsBack
{
    private const float Margin = 10, TitleHeight = 30, TabsTop = 48, TabsHeight = 30, ListTop = 90, CloseSide = 44;

    private Node pages = null!;
    private Node? page;
    private HistoryEntry? open;

    /// <summary>The tutorial keeps the player on its way; the cross always leads back.</summary>
    public bool OnBack()
    {
        if (!Game.HasCompletedTutorial) return false;
        Leave();
        return true;
    }

    protected override void OnStarted()
    {
        pages = SafeArea.AddChild("Pages");
        pages.Add(new WholeWindow(isWide: false));
        var width = SafeArea.Width();
        var title = UIKit.AddLabel(CloseSide, Margin, width - 2 * CloseSide, TitleHeight, SafeArea, Lettering.Sign with { Spacing = 42 });
        (title.Text, title.Colour) = (LMLocalization.Language.Upper(StringForKey("Event Log")), Tint.White);

        Roads.AddCloseButton(SafeArea, Leave);

        var tabs = UIKit.AddSegmentControl(width / 6, TabsTop, width * 2 / 3, TabsHeight, SafeArea);
        tabs.AddButton("Events", "");
        tabs.AddButton("Notifications", "");
        tabs.ControlDelegate = this;
        tabs.ControlChanged(0);
    }

    void LMSegmentedControlDelegate.SegmentedControlIndexChanged(LMSegmentedControl segmentedControl, int index)
    {
        Choose(null);
        page?.DestroyNow();
        page = pages.AddChild("Page");
        page.Frame.FillParent();
        page.SendToBack();

        // What comes while one reads would push the lines away.
        LMDictionary[] entries = [.. Enumerable.Reverse(index == 0 ? Game.History : Game.NotificationHistory)];
        if (entries.Length == 0) TellThatThereIsNone(index, page);
        else AddList([.. entries.Select(Row)], page);
    }

    private static void AddList(ListRow[] rows, Node page)
    {
        var frame = new Area(Margin, ListTop, page.Width() / 2 - Margin, page.Height() - ListTop);
        RowsTable.Add(frame, page, () => [rows]).FollowsByItself = false;
    }

    private static void TellThatThereIsNone(int index, Node page)
    {
        var none = UIKit.AddLabel(0, ListTop, page.Width(), page.Height() - ListTop, page, Lettering.Dialog);
        none.Text = StringForKey(index == 0 ? "No random events have occurred yet." : "No notifications have occurred yet.");
    }

    private ListRow Row(LMDictionary entry)
    {
        var title = entry.ValueForKey("title") ?? "";
        return new ListRow(entry.ValueForKey("year") is { } year ? $"{year} - {title}" : title)
        {
            Key = entry,
            Subtitle = () => entry.ValueForKey("timestamp") ?? "",
            IsChosen = () => open?.Entry == entry,
            Tapped = () => Choose(entry),
        };
    }

    private void Choose(LMDictionary? entry)
    {
        open?.Leave();
        open = entry is null ? null : HistoryEntry.Open(entry, pages, ListTop);
    }
}
