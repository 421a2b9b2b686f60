namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>Leaves out a mission without any way to go.</summary>
    public void AddMission(LMMission mission)
    {
        if (MathF.Round((float)(mission.successThreshold - mission.beginningThreshold)) == 0) return;

        currentMissions.Add(mission);
        ReportMission("begun", mission);
    }

    internal void ReportMission(string action, LMMission mission) => Surroundings.Events.AdjustTrackCustomEvent("mission.update", new()
    {
        ["action"] = action,
        ["mission_type"] = $"{mission.missionType}",
        ["mission_name"] = mission.title,
    });

    /// <summary>Completes what is reached, and sets the next goal unless an event sets its own.</summary>
    private void UpdateMissions()
    {
        foreach (var reached in currentMissions.FindAll(mission => mission.ShouldComplete(this))) reached.CompleteMission(this);

        if (isLTE) return;
        if (priorityMission is { isComplete: true }) priorityMission = null;

        var next = NewCurrentMission();
        if (next is null || currentMissions.Exists(mission => mission.missionType == next.missionType)) return;
        if (!next.ShouldComplete(this)) AddMission(next);
    }
}
