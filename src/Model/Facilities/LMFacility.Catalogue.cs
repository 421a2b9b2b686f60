using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    /// <summary>As it holds in this game. A number that is no type counts as an empty building site.</summary>
    public static FacilityRule infoForType(LMGame game, LMFacilityType type)
    {
        var rules = FacilityRules.For(game.difficulty, game.isUsingBiospheres);
        if (type is >= LMFacilityType.Empty and < LMFacilityType.Count) return rules[(int)type];

        Log.Once($"There is no facility {(int)type}");
        return rules[(int)LMFacilityType.Empty];
    }

    public static LMFacilityZone zoneIDForType(LMFacilityType type) => (LMFacilityZone)(((int)type - 1) / 6);

    public LMFacilityZone typeZone() => zoneIDForType(type);

    public int typeTier(LMGame game) => infoForType(game, type).Tier;

    /// <summary>As the player reads it.</summary>
    public string name(LMGame game) => NameOf(game, type);

    public static string NameOf(LMGame game, LMFacilityType type) => stringForKey(infoForType(game, type).Name);

    public string typeZoneDesc() => stringForKey(typeZone() switch
    {
        LMFacilityZone.Heat => "Heat",
        LMFacilityZone.Pressure => "Pressure",
        LMFacilityZone.Oxygen => "Oxygen",
        LMFacilityZone.Water => "Water",
        LMFacilityZone.Biomass => "Biomass",
        _ => type <= LMFacilityType.Habitations3HabDome ? "Habitations" : "Population",
    });

    /// <summary>As in "Borehole III+ (II)": built to the third level, being upgraded, and run at the second.</summary>
    public string fullName(LMGame game, bool includeOperatingLevel) =>
        $"{name(game)} {Numeral(levelMax)}{(isUpgrading() ? "+" : "")}{(includeOperatingLevel ? OperatingLevel() : "")}";

    public string levelName(bool includeOperatingLevel) =>
        stringForKey("Level %@", Numeral(levelMax)) + (includeOperatingLevel ? OperatingLevel() : "");

    private string OperatingLevel() => level == levelMax ? "" : stringForKey(" (%@)", Numeral(level));

    private static string Numeral(int level) => TRConstants.stringWithRomanNumeral(level);
}
