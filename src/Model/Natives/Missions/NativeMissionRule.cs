using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>What a mission's description may name.</summary>
public enum NativeMissionWord { Village, Target, Planet, TechLevel, NewTechLevel, Aggression, NewAggression }

/// <summary>A mission of the catalogue.</summary>
/// <param name="Title">In English, to be looked up, as all texts here. Missions know their row by it.</param>
/// <param name="Condition">What the village must be like.</param>
/// <param name="Plan">The chance and the effects that it would have there now.</param>
/// <param name="Words">In the order in which the description names them.</param>
public sealed record NativeMissionRule(
    string Title, NativeMissionType Type, Predicate<NativeOutlook> Condition, Func<NativeOutlook, LMNativeMission> Plan, string Description,
    params ImmutableArray<NativeMissionWord> Words)
{
    public bool IsFirstContact { get; init; }

    /// <summary>A success kills all who live there when it ends, or drives them into the target village.</summary>
    public bool EmptiesVillage { get; init; }

    // Most missions are told by their description afterwards.
    public string SuccessText { get; init; } = "";
    public string FailureText { get; init; } = "";

    public bool IsOfferedTo(NativeOutlook outlook) => IsFirstContact != outlook.Village.HasBeenContacted && Condition(outlook);

    /// <summary>The mission as the player can send it.</summary>
    public LMNativeMission For(NativeOutlook outlook)
    {
        var village = outlook.Village;
        var mission = Plan(outlook);
        (mission.Title, mission.Type, mission.VillageID) = (Title, Type, village.SiteID);
        mission.MissionID = outlook.Game.Surroundings.Chance.StringOfLength(32);
        mission.Cost = MathF.Max(outlook.UsualCost, mission.Cost);
        (mission.TechLevel, mission.AggressionLevel) = (village.TechLevel, village.AggressionLevel);
        mission.CountNatives(village);
        return mission;
    }
}
