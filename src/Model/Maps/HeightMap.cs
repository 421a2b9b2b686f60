namespace Oravine.Model;

/// <summary>
/// The ground of a whole world. Row 0 lies at the south pole, column 0 begins at 180° west, and the columns go round.
/// </summary>
public sealed class HeightMap(int width, int height, float[] km, HeightScale scale)
{
    public int Width => width;
    public int Height => height;

    /// <summary>Kilometres above the world's own zero.</summary>
    public float[] Km => km;

    /// <summary>The same ground as a share of the world's height range: the scale of sea and lava levels.</summary>
    public float[] Share { get; } = Array.ConvertAll(km, scale.Share);

    /// <summary>The share at a point of the map, both from 0 to 1: u eastwards from 180° west, v northwards.</summary>
    public float ShareAt(double u, double v)
    {
        var x = u * width - 0.5;
        var y = Math.Clamp(v * height - 0.5, 0, height - 1);
        var left = (int)Math.Floor(x);
        var low = (int)y;
        var high = Math.Min(low + 1, height - 1);
        var (east, north) = ((float)(x - left), (float)(y - low));

        return Row(low) * (1 - north) + Row(high) * north;

        float Row(int row) => At(left, row) * (1 - east) + At(left + 1, row) * east;
    }

    private float At(int column, int row) => Share[row * width + (column % width + width) % width];
}
