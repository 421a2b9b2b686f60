namespace Oravine.Core;

/// <summary>A small record with a file of its own.</summary>
public class BKObject
{
    public string Name { get; set; } = "";
    public string Id { get; private set; } = Guid.NewGuid().ToString();
    public BKDateTime LastSaved { get; private set; } = BKDateTime.MinValue;

    public bool Save(Archiver archiver, Clock clock, string filename, string? encryptionKey = null)
    {
        LastSaved = BKDateTime.UtcNow(clock);
        return archiver.SyncSaveFile(Path.Combine(archiver.ArchivePath, filename), Json.Write<object>(this, prettyPrint: true), encryptionKey);
    }
}
