using Oravine.Core;

namespace Oravine.Model;

/// <summary>The player's governor cards, shared by all games.</summary>
public sealed partial class LMGovernorRoster : IAfterLoad
{
    public List<LMGovernor> Roster { get; set; } = [];

    // Free packs: the day of the last one as "yyyy-MM-dd", how many there were that day, and its local time.
    public string LastFreePackDate { get; set; } = "";
    public int FreePacksRedeemedToday { get; set; }
    public BKDateTime LastFreePackTime { get; set; } = BKDateTime.MinValue;

    // The governor offered today, what one card costs by now, and the day of the draw.
    public LMGovernorType DailyDealGovernorType { get; set; }
    public int LpPerCard { get; set; }
    public string LastDailyDealDate { get; set; } = "";

    public bool ContainsGovernor(LMGovernorType type) => Roster.Exists(governor => governor.Type == type);

    /// <summary>Adds a card, still locked, for every governor who has none.</summary>
    public void Repopulate()
    {
        for (var type = LMGovernorType.Common1; type < LMGovernorType.Count; type++)
        {
            if (ContainsGovernor(type)) continue;

            Log.Write($"Adding Governor to Roster: {type}");
            Roster.Add(new LMGovernor(type));
        }
    }

    void IAfterLoad.AfterLoad() => Repopulate();
}
