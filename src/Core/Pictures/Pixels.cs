namespace Oravine.Core;

/// <summary>A picture as plain numbers: four bytes (red, green, blue, alpha) a pixel, row by row.</summary>
public sealed record Pixels(int Width, int Height, byte[] Rgba)
{
    private const int Channels = 4;

    /// <summary>The mean of each channel over all pixels, cut to a whole number.</summary>
    public (byte Red, byte Green, byte Blue, byte Alpha) AverageColor()
    {
        if (Rgba.Length == 0) return default;

        var sums = new long[Channels];
        for (var i = 0; i < Rgba.Length; i++) sums[i % Channels] += Rgba[i];

        byte Mean(int channel) => (byte)(sums[channel] * Channels / Rgba.Length);
        return (Mean(0), Mean(1), Mean(2), Mean(3));
    }

    /// <summary>A block of this size at this place, moved so far that it lies inside; never larger than the picture.</summary>
    public Pixels CropAtRect(double x, double y, double width, double height)
    {
        int columns = Math.Clamp((int)Math.Floor(width), 0, Width), rows = Math.Clamp((int)Math.Floor(height), 0, Height);
        var left = Math.Clamp((int)Math.Floor(x), 0, Width - columns);
        var top = Math.Clamp((int)Math.Floor(Math.Abs(y)), 0, Height - rows);

        var block = new byte[columns * rows * Channels];
        for (var row = 0; row < rows; row++)
        {
            var line = Rgba.AsSpan(((top + row) * Width + left) * Channels, columns * Channels);
            line.CopyTo(block.AsSpan(row * columns * Channels));
        }

        return new Pixels(columns, rows, block);
    }
}
