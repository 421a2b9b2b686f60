using Oravine.Core;

namespace Oravine.Model;

/// <summary>The account: what the player has across all games. Written whole with the settings.</summary>
public sealed partial class LMData : ArchiveIndex
{
    public BKDateTime erisHolidaysRefreshed { get; set; } = BKDateTime.MinValue;
    public int lumoraPoints { get; set; } = 100;
    public BKDateTime lpChange { get; set; } = BKDateTime.MinValue;
    public List<LMGeneratedWorldEntry> worldEntries { get; set; } = [];
    public LMVictoryHistory victoryHistory { get; set; } = new();
    public DailyRewardController dailyRewards { get; set; } = new();
    public LMGovernorRoster governorRoster { get; set; } = new();
    public IntDictionary ltePackPurchases { get; set; } = [];
}

public sealed record LMGeneratedWorldEntry(string key, LMGeneratedWorld value);

public sealed class LMGeneratedWorld
{
    public string planetName { get; set; } = "";
    public LMPlanetSize planetSize { get; set; }
    public bool retrogradeRotation { get; set; }
    public double elevationRange { get; set; }
    public double idealSeaLevel { get; set; }
    public double baseHeat { get; set; }
    public double airPressure { get; set; }
    public double oxygenContent { get; set; }
    public double baseSeaLevel { get; set; }
    public double biomass { get; set; }
    public List<LMMoon> moons { get; set; } = [];
    public LMNatives natives { get; set; } = new();
    public bool hasAchievedFlora { get; set; }
    public bool hasAchievedFauna { get; set; }
}
