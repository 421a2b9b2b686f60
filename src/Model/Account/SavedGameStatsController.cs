using Oravine.Core;

namespace Oravine.Model;

/// <summary>What the saved games, the worlds and the victories say together.</summary>
/// <param name="fleet">Its records go with their games. It may be missing where nothing is deleted.</param>
public sealed class SavedGameStatsController(LMArchiver archive, FleetDataSaveLoad? fleet = null)
{
    // After these worlds the story goes on elsewhere.
    private static readonly Dictionary<string, string> Sequels = new() { ["Asintmah"] = "Aranyani", ["Sedna"] = "Huanca" };

    private LMVictoryHistory Victories => archive.LoadAll().VictoryHistory;

    /// <summary>The newest first; the program opens that one.</summary>
    public List<LMSavedGameSummary> SavedGamesList() => [.. archive.AllSummaries().OrderByDescending(game => game.SavedDate)];

    public List<LMSavedGameSummary> SavedGamesFromPlanet(string planetName) =>
        SavedGamesList().FindAll(game => game.PlanetName == planetName);

    public LMSavedGameSummary? MostRecentSavedGameFromPlanet(string planetName) =>
        SavedGamesList().Find(game => game.PlanetName == planetName);

    /// <summary>What the game's purse held when it was saved. Older files tell that only within the game, which is then read once.</summary>
    public double MoneyOf(LMSavedGameSummary saved) => saved.Money ??= ReadMoney(saved);

    /// <summary>Goes through the whole file for it, which takes a while. Any thread may do that.</summary>
    public double ReadMoney(LMSavedGameSummary saved) => archive.LoadRecord<OlderFile>(saved.GameID)?.Game.Money ?? 0;

    public bool LTEExistsOnPlanet(string planetName) =>
        archive.AllSummaries().Exists(game => game.PlanetName == planetName && game.IsLimitedTimeEventGame);

    public List<LMGeneratedWorld> GeneratedPlanets() =>
        [.. archive.AllWorlds().OrderBy(world => world.PlanetName, StringComparer.Ordinal)];

    /// <summary>The built-in worlds, the generated ones, and those of games whose world is gone.</summary>
    public List<string> AllPlanets() =>
    [
        .. WorldBundles.AllPlanets
            .Concat(GeneratedPlanets().Select(world => world.PlanetName))
            .Concat(SavedGamesList().Select(game => game.PlanetName))
            .Distinct(),
    ];

    public double PercentCompleteForBundle(LMWorldBundle bundle)
    {
        var worlds = WorldBundles.All[(int)bundle].Worlds;
        return 100.0 * worlds.Count(Victories.HasAchievedVictoryOnWorld) / worlds.Length;
    }

    /// <summary>The world to suggest after a victory: from the same story if it has one, then from all that are unlocked.</summary>
    public string NextWorld(string planetName)
    {
        if (Sequels.TryGetValue(planetName, out var sequel) && IsUnwon(sequel)) return sequel;

        var bundle = WorldBundles.BundleForPlanet(planetName);
        IReadOnlyList<string> story = bundle is LMWorldBundle.Trappist or LMWorldBundle.HistoricalEarths
            ? WorldBundles.All[(int)bundle].Worlds
            : [];
        return story.Concat(archive.LoadList(LMConstants.LMAvailablePlanetsUDKey) ?? [])
            .FirstOrDefault(world => world != planetName && world != WorldBundles.RandomPlanet && IsUnwon(world)) ?? "Mars";
    }

    /// <summary>At the start: the program may have ended between the two files of a deletion, and lost worlds would pay for ever.</summary>
    public void FinishDeletions()
    {
        var account = archive.LoadAll();
        string[] lost = [.. fleet?.Records.Select(record => record.GameID).Where(id => account.DeletedGames.Contains(id) && !account.ContainsGameKey(id)) ?? []];
        foreach (var id in lost) fleet!.DeleteSaveGameDate(null, id);
    }

    /// <summary>Parts with games of events that are over, once nothing is left there to collect.</summary>
    /// <param name="delete">As with every other game: gets its id.</param>
    public void PurgeExpiredLTEGames(Epoch epoch, Action<string> delete)
    {
        foreach (var game in EventGames())
        {
            if (!game.LimitedTimeEvent!.IsReadyToDelete(game, epoch)) continue;

            Log.Write($"LTE: Deleting game: {game.LimitedTimeEvent.LeanplumEventId}");
            delete(game.GameID);
        }
    }

    /// <summary>The game of an event that was begun, as it was saved; it isn't ready to run.</summary>
    public LMGame? GameOfEvent(string eventID) => EventGames().FirstOrDefault(game => game.LimitedTimeEvent!.LeanplumEventId == eventID);

    private IEnumerable<LMGame> EventGames() =>
        from saved in SavedGamesList()
        where saved.IsLimitedTimeEventGame
        let game = archive.LoadGame(saved.GameID)?.Game
        where game?.LimitedTimeEvent is not null
        select game;

    /// <summary>The one member that is needed of a saved game: the rest of it is not built.</summary>
    private sealed class OlderFile
    {
        public OlderGame Game { get; set; } = new();
    }

    private sealed class OlderGame
    {
        public double Money { get; set; }
    }

    private bool IsUnwon(string planetName) => !Victories.HasAchievedVictoryOnWorld(planetName);
}
