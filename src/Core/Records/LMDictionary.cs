namespace Oravine.Core;

/// <summary>Texts by key, in the order they were last set: a key set again moves to the end.</summary>
public sealed class LMDictionary
{
    public LMDictionary() { }

    public LMDictionary(string key, string value) => Add(key, value);

    public List<LMStringEntry> Entries { get; private set; } = [];

    public void Add(string key, string value) => Entries.Put(new(key, value));

    public void Remove(string key) => Entries.Drop(key);

    public bool ContainsKey(string key) => Entries.Of(key) is not null;

    public string? ValueForKey(string key) => Entries.Of(key)?.Value;

    public string? KeyForValue(string value) => Entries.Find(entry => entry.Value == value)?.Key;

    public int Count() => Entries.Count;

    public LMStringEntry ObjectAtIndex(int index) => Entries[index];

    public List<string> AllKeys() => Entries.ConvertAll(entry => entry.Key);

    public List<string> AllValues() => Entries.ConvertAll(entry => entry.Value);

    public LMDictionary Copy()
    {
        var copy = new LMDictionary();
        foreach (var entry in Entries) copy.Add(entry.Key, entry.Value);
        return copy;
    }
}
