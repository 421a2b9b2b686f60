using Oravine.Core;

namespace Oravine.Model;

/// <summary>What a milestone asks for, written as in "ConstructMine_4_2": its kind, how much, and of which thing.</summary>
/// <param name="Subject">The number of a facility, mine or satellite; none for all of them.</param>
public sealed record EventGoal(LMMissionType Type, double Threshold, int? Subject)
{
    public static EventGoal Read(string text)
    {
        if (text.Split('_') is not [var name, var amount, .. var rest]) throw new FormatException($"{text} needs a number");
        if (!Enum.TryParse(name, out LMMissionType type) || !Enum.IsDefined(type) || type.Rule().Value is null)
            throw new FormatException($"Nobody can reach {name}");

        var number = KeyedLines.Number(amount);
        return type switch
        {
            LMMissionType.ConstructSatellite when rest is [] => new(type, 1, (int)KeyedLines.Choice<LMSatelliteType>(amount)),
            LMMissionType.ConstructSatellite => new(type, 1, (int)LMSatelliteType.SpaceElevator), // whatever the further parts say
            LMMissionType.ConstructFacility when rest is [var facility, ..] => new(type, number, (int)KeyedLines.Choice<LMFacilityType>(facility)),
            LMMissionType.ConstructMine when rest is [var mine, ..] => new(type, number, (int)KeyedLines.Choice<LMMineResource>(mine)),
            _ => new(type, number, null),
        };
    }

    /// <summary>Measured from where the game stands now.</summary>
    public LMMission Begin(LMGame game)
    {
        var goal = new LMMission { MissionType = Type, SuccessThreshold = Threshold * Type.Rule().Scale };
        if (Type == LMMissionType.ConstructFacility) goal.FacilityType = (LMFacilityType)(Subject ?? 0);
        if (Type == LMMissionType.ConstructMine) goal.MineType = (LMMineResource)(Subject ?? 0);
        if (Type == LMMissionType.ConstructSatellite) goal.SatelliteType = (LMSatelliteType)(Subject ?? 0);

        goal.BeginningThreshold = goal.CurrentValue(game);
        goal.GetMissionTitle(game);
        return goal;
    }
}
