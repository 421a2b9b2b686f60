using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMMission
{
    public string title { get; set; } = "";
    public string description { get; set; } = "";
    public LMMissionType missionType { get; set; }
    public double beginningThreshold { get; set; }
    public double successThreshold { get; set; }
    public bool isComplete { get; set; }
    public string completionDate { get; set; } = "";
    public BKDateTime completionTimestamp { get; set; } = BKDateTime.MinValue;

    /// <summary>Ids of goods, joined by commas.</summary>
    public string rewardSKUs { get; set; } = "";
    public LMFacilityType facilityType { get; set; }
    public LMSatelliteType satelliteType { get; set; }
    public LMMineResource mineType { get; set; }
}

public enum LMMissionType
{
    Unknown,
    ResearchrThermalDust,
    ResearchrOxygen,
    ResearchrCloudGenerationSystem,
    ResearchrFertileSoil,
    ResearchrCompoundResidentialArea,
    ConstructCity,
    ConstructFacility,
    ConstructOutpost,
    ConstructMine,
    ConstructSatellite,
    ResearchFacility,
    ChangeTemperature,
    ChangePressure,
    ChangeOxygen,
    ChangeWater,
    ChangeBiomass,
    ChangeHabitations,
    ChangePopulation,
    ChangeCredits,
    ChangeIndependence,
    StabilizeTemperature,
    StabilizePressure,
    StabilizeOxygen,
    StabilizeWater,
    IncreaseRevenue,
    ReachTutorialStep,
    ReduceIce,
    ReduceVapor,
    StartNewGame,
    ChangeTotalWater,
    ChangeResearchCount,
    AchieveHabitability,
}
