using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The folder of the worlds' maps, into which workers write. Once closed, nothing is written any more: what is missing is made again.</summary>
public sealed class MapShelf(string folder) : IDisposable
{
    private readonly Lock gate = new();
    private bool isClosed;

    public string Folder => folder;

    public void Write(string fileName, Texture picture)
    {
        lock (gate)
        {
            if (!isClosed) TextureFile.Write(Path.Combine(folder, fileName), picture);
        }
    }

    public void Clear(UnneededMaps unneeded, DateTime utcNow)
    {
        lock (gate)
        {
            if (!isClosed) unneeded.Remove(folder, utcNow);
        }
    }

    /// <summary>Waits for the file that is being written.</summary>
    public void Dispose()
    {
        lock (gate) isClosed = true;
    }
}
