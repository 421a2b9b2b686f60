namespace Oravine.Model;

/// <summary>Closed coasts on a globe. One that lies within another is the shore of a lake.</summary>
public sealed class Coastline(params (float Longitude, float Latitude)[][] shores)
{
    private const int Columns = 720;
    private const int Rows = 360;
    private const float Reach = 14;

    // Measured once on a grid of half degrees, since every point of every map asks.
    private readonly Lazy<float[]> grid = new(() => Measure(shores));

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

    private static float[] Measure((float Longitude, float Latitude)[][] shores)
    {
        var cells = new float[Columns * Rows];
        Parallel.For(0, Rows, row =>
        {
            var latitude = (row + 0.5f) / 2 - 90;
            for (var column = 0; column < Columns; column++)
            {
                cells[row * Columns + column] = Measure(shores, (column + 0.5f) / 2 - 180, latitude);
            }
        });
        return cells;
    }

    private static float Measure((float Longitude, float Latitude)[][] shores, float longitude, float latitude)
    {
        var narrowing = MathF.Cos(latitude * MathF.PI / 180);
        var nearest = Reach * Reach;
        var isLand = false;
        foreach (var shore in shores)
        {
            for (var i = 0; i < shore.Length; i++)
            {
                var (from, to) = (shore[i], shore[(i + 1) % shore.Length]);

                // Coasts may run past 180°: look at each from both sides.
                for (var turn = -360; turn <= 360; turn += 360)
                {
                    var (x, y) = (from.Longitude + turn - longitude, from.Latitude - latitude);
                    var (dx, dy) = (to.Longitude - from.Longitude, to.Latitude - from.Latitude);
                    if (from.Latitude > latitude != to.Latitude > latitude && x - dx * y / dy > 0) isLand = !isLand;

                    (x, dx) = (x * narrowing, dx * narrowing);
                    var t = Math.Clamp(-(x * dx + y * dy) / (dx * dx + dy * dy + 1e-9f), 0, 1);
                    (x, y) = (x + dx * t, y + dy * t);
                    nearest = MathF.Min(nearest, x * x + y * y);
                }
            }
        }

        return isLand ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }
}
