using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    /// <summary>As it holds in this game. A number that is no type counts as an empty building site.</summary>
    public static FacilityRule InfoForType(LMGame game, LMFacilityType type)
    {
        var rules = FacilityRules.For(game.Difficulty, game.IsUsingBiospheres);
        if (type is >= LMFacilityType.Empty and < LMFacilityType.Count) return rules[(int)type];

        Log.Once($"There is no facility {(int)type}");
        return rules[(int)LMFacilityType.Empty];
    }

    public static LMFacilityZone ZoneIDForType(LMFacilityType type) => (LMFacilityZone)(((int)type - 1) / 6);

    public LMFacilityZone TypeZone() => ZoneIDForType(Type);

    public int TypeTier(LMGame game) => InfoForType(game, Type).Tier;

    /// <summary>As the player reads it.</summary>
    public string Name(LMGame game) => NameOf(game, Type);

    public static string NameOf(LMGame game, LMFacilityType type) => StringForKey(InfoForType(game, type).Name);

    public string TypeZoneDesc() => StringForKey(TypeZone() switch
    {
        LMFacilityZone.Heat => "Heat",
        LMFacilityZone.Pressure => "Pressure",
        LMFacilityZone.Oxygen => "Oxygen",
        LMFacilityZone.Water => "Water",
        LMFacilityZone.Biomass => "Biomass",
        _ => Type <= LMFacilityType.Habitations3HabDome ? "Habitations" : "Population",
    });

    /// <summary>As in "Borehole III+ (II)": built to the third level, being upgraded, and run at the second.</summary>
    public string FullName(LMGame game, bool includeOperatingLevel) =>
        $"{Name(game)} {Numeral(LevelMax)}{(IsUpgrading() ? "+" : "")}{(includeOperatingLevel ? OperatingLevel() : "")}";

    public string LevelName(bool includeOperatingLevel) =>
        StringForKey("Level %@", Numeral(LevelMax)) + (includeOperatingLevel ? OperatingLevel() : "");

    private string OperatingLevel() => Level == LevelMax ? "" : StringForKey(" (%@)", Numeral(Level));

    private static string Numeral(int level) => TRConstants.StringWithRomanNumeral(level);
}
