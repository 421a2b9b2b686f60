using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Cells side by side, as rows of a list: only those in view exist, and a cell is made anew when its key changes.</summary>
/// <param name="Columns">How many stand side by side.</param>
/// <param name="CellHeight">Their width is what the list leaves them.</param>
public sealed record Grid(int Columns, float CellHeight, float Gap = 11)
{
    /// <param name="keyOf">What the cell stands for, with all of its look that doesn't follow by itself.</param>
    /// <param name="build">Fills the cell's node, whose frame is set.</param>
    public IReadOnlyCollection<ListRow> Rows<T>(IEnumerable<T> cells, Func<T, object> keyOf, Action<T, Node> build) =>
        [.. cells.Chunk(Columns).Select(row => Row(row, keyOf, build))];

    private ListRow Row<T>(T[] row, Func<T, object> keyOf, Action<T, Node> build)
    {
        var key = string.Join('\n', row.Select(keyOf));
        return new ListRow("")
        {
            Key = key, HasFrame = false, CanTap = false, Length = CellHeight,
            Content = new ListContent(key, place =>
            {
                var width = (place.Width() - (Columns - 1) * Gap) / Columns;
                for (var i = 0; i < row.Length; i++)
                {
                    var cell = place.AddChild("Cell");
                    UIKit.SetToRect(i * (width + Gap), 0, width, CellHeight, cell);
                    build(row[i], cell);
                }
            }),
        };
    }
}
