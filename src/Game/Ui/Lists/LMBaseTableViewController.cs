using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Hears of a tap on any row. Usually a row says for itself what it does (<see cref="ListRow.Tapped"/>).</summary>
public interface LMTableViewDelegate
{
    void DidSelectRowInTableViewAtIndexPath(TableView tableView, TSIndexPath indexPath);
}

/// <summary>The base of every list from top to bottom.</summary>
public abstract class LMBaseTableViewController : LMBaseListController
{
    public TableView TableView { get; private set; } = null!;
    public LMTableViewDelegate? TableViewDelegate { get; set; }

    /// <summary>From the upper left corner of the safe area, or of another parent.</summary>
    public void SetupTableView(Length x, Length y, Length width, Length height, Node? parent = null) =>
        TableView = Setup<TableView>("TableView", x, y, width, height, parent);

    public virtual void DidSelectRowInTableViewAtIndexPath(TableView tableView, TSIndexPath indexPath)
    {
        Blip();
        TableViewDelegate?.DidSelectRowInTableViewAtIndexPath(tableView, indexPath);
    }

    /// <summary>Where a row is seen now, in the frame of the list's parent: y counts from its upper edge, downwards negative.</summary>
    public Area GetRectForRowAtIndexPath(TableView tableView, TSIndexPath indexPath)
    {
        var row = tableView.Plan.RowOf(indexPath);
        var top = tableView.Frame.Y - tableView.Plan.StartOf(row) + tableView.ScrollY;
        return new(tableView.Frame.X, top, tableView.Frame.Width, tableView.Plan[row].Length);
    }

    /// <summary>Where the row is that stands for something; empty when there is none.</summary>
    public Area RowOf(object key)
    {
        var plan = TableView.Plan;
        for (var row = 0; row < plan.Count; row++)
        {
            if (key.Equals(plan[row].Key)) return GetRectForRowAtIndexPath(TableView, plan.PathOf(row));
        }

        return default;
    }

    /// <summary>Scrolls to what a row stands for, if it is there, so that one more row is seen above it.</summary>
    public void Show(object key)
    {
        if (RowOf(key) is { IsEmpty: false } row) TableView.ScrollY += TableView.Frame.Position.Y - row.Y - row.Height - TableView.Gap;
    }

    public void FadeTableIn(float duration, float delay = 0) => Fade(duration, delay, fadeIn: true);

    /// <summary>The list goes at its end, and this controller with it.</summary>
    public void FadeTableOut(float duration, float delay = 0) => Fade(duration, delay, fadeIn: false);

    protected override void Select(TSIndexPath path)
    {
        var row = TableView.Plan.RowOf(path);
        if (TableView.Plan[row].IsChosen is not null) TableView.Uncover(row);
        DidSelectRowInTableViewAtIndexPath(TableView, path);
    }
}
