using Oravine.Core;

namespace Oravine.Model;

/// <summary>Advice to the player: a figure of the game that is to move from one value to another, for a reward.</summary>
public sealed partial class LMMission
{
    /// <summary>The title of the mission that brings people back to a ghost town.</summary>
    internal const string NewHab = "Build a New Hab";

    public LMMission() { }

    /// <param name="title">In English; without one, the mission is called after what it measures.</param>
    /// <param name="beginningThreshold">As the game counts: money in thousands, independence from 0 to 1.</param>
    public LMMission(LMGame game, string title, LMMissionType missionType, double beginningThreshold, double successThreshold)
    {
        var scale = missionType.Rule().Scale;
        MissionType = missionType;
        BeginningThreshold = beginningThreshold * scale;
        SuccessThreshold = successThreshold * scale;
        if (title == "") GetMissionTitle(game);
        else Title = title;
        SetRewards(game, 0, UsualCredits * (game.CompletedMissions.Count + 1), 0, 0);
    }

    /// <summary>Without any it asks for what nobody can do.</summary>
    internal bool IsAboutCities => MissionType == LMMissionType.ChangeHabitations || Title == NewHab;

    /// <summary>In English, to be looked up: the player may change his language on the way. One that names a building stays as it was told.</summary>
    public string Title { get; set; } = "";

    public string Description { get; set; } = "";
    public LMMissionType MissionType { get; set; }

    // In the units that the player reads.
    public double BeginningThreshold { get; set; }
    public double SuccessThreshold { get; set; }

    public bool IsComplete { get; set; }
    public string CompletionDate { get; set; } = "";
    public BKDateTime CompletionTimestamp { get; set; } = BKDateTime.MinValue;

    /// <summary>Ids of goods, joined by commas.</summary>
    public string RewardSKUs { get; set; } = "";

    public LMFacilityType FacilityType { get; set; }
    public LMSatelliteType SatelliteType { get; set; }
    public LMMineResource MineType { get; set; }
}
