namespace Oravine.Core;

/// <summary>A small record with a file of its own.</summary>
public class BKObject
{
    public string name { get; set; } = "";
    public string id { get; private set; } = Guid.NewGuid().ToString();
    public BKDateTime lastSaved { get; private set; } = BKDateTime.MinValue;

    public bool Save(Archiver archiver, Clock clock, string filename, string? encryptionKey = null)
    {
        lastSaved = BKDateTime.UtcNow(clock);
        return archiver.SyncSaveFile(Path.Combine(archiver.ArchivePath, filename), Json.Write<object>(this, prettyPrint: true), encryptionKey);
    }
}
