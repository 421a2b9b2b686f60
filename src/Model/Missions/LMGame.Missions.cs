namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>None when there is nothing to advise.</summary>
    public LMMission? NewCurrentMission() => new MissionAdvice(this).Next();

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
    internal void UpdateMissions()
    {
        // Whoever is gone costs nothing any more: that is no success.
        if (!Cities.Exists(city => city.Population >= 1)) CurrentMissions.RemoveAll(mission => mission.MissionType == LMMissionType.IncreaseRevenue);
        foreach (var reached in CurrentMissions.FindAll(mission => mission.ShouldComplete(this))) reached.CompleteMission(this);

        if (IsLTE) return;
        if (PriorityMission is { IsComplete: true }) PriorityMission = null;
        if (Cities.Count == 0) CurrentMissions.RemoveAll(mission => mission.IsAboutCities);

        while (NewCurrentMission() is { } next)
        {
            if (CurrentMissions.Find(mission => mission.MissionType == next.MissionType) is { } current)
            {
                // Since then the last land may have drowned.
                if (current.Title == next.Title) current.Description = next.Description;
                return;
            }

            if (!next.ShouldComplete(this))
            {
                AddMission(next);
                return;
            }

            if (HasCompletedTutorial) return;

            // The lessons' goals are paid in whatever order they are reached.
            next.CompleteMission(this);
        }
    }
}
