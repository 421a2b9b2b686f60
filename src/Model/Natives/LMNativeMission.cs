using Oravine.Core;

namespace Oravine.Model;

/// <summary>What the colony undertakes towards a village, and what comes of it.</summary>
public sealed partial class LMNativeMission
{
    public string villageID { get; set; } = "";
    public string missionID { get; set; } = "";
    public NativeMissionType type { get; set; }

    // In the player's language. Without a result of its own a mission is told by its description.
    public string title { get; set; } = "";
    public string description { get; set; } = "";
    public string resultSuccess { get; set; } = "";
    public string resultFailure { get; set; } = "";

    /// <summary>In thousands of credits.</summary>
    public float cost { get; set; }

    /// <summary>In seconds.</summary>
    public int duration { get; set; }

    /// <summary>In percent.</summary>
    public int chanceOfSuccess { get; set; }

    public TRCountdown missionTimer { get; set; } = new();
    public bool isComplete { get; set; }
    public bool didSucceed { get; set; }

    /// <summary>A second village that feels a success; empty for none.</summary>
    public string targetVillageID { get; set; } = "";

    // Happiness and familiarity count from 0 to 1; "global" goes for all villages.
    public float successFamiliarity { get; set; } = 0.02f;
    public float successHappiness { get; set; }
    public float failureHappiness { get; set; }
    public float successGlobalHappiness { get; set; }
    public float failureGlobalHappiness { get; set; }

    public float successCredits { get; set; }
    public int successLumoraPoints { get; set; }
    public int successCulturePoints { get; set; }

    public int successNativesPopChange { get; set; }
    public int successForeignNativePopChange { get; set; }
    public int failureHumanPopChange { get; set; }
    public int successAggressionChange { get; set; }
    public int successTechLevelChange { get; set; }

    // What a success brings about in the village.
    public bool addsDome { get; set; }
    public bool removesDome { get; set; }
    public bool addsPeaceTreaty { get; set; }
    public bool breaksPeaceTreaty { get; set; }
    public bool destroysVillage { get; set; }
    public bool addsTradeTreaty { get; set; }
    public bool scoutsVillage { get; set; }
    public bool addsPlague { get; set; }
    public bool removesPlague { get; set; }
}
