namespace Oravine.Core;

public interface IEntry
{
    string Key { get; }
}

public sealed record LMStringEntry(string Key, string Value) : IEntry;

public sealed record LMDictEntry(string Key, LMDictionary Value) : IEntry;

public sealed record LMListEntry(string Key, List<string> Value) : IEntry;

public sealed record BKStringEntry(string Key, string Value) : IEntry;

public sealed record BKDictEntry(string Key, BKDictionary Value) : IEntry;

public sealed record BKFloatEntry(string Key, float Value) : IEntry;

public sealed record BKIntEntry(string Key, int Value) : IEntry;

/// <summary>Short lists searched by key. A file may hold a key twice; then the first counts.</summary>
public static class EntryLists
{
    public static T? Of<T>(this List<T> entries, string key) where T : class, IEntry
    {
        foreach (var entry in entries)
        {
            if (entry.Key == key) return entry;
        }

        return null;
    }

    public static void Drop<T>(this List<T> entries, string key) where T : class, IEntry
    {
        var index = entries.FindIndex(entry => entry.Key == key);
        if (index >= 0) entries.RemoveAt(index);
    }

    /// <summary>Replaces an entry of the same key; the new one stands at the end.</summary>
    public static void Put<T>(this List<T> entries, T entry) where T : class, IEntry
    {
        entries.Drop(entry.Key);
        entries.Add(entry);
    }
}
