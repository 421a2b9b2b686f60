using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game.Tests;

/// <summary>A table in the middle of a safe area that writes down what is chosen.</summary>
public sealed class TestTable : LMBaseTableViewController
{
    public List<string> Names { get; } = [];
    public List<string> Chosen { get; } = [];

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() =>
    [
        [ListRow.Heading("Towns", "Where people live.", "Zone_5"), .. Names.Select(Town), ListRow.Plus("+ New Town")],
        [ListRow.Heading("Others", "Where nobody lives.", "Icon_Outpost")],
    ];

    public override void DidSelectRowInTableViewAtIndexPath(TableView tableView, TSIndexPath indexPath) =>
        Chosen.Add(indexPath.Row <= Names.Count ? Names[indexPath.Row - 1] : "new");

    public static (Headless Ui, TestTable Table) Open(params IEnumerable<string> names)
    {
        TestTable table = null!;
        var ui = Headless.Open(root =>
        {
            root.AddChild("SafeArea").Add<Canvas>();
            table = root.AddChild("Towns").Add<TestTable>();
            table.Names.AddRange(names);
            table.SetupTableView(0, 100, 360, 300);
        });
        return (ui, table);
    }

    private ListRow Town(string name)
    {
        var price = LMConstants.LMFormatCurrency(2);
        return new ListRow(name) { Key = name, Subtitle = () => $"pop. {name.Length}", Figure = () => price };
    }
}

public sealed class TestPages : LMBaseCollectionViewController
{
    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() =>
        [[.. Enumerable.Range(1, 5).Select(page => new ListRow($"Page {page}") { Length = 720 })]];
}
