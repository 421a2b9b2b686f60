using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Advice to the player: a figure of the game that is to move from one value to another, for a reward.</summary>
public sealed partial class LMMission
{
    public LMMission() { }

    /// <param name="title">In English; without one, the mission is called after what it measures.</param>
    /// <param name="beginningThreshold">As the game counts: money in thousands, independence from 0 to 1.</param>
    public LMMission(LMGame game, string title, LMMissionType missionType, double beginningThreshold, double successThreshold)
    {
        var scale = missionType.Rule().Scale;
        this.missionType = missionType;
        this.beginningThreshold = beginningThreshold * scale;
        this.successThreshold = successThreshold * scale;
        this.title = title == "" ? GetMissionTitle(game) : stringForKey(title);
        SetRewards(game, 0, UsualCredits * (game.completedMissions.Count + 1), 0, 0);
    }

    public string title { get; set; } = "";
    public string description { get; set; } = "";
    public LMMissionType missionType { get; set; }

    // In the units that the player reads.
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
