namespace Oravine.Model;

/// <summary>All won games of the account. Each counts once, with its first victory.</summary>
public sealed partial class LMVictoryHistory
{
    public List<LMVictory> history { get; set; } = [];

    public void Add(LMVictory entry)
    {
        if (!Contains(entry.gameID)) history.Add(entry);
    }

    public bool Contains(string gameID) => history.Exists(victory => victory.gameID == gameID);

    public bool HasAchievedVictoryOnWorld(string planetName) => history.Exists(victory => victory.planetName == planetName);

    public bool HasAchievedVictoryOnWorld(string planetName, LMFaction faction) =>
        history.Exists(victory => victory.planetName == planetName && victory.faction == faction);

    public bool HasAchievedVictoryOnWorld(string planetName, LMGameDifficulty difficulty) =>
        history.Exists(victory => victory.planetName == planetName && victory.difficulty == difficulty);

    /// <param name="planetName">Empty for any world.</param>
    public bool HasAchievedVictoryWithBiosphere(string planetName = "") =>
        history.Exists(victory => victory.isUsingBiospheres && (planetName == "" || victory.planetName == planetName));

    /// <summary>In game days; 0 for a world not won yet.</summary>
    public long FastestVictoryOnWorld(string planetName) => history
        .Where(victory => victory.planetName == planetName)
        .Select(victory => victory.increments)
        .DefaultIfEmpty()
        .Min();
}
