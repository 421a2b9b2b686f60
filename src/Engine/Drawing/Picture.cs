namespace Oravine.Engine;

/// <summary>Pixels that can be drawn: RGBA, premultiplied, the first row on top.</summary>
public sealed class Picture(int width, int height, byte[] pixels) : IDisposable
{
    public int Width => width;
    public int Height => height;
    public byte[] Pixels { get; private set; } = pixels;

    /// <summary>Rises when the pixels change, so that a painter sends them anew.</summary>
    public int Version { get; private set; }

    /// <summary>What a painter keeps of it on the graphics card; it lets go of it when the picture is disposed.</summary>
    public IDisposable? OnCard { get; set; }

    public void Replace(byte[] newPixels)
    {
        Pixels = newPixels;
        Version++;
    }

    public void Dispose() => OnCard?.Dispose();
}
