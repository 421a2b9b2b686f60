using Oravine.Core;

namespace Oravine.Model;

/// <summary>The account: what the player has across all games. Written whole with the settings.</summary>
public sealed partial class LMData : ArchiveIndex
{
    public BKDateTime ErisHolidaysRefreshed { get; set; } = BKDateTime.MinValue;

    /// <summary>The premium currency.</summary>
    public int LumoraPoints { get; set; } = 100;

    /// <summary>When the balance last changed, in UTC.</summary>
    public BKDateTime LpChange { get; set; } = BKDateTime.MinValue;

    /// <summary>All credits that ever came as goods or rewards, in thousands. None until the wallet's file was seen.</summary>
    public double? CreditsBought { get; set; }

    /// <summary>How many points fleets have brought home. What the fleet's file knows beyond that is still to be paid.</summary>
    public int FleetPoints { get; set; }

    public List<LMGeneratedWorldEntry> WorldEntries { get; set; } = [];
    public LMVictoryHistory VictoryHistory { get; set; } = new();
    public DailyRewardController DailyRewards { get; set; } = new();
    public LMGovernorRoster GovernorRoster { get; set; } = new();

    /// <summary>Whether the gift for those who have run out may be given.</summary>
    public bool MinimumIsAvailable { get; set; } = true;

    /// <summary>The local day of the last such gift, "yyyy-MM-dd"; empty before the first.</summary>
    public string MinimumDate { get; set; } = "";

    /// <summary>How many packs were delivered, by the id of their limited-time event.</summary>
    public IntDictionary LtePackPurchases { get; set; } = [];

    /// <summary>The numbers of <see cref="AchievementRules"/>.</summary>
    public HashSet<int> AchievementsReached { get; set; } = [];

    /// <summary>Those whose rewards were paid.</summary>
    public HashSet<int> AchievementsReceived { get; set; } = [];

    /// <summary>Whether older games were searched for what they had reached before it counted.</summary>
    public bool HasSearchedAchievements { get; set; }

    /// <summary>What was handed over once and for all, for money, for a code or as a prize.</summary>
    public List<LMReceipt> Receipts { get; set; } = [];

    public ContinuousLogin Logins { get; set; } = new();
    public DailyCheck CheckIn { get; set; } = new();
    public MonthlySignIn Calendar { get; set; } = new();

    // When the player last answered a transmission, and a find, in UTC.
    public BKDateTime LastTransmission { get; set; } = BKDateTime.MinValue;
    public BKDateTime LastFind { get; set; } = BKDateTime.MinValue;

    public int CountWorlds() => WorldEntries.Count;
    public void Add(string key, LMGeneratedWorld value) => WorldEntries.Put(new(key, value));
    public bool ContainsWorldKey(string key) => WorldEntries.Of(key) is not null;
    public void RemoveWorld(string key) => WorldEntries.Drop(key);

    /// <summary>Generated worlds are kept under their names.</summary>
    public LMGeneratedWorld? WorldForKey(string key) => WorldEntries.Of(key)?.Value;

    public override bool Exists(string key) => base.Exists(key) || ContainsWorldKey(key);

    internal LMData Copy() => Json.Read<LMData>(Json.WriteBytes(this))!;

    internal bool HasReceipt(string id) => Receipts.Exists(known => known.Id == id);

    /// <summary>Notes what is about to be handed over. False when it was already, here or on another computer.</summary>
    public bool Take(LMReceipt receipt)
    {
        if (HasReceipt(receipt.Id)) return false;

        Receipts.Add(receipt);
        return true;
    }

    /// <summary>The balance never falls below 0. Writing the account is up to the caller.</summary>
    public void ChangeLumoraPoints(int amount, Clock clock)
    {
        if (amount == 0) return; // or what was free here would outdo what the player's other computer has earned

        LumoraPoints = (int)Math.Clamp((long)LumoraPoints + amount, 0, int.MaxValue);
        LpChange = BKDateTime.UtcNow(clock);
    }
}

public sealed record LMGeneratedWorldEntry(string Key, LMGeneratedWorld Value) : IEntry;
