namespace Oravine.Core;

/// <summary>Values of several types by key, all kept as text. A key set again keeps its place.</summary>
public sealed class BKDictionary
{
    public BKDictionary() { }

    public BKDictionary(string key, string value) => Add(key, value);

    public List<BKStringEntry> Entries { get; private set; } = [];

    public void Add(string key, string value)
    {
        var index = Entries.FindIndex(entry => entry.Key == key);
        if (index >= 0) Entries[index] = new(key, value);
        else Entries.Add(new(key, value));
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

    public void Remove(string key) => Entries.Drop(key);

    public bool ContainsKey(string key) => EntryForKey(key) is not null;

    public BKStringEntry? EntryForKey(string key) => Entries.Of(key);

    public int Count() => Entries.Count;

    public string? StringForKey(string key) => EntryForKey(key)?.Value;
    public bool BoolForKey(string key) => StoredText.ToBool(StringForKey(key));
    public int IntForKey(string key) => StoredText.ToInt(StringForKey(key));
    public float FloatForKey(string key) => StoredText.ToFloat(StringForKey(key));
    public double DoubleforKey(string key) => StoredText.ToDouble(StringForKey(key));

    public BKDictionary Copy()
    {
        var copy = new BKDictionary();
        foreach (var entry in Entries) copy.Add(entry.Key, entry.Value);
        return copy;
    }
}
