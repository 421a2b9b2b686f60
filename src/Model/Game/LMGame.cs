using Oravine.Core;

namespace Oravine.Model;

/// <summary>
/// One play-through of one world, and what is saved of it. Heat in millikelvin, air in pascals, oxygen in parts per
/// million, water in centimetres, biomass in megatonnes, money in thousands.
/// </summary>
public sealed partial class LMGame
{
    public string GameID { get; set; } = "";
    public int SaveID { get; set; }
    public string PlanetName { get; set; } = "";
    public string CreatedVersion { get; set; } = "";
    public string LatestVersion { get; set; } = "";
    public TutorialStep TutorialStep { get; set; } = TutorialStep.Infinity;
    public bool HasCompletedTutorial => Tutorial.HasCompletedTutorial(PlanetName, TutorialStep);
    public int VideosWatched { get; set; }
    public int EventsExperienced { get; set; }

    /// <summary>Game days since the beginning.</summary>
    public long Increments { get; set; }

    /// <summary>
    /// Ticks with the game open, and hours that the player moved it on: of two copies the one with more is further, however long the other
    /// one was left alone. What can be changed in a pause counts as a tick each. Missing in older files.
    /// </summary>
    public long? TicksPlayed { get; set; }

    public int SpeedMultiplier { get; set; } = 1;
    public bool HasBeenVictorious { get; set; }
    public bool IsLTE { get; set; }
    public bool HasAchievedFlora { get; set; }
    public bool HasAchievedFauna { get; set; }
    public bool IsPaused { get; private set; }
    public bool IsUsingBiospheres { get; set; }
    public bool IsRezozozidReady { get; set; }
    public bool StartedWithNatives { get; set; }

    /// <summary>Before, nothing ticks and nothing is saved.</summary>
    public bool HasStarted { get; set; }

    public bool FirstTimeInGame { get; set; } = true;
    public bool CouldSupportFlora { get; set; }
    public bool CouldSupportFauna { get; set; }
    public bool RetrogradeRotation { get; set; }

    public LMEris Eris { get; set; } = new();
    public LMBackgroundEffects Effects { get; set; } = new();
    public LMOrbit Orbit { get; set; } = new();
    public LMWorldEnds Ends { get; set; } = new();
    public LMBiosphere Biosphere { get; set; } = new();
    public LMNatives Natives { get; set; } = new();
    public LMLimitedTimeEvent? LimitedTimeEvent { get; set; }
    public LMResearch Research { get; set; } = new();

    public int MineBoostSecondsRemaining { get; set; }
    public double MineBoostFactor { get; set; } = 2;
    public int CultureBoostSecondsRemaining { get; set; }
    public double CultureBoostFactor { get; set; } = 2;
    public int BirthrateBoostSecondsRemaining { get; set; }
    public double BirthrateBoostFactor { get; set; } = 2;

    public List<LMCity> Cities { get; set; } = [];
    public List<LMOutpost> Outposts { get; set; } = [];
    public List<LMDictionary> History { get; set; } = [];
    public List<LMDictionary> NotificationHistory { get; set; } = [];

    public LMMission? PriorityMission { get; set; }
    public List<LMMission> CurrentMissions { get; set; } = [];
    public List<LMMission> CompletedMissions { get; set; } = [];

    public List<LMFacilityType> ResearchLog { get; set; } = [];
    public List<LMMineResource> ResourceLog { get; set; } = [LMMineResource.Carbon];
    public LMFacilityType ResearchType { get; set; }

    public LMGameDifficulty Difficulty { get; set; } = LMGameDifficulty.Normal;
    public LMPlanetSize PlanetSize { get; set; }
    public double ElevationRange { get; set; }
    public double IdealSeaLevel { get; set; }

    public LMFaction FactionID { get; set; }
    public double Independence { get; set; }
    public double Economy { get; set; }
    public double Environmentalism { get; set; }
    public double Politics { get; set; }
    public double Values { get; set; }
    public int CultureSpent { get; set; }
    public int CultureBonus { get; set; }
    public long LastIndependenceIncrement { get; set; } = -7200;
    public LMFaction OrbitalShipOverride { get; set; } = LMFaction.None;

    public double BaseHeat { get; set; }
    public double AirPressure { get; set; }
    public double OxygenContent { get; set; }
    public double BaseSeaLevel { get; set; }
    public double Biomass { get; set; }
    public double Money { get; set; }

    /// <summary>All that was ever fetched from <see cref="Money"/>.</summary>
    public double MoneyFetched { get; set; }

    public double MoneyPurchased { get; set; }
    public double UnclaimedWelcomeBackMoney { get; set; }
    public int LumoraPoints { get; set; }
    public int LumoraPointsPurchased { get; set; }
    public int LumoraPointsSpent { get; set; }
    public int FastForwardHours { get; set; }
    public string LpAdsDateTracker { get; set; } = "";
    public int LpAdsToday { get; set; }

    public double BaseHeatNative { get; set; }
    public double AirPressureNative { get; set; }
    public double OxygenContentNative { get; set; }
    public double BaseSeaLevelNative { get; set; }
    public double BiomassNative { get; set; }
    public double HighestLavaPercentage { get; set; }

    public TRCountdown TrappistTimer { get; set; } = new();
    public TRCountdown RezozozidTimer { get; set; } = new();
    public TRCountdown WorldkillerTimer { get; set; } = new();
    public TRCountdown WorldkillerRescueTimer { get; set; } = new();
    public float WorldkillerRescueChance { get; set; }
    public int WorldkillersFailed { get; set; }
    public int WorldkillersCompleted { get; set; }

    public long CreatedDateTimestamp { get; set; }
    public long LastSavedDateTimestamp { get; set; }
    public long LastIncrementTimestamp { get; set; }
}
