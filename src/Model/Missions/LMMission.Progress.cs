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
            missionType = missionType, facilityType = facilityType, satelliteType = satelliteType, mineType = mineType,
        };
        return mission.CurrentValue(game);
    }

    public double CurrentValue(LMGame game) => missionType.Rule().Value?.Invoke(game, this) ?? 0;

    /// <summary>0 at the beginning, and more than 1 beyond the goal.</summary>
    public double PercentComplete(LMGame game)
    {
        if (isComplete) return 1;
        if (missionType == LMMissionType.ResearchFacility) return 0;

        var value = CurrentValue(game);
        if (missionType == LMMissionType.ConstructSatellite) return value;
        if (successThreshold == beginningThreshold) return value >= successThreshold ? 1 : 0;

        return Math.Max(0, (value - beginningThreshold) / (successThreshold - beginningThreshold));
    }

    public bool ShouldComplete(LMGame game) => PercentComplete(game) >= 1 || missionType switch
    {
        LMMissionType.ReduceIce => game.heat() > IceEnds,
        LMMissionType.ReduceVapor => game.heat() < IceEnds,
        _ => false,
    };

    public string ProgressString(LMGame game)
    {
        var (value, goal) = (NumberText.Of(CurrentValue(game)), NumberText.Of(successThreshold));
        return missionType == LMMissionType.ChangeIndependence
            ? $"{stringForKey("%@%%", value)} / {stringForKey("%@%%", goal)}"
            : $"{value} / {goal}";
    }

    public string GoalTypeKey(LMGame game) => Subject(game) ?? stringForKey(missionType.Rule().Goal);

    public string MissionIcon() => missionType.Rule().Icon;

    /// <summary>Names the mission after what it measures, and answers how the player reads that.</summary>
    public string GetMissionTitle(LMGame game)
    {
        var subject = Subject(game);
        title = subject is null ? PlainTitle() : stringForKey(PlainTitle(), subject);
        return stringForKey(title);
    }

    /// <summary>3 for a paradise, 2 for animals, 1 for plants.</summary>
    public static int ScoreForHabitability(LMGame game) =>
        game.isParadiseForFaction(LMFaction.Gaians) ? 3 : game.canSupportFauna() ? 2 : game.canSupportFlora() ? 1 : 0;

    private string PlainTitle()
    {
        if (missionType == LMMissionType.AchieveHabitability)
        {
            return successThreshold switch
            {
                1 => "Achieve Plant-Life Habitability",
                2 => "Achieve Habitability",
                _ => "Achieve Paradise Habitability",
            };
        }

        var rule = missionType.Rule();
        var isBuilding = missionType <= LMMissionType.ConstructSatellite;
        var isFirst = isBuilding ? successThreshold == 1 : successThreshold > beginningThreshold;
        return isFirst ? rule.Title : rule.OtherTitle ?? rule.Title;
    }

    /// <summary>What is to be built, where the kind alone doesn't say it.</summary>
    private string? Subject(LMGame game) => missionType switch
    {
        LMMissionType.ConstructFacility => LMFacility.NameOf(game, facilityType),
        LMMissionType.ConstructMine => LMMine.nameForResource(mineType),
        LMMissionType.ConstructSatellite => stringForKey(satelliteType.Rule().Name),
        _ => null,
    };
}
