namespace Oravine.Model;

/// <summary>
/// The ground of a whole world. Row 0 lies at the south pole, column 0 begins at 180° west, and the columns go round.
/// </summary>
/// <param name="share">Heights as shares of the world's range, from 0 to 1: the scale of sea and lava levels.</param>
/// <param name="km">The same heights in kilometres above the world's own zero, of which slopes are made.</param>
public sealed class HeightMap(int width, int height, float[] share, float[] km)
{
    public HeightMap(int width, int height, float[] km, HeightScale scale)
        : this(width, height, Array.ConvertAll(km, scale.Share), km) { }

    public int Width => width;
    public int Height => height;
    public float[] Share => share;
    public float[] Km => km;

    /// <summary>The share at a point of the map, both from 0 to 1: u eastwards from 180° west, v northwards.</summary>
    public float ShareAt(double u, double v)
    {
        var x = u * width - 0.5;
        var y = Math.Clamp(v * height - 0.5, 0, height - 1);
        var (left, low) = ((int)Math.Floor(x), (int)y);
        var (east, north) = ((float)(x - left), (float)(y - low));

        return Blend.Mix(Row(low), Row(low + 1), north);

        float Row(int row) => Blend.Mix(At(left, row), At(left + 1, row), east);
    }

    /// <summary>
    /// The height that sites are founded on, at fractions of the map from its left and its top edge: the mean of nine
    /// points in 255ths, so that a map read from its picture answers like a fresh one.
    /// </summary>
    public float ElevationAt(double x, double y)
    {
        var left = (int)MathF.Floor((float)(width * x - 1));
        var low = (int)MathF.Floor((float)((1 - y) * height - 1));
        var sum = 0;
        for (var i = 0; i < 9; i++) sum += InSteps(At(left + i % 3, low + i / 3)) >> 8;
        return sum / 9 / 255f;
    }

    /// <summary>A share in 256ths of 255ths: the upper byte is what a grey picture keeps of it.</summary>
    public static int InSteps(float share) => (int)(share * 65280 + 0.5f);

    private float At(int column, int row) => share[Math.Clamp(row, 0, height - 1) * width + (column % width + width) % width];
}
