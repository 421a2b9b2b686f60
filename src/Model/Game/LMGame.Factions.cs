using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Whose colony it is, and how that faction wins.
public sealed partial class LMGame
{
    public static List<string> FactionNames() => [.. FactionRules.All.Select(rule => rule.Name)];
    public static List<string> FactionAdjectives() => [.. FactionRules.All.Select(rule => rule.Adjective)];

    public string FactionName() => FactionID.Rule()?.Name ?? "";
    public string FactionAdjective() => FactionID.Rule()?.Adjective ?? "";
    public string LocalizedFactionName() => StringForKey(FactionName());
    public string LocalizedFactionAdjective() => StringForKey(FactionAdjective());

    // Names of pictures.
    public string FactionIcon() => $"Faction_{(int)FactionID}";
    public string FactionCharacter(bool cropped = true) => $"FactionCharacter_{(int)FactionID}{(cropped ? "_cropped" : "")}";

    /// <summary>Its story, what it is good at and how it wins on a world.</summary>
    public static string FactionDescriptions(LMFaction faction, string planetName)
    {
        if (faction.Rule() is not { } rule) return "";

        var goal = faction switch
        {
            LMFaction.UNSA => NumberText.Of(LMConstants.LMVictoryUNSAMinimumPopulation),
            LMFaction.Horizon => LMConstants.LMFormatCurrency(LMConstants.LMVictoryHorizonMinimumCredits),
            _ => "",
        };
        var requirement = StringForKey(VictoryRequirementForWorld(planetName));
        var victory = WinsByIndependenceAlone(planetName) ? StringForKey("-- VICTORY: %@", requirement)
            : goal == "" ? StringForKey(rule.Goal, requirement)
            : StringForKey(rule.Goal, requirement, goal);

        return string.Join('\n',
            [StringForKey(rule.Story), "", StringForKey("FACTION DETAILS"), .. rule.Details.Select(line => StringForKey(line)), victory]);
    }

    /// <summary>What the faction wants a zone to be: the Sons keep it as they found it.</summary>
    public double FactionGoalStats(LMFacilityZone zone, LMFaction faction)
    {
        var keeps = faction == LMFaction.Sons;
        switch (zone)
        {
            case LMFacilityZone.Heat: return keeps ? BaseHeatNative : IdealHeat;
            case LMFacilityZone.Pressure: return keeps ? AirPressureNative : IdealAirPressure;
            case LMFacilityZone.Oxygen: return keeps ? OxygenContentNative : IdealOxygen;
            case LMFacilityZone.Water: return keeps ? BaseSeaLevelNative : IdealSeaLevel;
            case LMFacilityZone.Biomass: return keeps ? BiomassNative : LMConstants.LMGameMaximumBiomass((int)PlanetSize);
            default:
                Surroundings.Events.LogCustom("ERROR: Faction Goal Lookup", new() { ["Faction"] = $"{faction}", ["Zone"] = $"{zone}" });
                return 0;
        }
    }

    /// <summary>Whether the faction's own condition is met; independence comes on top of it.</summary>
    public bool MeetsFactionVictoryRequirement() => FactionID switch
    {
        LMFaction.Gaians or LMFaction.Sons => IsParadiseForFaction(FactionID),
        LMFaction.UNSA => Population() >= LMConstants.LMVictoryUNSAMinimumPopulation,
        LMFaction.FFI => ScienceLevel() >= 1,
        _ => Purse.Shared(this).Balance >= LMConstants.LMVictoryHorizonMinimumCredits,
    };

    /// <summary>In English, to be looked up.</summary>
    public static string VictoryRequirementForWorld(string planetName, double independence = 0) => planetName switch
    {
        "Earth" => "Achieve Unification",
        "Lethe" => IsPlagueKnown(independence) ? "Find a Cure" : "Repopulate Lethe",
        _ when IsArtifactWorld(planetName) => "Decrypt Artifact",
        _ => "Achieve Independence",
    };

    /// <summary>What independence is called on a world.</summary>
    public static string VictoryTerm(string planetName, double independence) => StringForKey(planetName switch
    {
        "Earth" => "Unification",
        "Lethe" => IsPlagueKnown(independence) ? "Cure" : "Investigation",
        _ when IsArtifactWorld(planetName) => "Decryption",
        _ when WorldBundles.IsPlanetInBundle(planetName, LMWorldBundle.HistoricalEarths) => "Completion",
        _ => "Independence",
    });

    /// <summary>Here no faction has a goal of its own.</summary>
    public static bool WinsByIndependenceAlone(string planetName) =>
        WorldBundles.BundleForPlanet(planetName) is LMWorldBundle.Trappist or LMWorldBundle.HistoricalEarths;

    private static bool IsArtifactWorld(string planetName) => WorldBundles.IsPlanetInBundle(planetName, LMWorldBundle.Trappist);

    private static bool IsPlagueKnown(double independence) => independence > LMConstants.LMLetheInvestigationBreakthroughThreshold;
}
