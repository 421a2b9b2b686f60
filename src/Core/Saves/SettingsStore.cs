namespace Oravine.Core;

/// <summary>
/// Lasting settings by key. Texts, dictionaries and lists each have their own entries under a key; numbers and flags
/// are kept as text. What the look-ups return is the stored object itself.
/// </summary>
public abstract class SettingsStore
{
    private int together;

    protected abstract ArchiveIndex Index { get; }

    protected abstract void WriteIndex();

    /// <summary>Writes the index, if anything in it has changed.</summary>
    public void SaveIndex()
    {
        if (together == 0) WriteIndex();
    }

    /// <summary>Makes many changes and writes them once.</summary>
    public void SaveTogether(Action changes)
    {
        together++;
        try
        {
            changes();
        }
        finally
        {
            together--;
            SaveIndex();
        }
    }

    public void Save(string value, string identifier)
    {
        if (Load(identifier) != value) Index.Add(identifier, value);
        SaveIndex();
    }

    public void Save(bool value, string identifier) => Save(StoredText.Of(value), identifier);
    public void Save(int value, string identifier) => Save(StoredText.Of(value), identifier);
    public void Save(long value, string identifier) => Save(StoredText.Of(value), identifier);
    public void Save(float value, string identifier) => Save(StoredText.Of(value), identifier);
    public void Save(double value, string identifier) => Save(StoredText.Of(value), identifier);

    public void Save(LMDictionary value, string identifier)
    {
        Index.Add(identifier, value);
        SaveIndex();
    }

    public void Save(List<string> value, string identifier)
    {
        Index.Add(identifier, value);
        SaveIndex();
    }

    public void SaveDefault(string value, string identifier)
    {
        if (!Exists(identifier)) Save(value, identifier);
    }

    public void SaveDefault(bool value, string identifier) => SaveDefault(StoredText.Of(value), identifier);
    public void SaveDefault(int value, string identifier) => SaveDefault(StoredText.Of(value), identifier);
    public void SaveDefault(long value, string identifier) => SaveDefault(StoredText.Of(value), identifier);
    public void SaveDefault(float value, string identifier) => SaveDefault(StoredText.Of(value), identifier);
    public void SaveDefault(double value, string identifier) => SaveDefault(StoredText.Of(value), identifier);

    public void SaveDefault(LMDictionary value, string identifier)
    {
        if (!Exists(identifier)) Save(value, identifier);
    }

    public void SaveDefault(List<string> value, string identifier)
    {
        if (!Exists(identifier)) Save(value, identifier);
    }

    /// <summary>Adds a text to the list under the key, unless it is there already.</summary>
    public void SaveListEntry(string value, string identifier)
    {
        var list = LoadList(identifier) ?? [];
        if (list.Contains(value)) return;

        list.Add(value);
        Save(list, identifier);
    }

    public string? Load(string identifier) => Index.ValueForKey(identifier);
    public bool LoadBool(string identifier) => StoredText.ToBool(Load(identifier));
    public int LoadInt(string identifier) => StoredText.ToInt(Load(identifier));
    public long LoadLong(string identifier) => StoredText.ToLong(Load(identifier));
    public float LoadFloat(string identifier) => StoredText.ToFloat(Load(identifier));
    public double LoadDouble(string identifier) => StoredText.ToDouble(Load(identifier));
    public LMDictionary? LoadDict(string identifier) => Index.DictForKey(identifier);
    public List<string>? LoadList(string identifier) => Index.ListForKey(identifier);

    public bool Exists(string identifier) => Index.Exists(identifier);

    public int CountEntries() => Index.CountEntries();
    public int CountDicts() => Index.CountDicts();
    public int CountLists() => Index.CountLists();

    /// <summary>Removes the text only; a list or dictionary under the same key stays.</summary>
    public void Delete(string identifier)
    {
        Index.Remove(identifier);
        SaveIndex();
    }

    /// <summary>For a secret: what was kept before holds it no longer either.</summary>
    public virtual void Erase(string identifier) => Delete(identifier);
}
