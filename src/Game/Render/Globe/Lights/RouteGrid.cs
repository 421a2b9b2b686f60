using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// A coarse grid over a world, on which ways climb and descend as little as they can, however long they get. Cells are
/// numbered by rows from the south, each row from the west.
/// </summary>
public sealed class RouteGrid
{
    public const int Columns = 64, Rows = 32;

    private readonly float[] elevations = new float[Rows * Columns];

    public RouteGrid(HeightMap heights)
    {
        for (var cell = 0; cell < elevations.Length; cell++) elevations[cell] = AverageElevation(heights, cell);
    }

    /// <summary>The cell over a place, in parts of the map from its lower left corner.</summary>
    public static int CellAt(double u, double v) =>
        Math.Clamp((int)(v * Rows), 0, Rows - 1) * Columns + Math.Clamp((int)(u * Columns), 0, Columns - 1);

    /// <summary>For each cell the one before it on the best way from the source; −1 for the source itself.</summary>
    public int[] Dijkstra(int source)
    {
        var (before, costs, isSettled) = (new int[elevations.Length], new float[elevations.Length], new bool[elevations.Length]);
        Array.Fill(before, -1);
        Array.Fill(costs, float.MaxValue);

        // Of equal ways the one over the first cell wins, so that a world always has the same roads.
        var next = new PriorityQueue<int, (float Cost, int Cell)>();
        costs[source] = 0;
        next.Enqueue(source, (0, source));
        while (next.TryDequeue(out var cell, out _))
        {
            if (isSettled[cell]) continue;
            isSettled[cell] = true;
            foreach (var neighbour in Adjacent(cell))
            {
                var cost = costs[cell] + Math.Abs(elevations[cell] - elevations[neighbour]);
                if (isSettled[neighbour] || cost >= costs[neighbour]) continue;
                (costs[neighbour], before[neighbour]) = (cost, cell);
                next.Enqueue(neighbour, (cost, neighbour));
            }
        }

        return before;
    }

    /// <summary>The world goes round, but nobody cuts corners along the map's edges.</summary>
    public static IEnumerable<int> Adjacent(int cell)
    {
        var (row, column) = Math.DivRem(cell, Columns);
        var isAtPole = row is 0 or Rows - 1;
        var isAtSeam = column is 0 or Columns - 1;
        for (var up = -1; up <= 1; up++)
        for (var along = -1; along <= 1; along++)
        {
            var isDiagonal = up != 0 && along != 0;
            if (up == 0 && along == 0 || row + up is < 0 or >= Rows) continue;
            if (isDiagonal && (isAtPole != isAtSeam || column + along is < 0 or >= Columns)) continue;
            yield return (row + up) * Columns + (column + along + Columns) % Columns;
        }
    }

    private static float AverageElevation(HeightMap heights, int cell)
    {
        var (row, column) = Math.DivRem(cell, Columns);
        var (low, high) = (row * heights.Height / Rows, (row + 1) * heights.Height / Rows);
        var (left, right) = (column * heights.Width / Columns, (column + 1) * heights.Width / Columns);
        var sum = 0f;
        for (var y = low; y < high; y++)
        for (var x = left; x < right; x++) sum += heights.Share[y * heights.Width + x];
        return sum / ((high - low) * (right - left));
    }
}
