using Oravine.Core;

namespace Oravine.Model;

/// <summary>
/// One play-through of one world, and what is saved of it. Heat in millikelvin, air in pascals, oxygen in parts per
/// million, water in centimetres, biomass in megatonnes, money in thousands.
/// </summary>
public sealed partial class LMGame
{
    public string gameID { get; set; } = "";
    public int saveID { get; set; }
    public string planetName { get; set; } = "";
    public string createdVersion { get; set; } = "";
    public string latestVersion { get; set; } = "";
    public TutorialStep tutorialStep { get; set; } = TutorialStep.Infinity;
    public int videosWatched { get; set; }
    public int eventsExperienced { get; set; }

    /// <summary>Game days since the beginning.</summary>
    public long increments { get; set; }

    public int speedMultiplier { get; set; } = 1;
    public bool hasBeenVictorious { get; set; }
    public bool isLTE { get; set; }
    public bool hasAchievedFlora { get; set; }
    public bool hasAchievedFauna { get; set; }
    public bool isPaused { get; private set; }
    public bool isUsingBiospheres { get; set; }
    public bool isRezozozidReady { get; set; }
    public bool startedWithNatives { get; set; }

    /// <summary>Before, nothing ticks and nothing is saved.</summary>
    public bool hasStarted { get; set; }

    public bool firstTimeInGame { get; set; } = true;
    public bool couldSupportFlora { get; set; }
    public bool couldSupportFauna { get; set; }
    public bool retrogradeRotation { get; set; }

    public LMEris eris { get; set; } = new();
    public LMBackgroundEffects effects { get; set; } = new();
    public LMOrbit orbit { get; set; } = new();
    public LMBiosphere biosphere { get; set; } = new();
    public LMNatives natives { get; set; } = new();
    public LMLimitedTimeEvent? limitedTimeEvent { get; set; }
    public LMResearch research { get; set; } = new();

    public int mineBoostSecondsRemaining { get; set; }
    public double mineBoostFactor { get; set; } = 2;
    public int cultureBoostSecondsRemaining { get; set; }
    public double cultureBoostFactor { get; set; } = 2;
    public int birthrateBoostSecondsRemaining { get; set; }
    public double birthrateBoostFactor { get; set; } = 2;

    public List<LMCity> cities { get; set; } = [];
    public List<LMOutpost> outposts { get; set; } = [];
    public List<LMDictionary> history { get; set; } = [];
    public List<LMDictionary> notificationHistory { get; set; } = [];

    public LMMission? priorityMission { get; set; }
    public List<LMMission> currentMissions { get; set; } = [];
    public List<LMMission> completedMissions { get; set; } = [];

    public List<LMFacilityType> researchLog { get; set; } = [];
    public List<LMMineResource> resourceLog { get; set; } = [LMMineResource.Carbon];
    public LMFacilityType researchType { get; set; }

    public LMGameDifficulty difficulty { get; set; } = LMGameDifficulty.Normal;
    public LMPlanetSize planetSize { get; set; }
    public double elevationRange { get; set; }
    public double idealSeaLevel { get; set; }

    public LMFaction factionID { get; set; }
    public double independence { get; set; }
    public double economy { get; set; }
    public double environmentalism { get; set; }
    public double politics { get; set; }
    public double values { get; set; }
    public int cultureSpent { get; set; }
    public int cultureBonus { get; set; }
    public long lastIndependenceIncrement { get; set; } = -7200;
    public LMFaction orbitalShipOverride { get; set; } = LMFaction.None;

    public double baseHeat { get; set; }
    public double airPressure { get; set; }
    public double oxygenContent { get; set; }
    public double baseSeaLevel { get; set; }
    public double biomass { get; set; }
    public double money { get; set; }
    public double moneyPurchased { get; set; }
    public double unclaimedWelcomeBackMoney { get; set; }
    public int lumoraPoints { get; set; }
    public int lumoraPointsPurchased { get; set; }
    public int lumoraPointsSpent { get; set; }
    public int fastForwardHours { get; set; }
    public string lpAdsDateTracker { get; set; } = "";
    public int lpAdsToday { get; set; }

    public double baseHeatNative { get; set; }
    public double airPressureNative { get; set; }
    public double oxygenContentNative { get; set; }
    public double baseSeaLevelNative { get; set; }
    public double biomassNative { get; set; }
    public double highestLavaPercentage { get; set; }

    public TRCountdown trappistTimer { get; set; } = new();
    public TRCountdown rezozozidTimer { get; set; } = new();
    public TRCountdown worldkillerTimer { get; set; } = new();
    public TRCountdown worldkillerRescueTimer { get; set; } = new();
    public float worldkillerRescueChance { get; set; }
    public int worldkillersFailed { get; set; }
    public int worldkillersCompleted { get; set; }

    public long createdDateTimestamp { get; set; }
    public long lastSavedDateTimestamp { get; set; }
    public long lastIncrementTimestamp { get; set; }
}
