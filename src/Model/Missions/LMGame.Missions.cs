namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>Leaves out a mission without any way to go.</summary>
    public void AddMission(LMMission mission)
    {
        if (MathF.Round((float)(mission.SuccessThreshold - mission.BeginningThreshold)) == 0) return;

        CurrentMissions.Add(mission);
        ReportMission("begun", mission);
    }

    internal void ReportMission(string action, LMMission mission) => Surroundings.Events.AdjustTrackCustomEvent("mission.update", new()
    {
        ["action"] = action,
        ["mission_type"] = $"{mission.MissionType}",
        ["mission_name"] = mission.Title,
    });

    /// <summary>Completes what is reached, and sets the next goal unless an event sets its own.</summary>
    private void UpdateMissions()
    {
        foreach (var reached in CurrentMissions.FindAll(mission => mission.ShouldComplete(this))) reached.CompleteMission(this);

        if (IsLTE) return;
        if (PriorityMission is { IsComplete: true }) PriorityMission = null;

        var next = NewCurrentMission();
        if (next is null || CurrentMissions.Exists(mission => mission.MissionType == next.MissionType)) return;

        // The tutorial's goals are paid in whatever order they are reached.
        if (!HasCompletedTutorial || !next.ShouldComplete(this)) AddMission(next);
    }
}
