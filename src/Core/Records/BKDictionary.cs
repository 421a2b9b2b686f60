namespace Oravine.Core;

/// <summary>Values of several types by key, all kept as text. A key set again keeps its place.</summary>
public sealed class BKDictionary
{
    public BKDictionary() { }

    public BKDictionary(string key, string value) => Add(key, value);

    public List<BKStringEntry> entries { get; private set; } = [];

    public void Add(string key, string value)
    {
        var index = entries.FindIndex(entry => entry.key == key);
        if (index >= 0) entries[index] = new(key, value);
        else entries.Add(new(key, value));
    }

    public void Add(string key, bool value) => Add(key, StoredText.Of(value));
    public void Add(string key, int value) => Add(key, StoredText.Of(value));
    public void Add(string key, float value) => Add(key, StoredText.Of(value));
    public void Add(string key, double value) => Add(key, StoredText.Of(value));

    public void AddDefault(string key, string value)
    {
        if (!ContainsKey(key)) Add(key, value);
    }

    public void AddDefault(string key, bool value) => AddDefault(key, StoredText.Of(value));
    public void AddDefault(string key, int value) => AddDefault(key, StoredText.Of(value));
    public void AddDefault(string key, float value) => AddDefault(key, StoredText.Of(value));
    public void AddDefault(string key, double value) => AddDefault(key, StoredText.Of(value));

    public void Remove(string key) => entries.Drop(key);

    public bool ContainsKey(string key) => EntryForKey(key) is not null;

    public BKStringEntry? EntryForKey(string key) => entries.Of(key);

    public int Count() => entries.Count;

    public string? StringForKey(string key) => EntryForKey(key)?.value;
    public bool BoolForKey(string key) => StoredText.ToBool(StringForKey(key));
    public int IntForKey(string key) => StoredText.ToInt(StringForKey(key));
    public float FloatForKey(string key) => StoredText.ToFloat(StringForKey(key));
    public double DoubleforKey(string key) => StoredText.ToDouble(StringForKey(key));

    public BKDictionary Copy()
    {
        var copy = new BKDictionary();
        foreach (var entry in entries) copy.Add(entry.key, entry.value);
        return copy;
    }
}
