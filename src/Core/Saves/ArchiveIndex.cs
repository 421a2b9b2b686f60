namespace Oravine.Core;

/// <summary>What the account keeps beside its games: stamps, settings, and which games there are.</summary>
public class ArchiveIndex
{
    /// <summary>A file time, and always one that has a date; 0 until the first start has set it.</summary>
    public long FirstInstalled { get; set => field = Math.Clamp(value, 0, DateTime.MaxValue.ToFileTimeUtc()); }

    public string? FirstVersion { get; set; }
    public BKDateTime LastSaved { get; internal set; } = BKDateTime.MinValue;
    public List<string> DeviceIDs { get; private set; } = [];
    public List<LMStringEntry> StringEntries { get; private set; } = [];
    public List<LMDictEntry> DictEntries { get; private set; } = [];
    public List<LMListEntry> ListEntries { get; private set; } = [];

    /// <summary>The game saved last stands at the end.</summary>
    public List<string> GameIDEntries { get; private set; } = [];

    /// <summary>Deleted games and worlds; they must not come back from another device or from files left behind.</summary>
    public List<string> DeletedGames { get; private set; } = [];

    public int CountEntries() => StringEntries.Count;
    public int CountDicts() => DictEntries.Count;
    public int CountLists() => ListEntries.Count;
    public int CountGames() => GameIDEntries.Count;

    public void Add(string key, string value) => StringEntries.Put(new(key, value));
    public void Add(string key, LMDictionary value) => DictEntries.Put(new(key, value));
    public void Add(string key, List<string> value) => ListEntries.Put(new(key, value));

    public void AddGame(string id)
    {
        GameIDEntries.Remove(id);
        GameIDEntries.Add(id);
    }

    public bool ContainsKey(string key) => StringEntries.Of(key) is not null;
    public bool ContainsDictKey(string key) => DictEntries.Of(key) is not null;
    public bool ContainsListKey(string key) => ListEntries.Of(key) is not null;
    public virtual bool ContainsGameKey(string key) => GameIDEntries.Contains(key);

    /// <summary>Whether anything at all is kept under the key.</summary>
    public virtual bool Exists(string key) => ContainsKey(key) || ContainsDictKey(key) || ContainsListKey(key) || ContainsGameKey(key);

    public string? ValueForKey(string key) => StringEntries.Of(key)?.Value;
    public LMDictionary? DictForKey(string key) => DictEntries.Of(key)?.Value;
    public List<string>? ListForKey(string key) => ListEntries.Of(key)?.Value;

    public void Remove(string key) => StringEntries.Drop(key);
    public void RemoveDict(string key) => DictEntries.Drop(key);
    public void RemoveList(string key) => ListEntries.Drop(key);
    public void RemoveGame(string key) => GameIDEntries.Remove(key);

    public void MarkDeleted(string key)
    {
        if (!DeletedGames.Contains(key)) DeletedGames.Add(key);
    }
}
