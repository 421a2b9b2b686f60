/*
 * Keeps one converted copy of a texture and makes it again only when another texture or a new
 * version is asked for. The copy belongs to this object: a change of size disposes it, so callers
 * should ask Of each time instead of holding on to the result.
 */
namespace Oravine.Engine;

/// <summary>A texture as the interface draws pictures: premultiplied and upside down. Converted when it was applied.</summary>
internal sealed class TexturePicture : IDisposable
{
    private Texture? source;
    private int version;
    private Picture? picture;

    public Picture Of(Texture texture)
    {
        if (picture is not null && source == texture && version == texture.Version) return picture;
        (source, version) = (texture, texture.Version);
        if (picture is null || picture.Width != texture.Width || picture.Height != texture.Height)
        {
            picture?.Dispose();
            picture = new Picture(texture.Width, texture.Height, new byte[texture.Width * texture.Height * 4]);
        }

        var row = texture.Width * 4;
        // Rows swap ends: of four, row 0 goes to row 3.
        for (var y = 0; y < texture.Height; y++)
            Premultiply(texture.Pixels.AsSpan(y * row, row), picture.Pixels.AsSpan((texture.Height - 1 - y) * row, row));
        picture.Replace(picture.Pixels);
        return picture;
    }

    public void Dispose() => picture?.Dispose();

    private static void Premultiply(ReadOnlySpan<byte> from, Span<byte> to)
    {
        for (var i = 0; i < from.Length; i += 4)
        {
            var alpha = from[i + 3];
            // Computed as int, so nothing overflows, and rounded down: 200 at alpha 128 gives 100.
            to[i] = (byte)(from[i] * alpha / 255);
            to[i + 1] = (byte)(from[i + 1] * alpha / 255);
            to[i + 2] = (byte)(from[i + 2] * alpha / 255);
            to[i + 3] = alpha;
        }
    }
}
