using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    public string facilityID { get; set; } = "";

    /// <summary>Empty while the first construction runs.</summary>
    public LMFacilityType type { get; set; }

    /// <summary>At which it works; the player may run it below <see cref="levelMax"/>.</summary>
    public int level { get; set; }
    public int levelMax { get; set; }
    public bool isDisabled { get; set; }
    public bool isOnMoon { get; set; }
    public string cityID { get; set; } = "";
    public LMFacilityType constructionType { get; set; }
    public TRCountdown constructionTimer { get; set; } = new();
    public float constructionCostSpent { get; set; }
    public TRCountdown upgradeTimer { get; set; } = new();
    public float upgradeCostSpent { get; set; }
}
