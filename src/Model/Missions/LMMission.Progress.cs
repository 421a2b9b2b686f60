using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How a mission reads, and how far it has come.
public sealed partial class LMMission
{
    /// <summary>In millikelvin; colder, all water outside the sea is ice, and warmer it is vapor.</summary>
    private const double IceEnds = 300_000;

    public static double CurrentValue(
        LMGame game, LMMissionType missionType, LMFacilityType facilityType, LMSatelliteType satelliteType, LMMineResource mineType)
    {
        var mission = new LMMission
        {
            MissionType = missionType, FacilityType = facilityType, SatelliteType = satelliteType, MineType = mineType,
        };
        return mission.CurrentValue(game);
    }

    public double CurrentValue(LMGame game) => MissionType.Rule().Value?.Invoke(game, this) ?? 0;

    /// <summary>0 at the beginning, and more than 1 beyond the goal.</summary>
    public double PercentComplete(LMGame game)
    {
        if (IsComplete) return 1;
        if (MissionType == LMMissionType.ResearchFacility) return 0;

        var value = CurrentValue(game);
        if (MissionType == LMMissionType.ConstructSatellite) return value;
        if (SuccessThreshold == BeginningThreshold) return value >= SuccessThreshold ? 1 : 0;

        return Math.Max(0, (value - BeginningThreshold) / (SuccessThreshold - BeginningThreshold));
    }

    public bool ShouldComplete(LMGame game) => PercentComplete(game) >= 1 || MissionType switch
    {
        LMMissionType.ReduceIce => game.Heat() > IceEnds,
        LMMissionType.ReduceVapor => game.Heat() < IceEnds,
        _ => false,
    };

    public string ProgressString(LMGame game)
    {
        var (value, goal) = (NumberText.Of(CurrentValue(game)), NumberText.Of(SuccessThreshold));
        return MissionType == LMMissionType.ChangeIndependence
            ? $"{NumberText.InPercent(value)} / {NumberText.InPercent(goal)}"
            : $"{value} / {goal}";
    }

    public string GoalTypeKey(LMGame game) => Subject(game) ?? StringForKey(MissionType.Rule().Goal);

    public string MissionIcon() => MissionType.Rule().Icon;

    /// <summary>Names the mission after what it measures, and answers how the player reads that.</summary>
    public string GetMissionTitle(LMGame game)
    {
        var subject = Subject(game);
        Title = subject is null ? PlainTitle() : StringForKey(PlainTitle(), subject);
        return StringForKey(Title);
    }

    /// <summary>3 for a paradise, 2 for animals, 1 for plants.</summary>
    public static int ScoreForHabitability(LMGame game) =>
        game.IsParadiseForFaction(LMFaction.Gaians) ? 3 : game.CanSupportFauna() ? 2 : game.CanSupportFlora() ? 1 : 0;

    private string PlainTitle()
    {
        if (MissionType == LMMissionType.AchieveHabitability)
        {
            return SuccessThreshold switch
            {
                1 => "Achieve Plant-Life Habitability",
                2 => "Achieve Habitability",
                _ => "Achieve Paradise Habitability",
            };
        }

        var rule = MissionType.Rule();
        var isBuilding = MissionType <= LMMissionType.ConstructSatellite;
        var isFirst = isBuilding ? SuccessThreshold == 1 : SuccessThreshold > BeginningThreshold;
        return isFirst ? rule.Title : rule.OtherTitle ?? rule.Title;
    }

    /// <summary>What is to be built, where the kind alone doesn't say it.</summary>
    private string? Subject(LMGame game) => MissionType switch
    {
        LMMissionType.ConstructFacility => LMFacility.NameOf(game, FacilityType),
        LMMissionType.ConstructMine => LMMine.NameForResource(MineType),
        LMMissionType.ConstructSatellite => StringForKey(SatelliteType.Rule().Name),
        _ => null,
    };
}
