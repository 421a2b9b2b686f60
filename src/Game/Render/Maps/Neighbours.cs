using Oravine.Model;

namespace Oravine.Game;

/// <summary>The four points round each point of a row, equally far along the ground at any latitude.</summary>
internal readonly struct Neighbours
{
    private readonly float[] km;
    private readonly int width, row, south, north, step;

    public Neighbours(HeightMap heights, int y, float distance)
    {
        (km, width) = (heights.Km, heights.Width);
        var up = Math.Max(1, (int)MathF.Round(distance));
        var low = Math.Max(0, y - up);
        var high = Math.Min(heights.Height - 1, y + up);
        (row, south, north) = (y * width, low * width, high * width);
        Rows = high - low;

        var latitude = (y + 0.5f) / heights.Height * MathF.PI - MathF.PI / 2;
        Narrowing = MathF.Cos(latitude);
        step = Math.Clamp((int)MathF.Round(up / Narrowing), up, width / 4);
    }

    /// <summary>How far apart the northern and the southern neighbour lie, in rows.</summary>
    public int Rows { get; }

    /// <summary>And the eastern and the western one.</summary>
    public float Columns => 2 * step * Narrowing;

    private float Narrowing { get; }

    public float North(int x) => km[north + x];
    public float South(int x) => km[south + x];
    public float East(int x) => km[row + (x + step < width ? x + step : x + step - width)];
    public float West(int x) => km[row + (x >= step ? x - step : x - step + width)];
    public float Mean(int x) => (North(x) + South(x) + East(x) + West(x)) / 4;
}
