namespace Oravine.Model;

/// <summary>Drawn coasts on a globe. Lands may overlap.</summary>
public sealed class Coastline(Shore[] lands, Shore[] lakes)
{
    private const int Columns = 720;
    private const int Rows = 360;

    // Measured once on a grid of half degrees, since every point of every map asks.
    private readonly Lazy<float[]> grid = new(() => Measure(lands, lakes));

    /// <summary>How far a point lies from the nearest coast: above 0 on land, below 0 at sea.</summary>
    public float DegreesInland(float longitude, float latitude)
    {
        var x = (longitude + 180) * 2 - 0.5f + Columns;
        var y = Math.Clamp((latitude + 90) * 2 - 0.5f, 0, Rows - 1.001f);
        var (left, low) = ((int)x, (int)y);
        var (east, north) = (x - left, y - low);
        var cells = grid.Value;
        return Blend.Mix(
            Blend.Mix(At(left, low), At(left + 1, low), east),
            Blend.Mix(At(left, low + 1), At(left + 1, low + 1), east), north);

        float At(int column, int row) => cells[row * Columns + column % Columns];
    }

    private static float[] Measure(Shore[] lands, Shore[] lakes)
    {
        var cells = new float[Columns * Rows];
        Parallel.For(0, cells.Length, i =>
        {
            var (longitude, latitude) = ((i % Columns + 0.5f) / 2 - 180, (i / Columns + 0.5f) / 2 - 90);
            var inland = lands.Max(land => land.DegreesInside(longitude, latitude));
            foreach (var lake in lakes) inland = MathF.Min(inland, -lake.DegreesInside(longitude, latitude));
            cells[i] = inland;
        });
        return cells;
    }
}

/// <summary>The outline of a land or a lake, point by point. It may run on past 180°.</summary>
public sealed class Shore(params (float Longitude, float Latitude)[] points)
{
    private const float Farthest = 14;

    private readonly float west = (points.Min(p => p.Longitude) + points.Max(p => p.Longitude)) / 2 - 180;

    public float DegreesInside(float longitude, float latitude)
    {
        var narrowing = MathF.Cos(latitude * MathF.PI / 180);
        var nearest = Farthest * Farthest;
        var isInside = false;
        longitude -= MathF.Floor((longitude - west) / 360) * 360;
        for (var i = 0; i < points.Length; i++)
        {
            var (from, to) = (points[i], points[(i + 1) % points.Length]);
            var (x, y) = (from.Longitude - longitude, from.Latitude - latitude);
            var (dx, dy) = (to.Longitude - from.Longitude, to.Latitude - from.Latitude);
            if (from.Latitude > latitude != to.Latitude > latitude && x - dx * y / dy > 0) isInside = !isInside;
            if (dx == 0) continue; // no coast, only the seam of a continent round a pole

            (x, dx) = (x * narrowing, dx * narrowing);
            var t = Math.Clamp(-(x * dx + y * dy) / (dx * dx + dy * dy), 0, 1);
            (x, y) = (x + dx * t, y + dy * t);
            nearest = MathF.Min(nearest, x * x + y * y);
        }

        return isInside ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }
}
