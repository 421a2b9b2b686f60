namespace Oravine.Core;

/// <summary>What the account keeps beside its games: stamps, settings, and which games there are.</summary>
public class ArchiveIndex
{
    /// <summary>A file time; 0 until the first start has set it.</summary>
    public long firstInstalled { get; set; }

    public string? firstVersion { get; set; }
    public BKDateTime lastSaved { get; internal set; } = BKDateTime.MinValue;
    public List<string> deviceIDs { get; private set; } = [];
    public List<LMStringEntry> stringEntries { get; private set; } = [];
    public List<LMDictEntry> dictEntries { get; private set; } = [];
    public List<LMListEntry> listEntries { get; private set; } = [];

    /// <summary>The game saved last stands at the end.</summary>
    public List<string> gameIDEntries { get; private set; } = [];

    /// <summary>Deleted games and worlds; they must not come back from another device or from files left behind.</summary>
    public List<string> deletedGames { get; private set; } = [];

    public int CountEntries() => stringEntries.Count;
    public int CountDicts() => dictEntries.Count;
    public int CountLists() => listEntries.Count;
    public int CountGames() => gameIDEntries.Count;

    public void Add(string key, string value) => stringEntries.Put(new(key, value));
    public void Add(string key, LMDictionary value) => dictEntries.Put(new(key, value));
    public void Add(string key, List<string> value) => listEntries.Put(new(key, value));

    public void AddGame(string id)
    {
        gameIDEntries.Remove(id);
        gameIDEntries.Add(id);
    }

    public bool ContainsKey(string key) => stringEntries.Of(key) is not null;
    public bool ContainsDictKey(string key) => dictEntries.Of(key) is not null;
    public bool ContainsListKey(string key) => listEntries.Of(key) is not null;
    public virtual bool ContainsGameKey(string key) => gameIDEntries.Contains(key);

    /// <summary>Whether anything at all is kept under the key.</summary>
    public virtual bool Exists(string key) => ContainsKey(key) || ContainsDictKey(key) || ContainsListKey(key) || ContainsGameKey(key);

    public string? ValueForKey(string key) => stringEntries.Of(key)?.value;
    public LMDictionary? DictForKey(string key) => dictEntries.Of(key)?.value;
    public List<string>? ListForKey(string key) => listEntries.Of(key)?.value;

    public void Remove(string key) => stringEntries.Drop(key);
    public void RemoveDict(string key) => dictEntries.Drop(key);
    public void RemoveList(string key) => listEntries.Drop(key);
    public void RemoveGame(string key) => gameIDEntries.Remove(key);

    public void MarkDeleted(string key)
    {
        if (!deletedGames.Contains(key)) deletedGames.Add(key);
    }
}
