namespace Oravine.Core;

/// <summary>Texts by key, in the order they were last set: a key set again moves to the end.</summary>
public sealed class LMDictionary
{
    public LMDictionary() { }

    public LMDictionary(string key, string value) => Add(key, value);

    public List<LMStringEntry> entries { get; private set; } = [];

    public void Add(string key, string value) => entries.Put(new(key, value));

    public void Remove(string key) => entries.Drop(key);

    public bool ContainsKey(string key) => entries.Of(key) is not null;

    public string? ValueForKey(string key) => entries.Of(key)?.value;

    public string? KeyForValue(string value) => entries.Find(entry => entry.value == value)?.key;

    public int Count() => entries.Count;

    public LMStringEntry ObjectAtIndex(int index) => entries[index];

    public List<string> AllKeys() => entries.ConvertAll(entry => entry.key);

    public List<string> AllValues() => entries.ConvertAll(entry => entry.value);

    public LMDictionary Copy()
    {
        var copy = new LMDictionary();
        foreach (var entry in entries) copy.Add(entry.key, entry.value);
        return copy;
    }
}
