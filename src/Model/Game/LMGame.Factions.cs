using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Whose colony it is, and how that faction wins.
public sealed partial class LMGame
{
    public static List<string> factionNames() => [.. FactionRules.All.Select(rule => rule.Name)];
    public static List<string> factionAdjectives() => [.. FactionRules.All.Select(rule => rule.Adjective)];

    public string factionName() => factionID.Rule()?.Name ?? "";
    public string factionAdjective() => factionID.Rule()?.Adjective ?? "";
    public string localizedFactionName() => stringForKey(factionName());
    public string localizedFactionAdjective() => stringForKey(factionAdjective());

    // Names of pictures.
    public string factionIcon() => $"Faction_{(int)factionID}";
    public string factionCharacter(bool cropped = true) => $"FactionCharacter_{(int)factionID}{(cropped ? "_cropped" : "")}";

    /// <summary>Its story, what it is good at and how it wins on a world.</summary>
    public static string factionDescriptions(LMFaction faction, string planetName)
    {
        if (faction.Rule() is not { } rule) return "";

        var goal = faction switch
        {
            LMFaction.UNSA => NumberText.Of(LMConstants.LMVictoryUNSAMinimumPopulation),
            LMFaction.Horizon => LMConstants.LMFormatCurrency(LMConstants.LMVictoryHorizonMinimumCredits),
            _ => "",
        };
        var requirement = VictoryRequirementForWorld(planetName);
        var victory = WinsByIndependenceAlone(planetName) ? stringForKey("-- VICTORY: %@", requirement)
            : goal == "" ? stringForKey(rule.Goal, requirement)
            : stringForKey(rule.Goal, requirement, goal);

        return string.Join('\n',
            [stringForKey(rule.Story), "", stringForKey("FACTION DETAILS"), .. rule.Details.Select(line => stringForKey(line)), victory]);
    }

    /// <summary>What the faction wants a zone to be: the Sons keep it as they found it.</summary>
    public double factionGoalStats(LMFacilityZone zone, LMFaction faction)
    {
        var keeps = faction == LMFaction.Sons;
        switch (zone)
        {
            case LMFacilityZone.Heat: return keeps ? baseHeatNative : IdealHeat;
            case LMFacilityZone.Pressure: return keeps ? airPressureNative : IdealAirPressure;
            case LMFacilityZone.Oxygen: return keeps ? oxygenContentNative : IdealOxygen;
            case LMFacilityZone.Water: return keeps ? baseSeaLevelNative : idealSeaLevel;
            case LMFacilityZone.Biomass: return keeps ? biomassNative : LMConstants.LMGameMaximumBiomass((int)planetSize);
            default:
                Surroundings.Events.LogCustom("ERROR: Faction Goal Lookup", new() { ["Faction"] = $"{faction}", ["Zone"] = $"{zone}" });
                return 0;
        }
    }

    /// <summary>Whether the faction's own condition is met; independence comes on top of it.</summary>
    public bool MeetsFactionVictoryRequirement() => factionID switch
    {
        LMFaction.Gaians or LMFaction.Sons => isParadiseForFaction(factionID),
        LMFaction.UNSA => population() >= LMConstants.LMVictoryUNSAMinimumPopulation,
        LMFaction.FFI => scienceLevel() >= 1,
        _ => Surroundings.Fleet.fleetData.TotalResources >= LMConstants.LMVictoryHorizonMinimumCredits,
    };

    public string VictoryRequirement() => VictoryRequirementForWorld(planetName, independence);

    public static string VictoryRequirementForWorld(string planetName, double independence = 0) => stringForKey(planetName switch
    {
        "Earth" => "Achieve Unification",
        "Lethe" => IsPlagueKnown(independence) ? "Find a Cure" : "Repopulate Lethe",
        _ when IsArtifactWorld(planetName) => "Decrypt Artifact",
        _ => "Achieve Independence",
    });

    /// <summary>What independence is called on a world.</summary>
    public static string VictoryTerm(string planetName, double independence) => stringForKey(planetName switch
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
