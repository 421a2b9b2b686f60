namespace Oravine.Engine;

/// <summary>Pictures of four bytes a pixel at half their size, at a quarter, and so on down to a single pixel.</summary>
internal static class SmallerCopies
{
    public static int Count(int width, int height) => 1 + (int)Math.Log2(Math.Max(width, height));

    /// <summary>The picture itself comes first.</summary>
    public static byte[] With(byte[] pixels, int width, int height)
    {
        var total = 0;
        for (var (w, h, i) = (width, height, Count(width, height)); i > 0; (w, h, i) = (Half(w), Half(h), i - 1)) total += w * h * 4;

        var all = GC.AllocateUninitializedArray<byte>(total);
        pixels.CopyTo(all, 0);
        for (var (from, w, h) = (0, width, height); w > 1 || h > 1;)
        {
            var to = from + w * h * 4;
            Shrink(all, from, w, h, to);
            (from, w, h) = (to, Half(w), Half(h));
        }

        return all;
    }

    private static int Half(int length) => Math.Max(1, length / 2);

    /// <summary>Each pixel is the mean of four, or of two where only one row or column is left.</summary>
    private static void Shrink(byte[] all, int from, int width, int height, int to)
    {
        var (right, down) = (width > 1 ? 4 : 0, height > 1 ? width * 4 : 0);
        var across = Half(width);
        Parallel.For(0, Half(height), y =>
        {
            for (var x = 0; x < across; x++)
            {
                var source = from + (y * 2 * width + x * 2) * 4;
                var target = to + (y * across + x) * 4;
                for (var part = 0; part < 4; part++, source++)
                    all[target + part] = (byte)(all[source] + all[source + right] + all[source + down] + all[source + right + down] + 2 >> 2);
            }
        });
    }
}
