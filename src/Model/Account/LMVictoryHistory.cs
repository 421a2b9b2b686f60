namespace Oravine.Model;

/// <summary>All won games of the account. Each counts once, with its first victory.</summary>
public sealed partial class LMVictoryHistory
{
    public List<LMVictory> History { get; set; } = [];

    public void Add(LMVictory entry)
    {
        if (!Contains(entry.GameID)) History.Add(entry);
    }

    public bool Contains(string gameID) => Of(gameID) is not null;

    public LMVictory? Of(string gameID) => History.Find(victory => victory.GameID == gameID);

    public bool HasAchievedVictoryOnWorld(string planetName) => History.Exists(victory => victory.PlanetName == planetName);

    public bool HasAchievedVictoryOnWorld(string planetName, LMFaction faction) =>
        History.Exists(victory => victory.PlanetName == planetName && victory.Faction == faction);

    public bool HasAchievedVictoryOnWorld(string planetName, LMGameDifficulty difficulty) =>
        History.Exists(victory => victory.PlanetName == planetName && victory.Difficulty == difficulty);

    /// <param name="planetName">Empty for any world.</param>
    public bool HasAchievedVictoryWithBiosphere(string planetName = "") =>
        History.Exists(victory => victory.IsUsingBiospheres && (planetName == "" || victory.PlanetName == planetName));

    /// <summary>In game days; 0 for a world not won yet.</summary>
    public long FastestVictoryOnWorld(string planetName) => History
        .Where(victory => victory.PlanetName == planetName)
        .Select(victory => victory.Increments)
        .DefaultIfEmpty()
        .Min();
}
