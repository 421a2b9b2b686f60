using Oravine.Core;

namespace Oravine.Model;

/// <summary>What the colony undertakes towards a village, and what comes of it.</summary>
public sealed partial class LMNativeMission
{
    private const int HalfAnHour = 1800;

    public string VillageID { get; set; } = "";
    public string MissionID { get; set; } = "";
    public NativeMissionType Type { get; set; }

    /// <summary>The name of its row in the catalogue: in English, to be looked up.</summary>
    public string Title { get; set; } = "";

    // In the player's language, for a title that the catalogue doesn't know.
    public string Description { get; set; } = "";
    public string ResultSuccess { get; set; } = "";
    public string ResultFailure { get; set; } = "";

    // The village as it was found when the mission was planned, for its description.
    public NativeTechnologyLevel TechLevel { get; set; }
    public NativeAggressionLevel AggressionLevel { get; set; }

    /// <summary>In thousands of credits.</summary>
    public float Cost { get; set; }

    /// <summary>In seconds.</summary>
    public int Duration { get; set; } = HalfAnHour;

    /// <summary>In percent.</summary>
    public int ChanceOfSuccess { get; set; }

    public TRCountdown MissionTimer { get; set; } = new();
    public bool IsComplete { get; set; }
    public bool DidSucceed { get; set; }

    /// <summary>A second village that feels a success; empty for none.</summary>
    public string TargetVillageID { get; set; } = "";

    // Happiness and familiarity count from 0 to 1; "global" goes for all villages.
    public float SuccessFamiliarity { get; set; } = 0.02f;
    public float SuccessHappiness { get; set; }
    public float FailureHappiness { get; set; }
    public float SuccessGlobalHappiness { get; set; }
    public float FailureGlobalHappiness { get; set; }

    public float SuccessCredits { get; set; }
    public int SuccessLumoraPoints { get; set; }
    public int SuccessCulturePoints { get; set; }

    public double SuccessNativesPopChange { get; set; }
    public double SuccessForeignNativePopChange { get; set; }
    public double FailureHumanPopChange { get; set; }
    public int SuccessAggressionChange { get; set; }
    public int SuccessTechLevelChange { get; set; }

    // What a success brings about in the village.
    public bool AddsDome { get; set; }
    public bool RemovesDome { get; set; }
    public bool AddsPeaceTreaty { get; set; }
    public bool BreaksPeaceTreaty { get; set; }
    public bool DestroysVillage { get; set; }
    public bool AddsTradeTreaty { get; set; }
    public bool ScoutsVillage { get; set; }
    public bool AddsPlague { get; set; }
    public bool RemovesPlague { get; set; }

    /// <summary>Nothing for a title that the catalogue doesn't know.</summary>
    public NativeMissionRule? Rule => NativeMissionRules.Of(Title);
}
