namespace Oravine.Game;

/// <summary>The sections of a list laid end to end: which row lies where.</summary>
public sealed class ListPlan
{
    private readonly int[] firstRows;
    private readonly ListRow[] rows;
    private readonly float[] starts, ends;

    public ListPlan(IEnumerable<IReadOnlyCollection<ListRow>> sections, float gap)
    {
        var all = sections.ToArray();
        firstRows = new int[all.Length];
        for (var i = 1; i < all.Length; i++) firstRows[i] = firstRows[i - 1] + all[i - 1].Count;
        rows = [.. all.SelectMany(section => section)];

        (starts, ends) = (new float[rows.Length], new float[rows.Length]);
        for (var i = 0; i < rows.Length; i++)
        {
            starts[i] = i == 0 ? 0 : ends[i - 1] + gap;
            ends[i] = starts[i] + rows[i].Length;
        }
    }

    public int Count => rows.Length;
    public float Length => Count == 0 ? 0 : ends[^1];
    public ListRow this[int row] => rows[row];

    public float StartOf(int row) => starts[row];

    /// <summary>The first row that ends at or behind a point; the last one for whatever lies beyond.</summary>
    public int RowAt(float point)
    {
        var found = Array.BinarySearch(ends, point);
        return Math.Min(found < 0 ? ~found : found, Count - 1);
    }

    /// <summary>Nothing in the gap between two rows.</summary>
    public int? RowUnder(float point)
    {
        if (Count == 0 || point < 0 || point > Length) return null;
        var row = RowAt(point);
        return point >= StartOf(row) ? row : null;
    }

    public TSIndexPath PathOf(int row)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(row);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(row, Count);
        var section = firstRows.Length - 1;
        while (firstRows[section] > row) section--;
        return new TSIndexPath(section, row - firstRows[section]);
    }

    public int RowOf(TSIndexPath path)
    {
        var row = firstRows[path.Section] + path.Row;
        if (path.Row < 0 || row >= Count || PathOf(row) != path)
            throw new ArgumentOutOfRangeException(nameof(path), path, "There is no such row.");
        return row;
    }

    /// <summary>Where the row of an earlier plan stands now; nothing when it is gone.</summary>
    public int? Find(ListPlan earlier, int row)
    {
        if (earlier == this) return row;
        if (earlier[row].Key is { } key)
        {
            var now = Array.FindIndex(rows, other => key.Equals(other.Key));
            return now < 0 ? null : now;
        }

        var path = earlier.PathOf(row);
        return path.Section < firstRows.Length && firstRows[path.Section] + path.Row is var same && same < Count
            && PathOf(same) == path ? same : null;
    }
}
