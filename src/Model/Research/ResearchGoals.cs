using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>What else is reached when the labs are done with a facility.</summary>
internal static class ResearchGoals
{
    /// <summary>Each with the word by which the titles of its missions know it.</summary>
    private static readonly ImmutableArray<(LMFacilityType Type, string Task)> Tasks =
    [
        (LMFacilityType.PressureIncrease1ThermalDust, "RESEARCHHotDust"),
        (LMFacilityType.OxygenIncrease1OxygenPlant, "RESEARCOxygen"),
        (LMFacilityType.WaterIncrease1CloudSeeder, "RESEARCloudGenerationSystem"),
        (LMFacilityType.BiomassIncrease1SoilFarm, "RESEARCFertileSoil"),
        (LMFacilityType.Habitations2HabComplex, "RESEARCCompoundResidentialArea"),
    ];

    public static readonly ImmutableArray<(LMFacilityType Type, int Achievement)> Achievements =
    [
        (LMFacilityType.Population3Spaceport, 3),
        (LMFacilityType.HeatIncrease3OrbitalMirror, 4),
        (LMFacilityType.WaterDecrease3IceLauncher, 5),
        (LMFacilityType.BiomassDecrease3CoralReef, 6),
        (LMFacilityType.Population1ChildrensCreche, 7),
    ];

    public static void Reached(LMGame game, LMFacilityType type)
    {
        if (game.ResearchLog.Count == (int)LMFacilityType.Count - 1) game.Surroundings.Achievements.Report("all_research", 100);

        foreach (var goal in Achievements)
        {
            if (goal.Type == type) game.RewardAchievement(goal.Achievement);
        }

        foreach (var task in Tasks)
        {
            if (task.Type == type) Complete(game, task.Task);
        }
    }

    /// <summary>The mission's next look at the planet then finds it fulfilled.</summary>
    private static void Complete(LMGame game, string task)
    {
        if (game.CurrentMissions.Find(mission => mission.Title.Contains(task)) is not { } mission) return;

        mission.MissionType = LMMissionType.ResearchrThermalDust;
        mission.BeginningThreshold = 1;
    }
}
