using Oravine.Core;

namespace Oravine.Model;

/// <summary>The account: what the player has across all games. Written whole with the settings.</summary>
public sealed partial class LMData : ArchiveIndex
{
    public BKDateTime erisHolidaysRefreshed { get; set; } = BKDateTime.MinValue;

    /// <summary>The premium currency.</summary>
    public int lumoraPoints { get; set; } = 100;

    /// <summary>When the balance last changed, in UTC.</summary>
    public BKDateTime lpChange { get; set; } = BKDateTime.MinValue;

    public List<LMGeneratedWorldEntry> worldEntries { get; set; } = [];
    public LMVictoryHistory victoryHistory { get; set; } = new();
    public DailyRewardController dailyRewards { get; set; } = new();
    public LMGovernorRoster governorRoster { get; set; } = new();

    /// <summary>How many packs were delivered, by the id of their limited-time event.</summary>
    public IntDictionary ltePackPurchases { get; set; } = [];

    public int CountWorlds() => worldEntries.Count;
    public void Add(string key, LMGeneratedWorld value) => worldEntries.Put(new(key, value));
    public bool ContainsWorldKey(string key) => worldEntries.Of(key) is not null;
    public void RemoveWorld(string key) => worldEntries.Drop(key);

    /// <summary>Generated worlds are kept under their names.</summary>
    public LMGeneratedWorld? WorldForKey(string key) => worldEntries.Of(key)?.value;

    public override bool Exists(string key) => base.Exists(key) || ContainsWorldKey(key);

    /// <summary>The balance never falls below 0. Writing the account is up to the caller.</summary>
    public void ChangeLumoraPoints(int amount, Clock clock)
    {
        lumoraPoints = (int)Math.Clamp((long)lumoraPoints + amount, 0, int.MaxValue);
        lpChange = BKDateTime.UtcNow(clock);
    }
}

public sealed record LMGeneratedWorldEntry(string key, LMGeneratedWorld value) : IEntry;
