namespace Oravine.Core;

public interface IEntry
{
    string key { get; }
}

public sealed record LMStringEntry(string key, string value) : IEntry;

public sealed record LMDictEntry(string key, LMDictionary value) : IEntry;

public sealed record LMListEntry(string key, List<string> value) : IEntry;

public sealed record BKStringEntry(string key, string value) : IEntry;

public sealed record BKDictEntry(string key, BKDictionary value) : IEntry;

public sealed record BKFloatEntry(string key, float value) : IEntry;

public sealed record BKIntEntry(string key, int value) : IEntry;

/// <summary>Short lists searched by key. A file may hold a key twice; then the first counts.</summary>
public static class EntryLists
{
    public static T? Of<T>(this List<T> entries, string key) where T : class, IEntry
    {
        foreach (var entry in entries)
        {
            if (entry.key == key) return entry;
        }

        return null;
    }

    public static void Drop<T>(this List<T> entries, string key) where T : class, IEntry
    {
        var index = entries.FindIndex(entry => entry.key == key);
        if (index >= 0) entries.RemoveAt(index);
    }

    /// <summary>Replaces an entry of the same key; the new one stands at the end.</summary>
    public static void Put<T>(this List<T> entries, T entry) where T : class, IEntry
    {
        entries.Drop(entry.key);
        entries.Add(entry);
    }
}
