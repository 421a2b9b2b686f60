using Oravine.Model;

namespace Oravine.Game;

/// <summary>Turns heights into the slopes that the sun lights up.</summary>
public static class Relief
{
    private const float MarsKmRound = 59.2f * 360;
    private const float Steepened = 16;

    public static byte[] Paint(HeightMap heights)
    {
        var slopes = new byte[heights.Share.Length * 4];
        Parallel.For(0, heights.Height, y => PaintRow(heights, slopes, y));
        return slopes;
    }

    private static void PaintRow(HeightMap heights, byte[] slopes, int y)
    {
        var (width, share) = (heights.Width, heights.Share);
        var near = new Neighbours(heights, y, 1);
        var kmPerColumn = MarsKmRound / width;
        var (eastwards, northwards) = (Steepened / (near.Columns * kmPerColumn), Steepened / (near.Rows * kmPerColumn));
        for (var x = 0; x < width; x++)
        {
            var east = (near.East(x) - near.West(x)) * eastwards;
            var north = (near.North(x) - near.South(x)) * northwards;

            // Pressed together, or cliffs would turn into black lines.
            var pressed = 1 / (1 + 0.75f * MathF.Sqrt(east * east + north * north));
            (east, north) = (east * pressed, north * pressed);
            var half = 127.5f / MathF.Sqrt(east * east + north * north + 1);

            var i = y * width + x;
            var level = HeightMap.InSteps(share[i]);
            var pixel = slopes.AsSpan(i * 4, 4);
            pixel[0] = (byte)(128 - east * half);
            pixel[1] = (byte)(128 - north * half);
            pixel[2] = (byte)(level >> 8);
            pixel[3] = (byte)level;
        }
    }
}
