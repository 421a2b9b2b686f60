using System.Collections.Frozen;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Tells of the built-in worlds, and which of them a story still keeps closed.</summary>
public static class WorldCatalogue
{
    /// <summary>With this world the journey through its system begins.</summary>
    public const string Gateway = "Huanca";

    private static readonly FrozenDictionary<string, WorldTale> ByName = WorldTales.All.ToFrozenDictionary(tale => tale.World);

    /// <summary>Empty for worlds that chance has made.</summary>
    public static string DifficultyForPlanet(string planetName) =>
        ByName.TryGetValue(planetName, out var tale) ? StringForKey(tale.Difficulty) : "";

    /// <summary>Empty for worlds that chance has made. Some worlds tell more once others are won.</summary>
    public static string DescriptionForPlanet(string planetName, LMVictoryHistory victories)
    {
        if (!ByName.TryGetValue(planetName, out var tale)) return "";
        if (!tale.WonBefore.Contains(Gateway) || Missing(tale, victories) is not { Length: > 0 } missing) return StringForKey(tale.Text);

        return StringForKey(missing.Contains(Gateway) ? WorldTales.Locked : WorldTales.Waiting);
    }

    /// <summary>What the player has to do before he may begin there; none when he may.</summary>
    public static string? ClosedUntil(string planetName, LMVictoryHistory victories)
    {
        if (!ByName.TryGetValue(planetName, out var tale) || Missing(tale, victories) is not { Length: > 0 } missing) return null;

        return missing[0] == tale.WonBefore[0]
            ? StringForKey("COMPLETE %@", LMLocalization.Language.Upper(StringForKey(missing[0])))
            : StringForKey("COMPLETE OTHER WORLDS");
    }

    private static string[] Missing(WorldTale tale, LMVictoryHistory victories) =>
        [.. tale.WonBefore.Where(world => !victories.HasAchievedVictoryOnWorld(world))];
}
