using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A table whose rows say for themselves what a tap does. For lists that need no class of their own.</summary>
/// <param name="sections">Asked again and again.</param>
public sealed class RowsTable(Func<IEnumerable<IReadOnlyCollection<ListRow>>> sections) : LMBaseTableViewController
{
    public static TableView Add(Area frame, Node parent, Func<IEnumerable<IReadOnlyCollection<ListRow>>> sections)
    {
        var table = parent.AddChild("Rows").Add(new RowsTable(sections));
        table.SetupTableView(frame.X, frame.Y, frame.Width, frame.Height, parent);
        return table.TableView;
    }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() => sections();
}
