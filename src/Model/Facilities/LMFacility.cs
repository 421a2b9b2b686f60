using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    public string FacilityID { get; set; } = "";

    /// <summary>Empty while the first construction runs.</summary>
    public LMFacilityType Type { get; set; }

    /// <summary>At which it works; the player may run it below <see cref="LevelMax"/>.</summary>
    public int Level { get; set; }
    public int LevelMax { get; set; }
    public bool IsDisabled { get; set; }
    public bool IsOnMoon { get; set; }
    public string CityID { get; set; } = "";
    public LMFacilityType ConstructionType { get; set; }
    public TRCountdown ConstructionTimer { get; set; } = new();
    public float ConstructionCostSpent { get; set; }
    public TRCountdown UpgradeTimer { get; set; } = new();
    public float UpgradeCostSpent { get; set; }
}
