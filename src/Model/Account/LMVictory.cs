namespace Oravine.Model;

/// <summary>A won game, as it stood at that moment.</summary>
public sealed class LMVictory
{
    public LMVictory() { }

    public LMVictory(LMGame game)
    {
        gameID = game.gameID;
        planetName = game.planetName;
        createdVersion = game.createdVersion;
        latestVersion = game.latestVersion;
        habitabilityDesc = game.habitabilityDesc();
        isLimitedTimeEvent = game.isLTE;
        completedAllLimitedTimeEventMilestones = game.isLTE && game.limitedTimeEvent is { isComplete: true };
        isUsingBiospheres = game.isUsingBiospheres;
        secondsSinceStart = (game.Surroundings.Clock.UtcNow - game.createdDate).Duration().TotalSeconds;
        money = game.money;
        population = game.population();
        increments = game.increments;
        lumoraPointsSpent = game.lumoraPointsSpent;
        faction = game.factionID;
        difficulty = game.difficulty;
    }

    public string gameID { get; set; } = "";
    public string planetName { get; set; } = "";
    public string createdVersion { get; set; } = "";
    public string latestVersion { get; set; } = "";
    public string habitabilityDesc { get; set; } = "";
    public bool isLimitedTimeEvent { get; set; }
    public bool completedAllLimitedTimeEventMilestones { get; set; }
    public bool isUsingBiospheres { get; set; }

    /// <summary>By the player's own calendar; <see cref="increments"/> tells the time that passed in the game.</summary>
    public double secondsSinceStart { get; set; }

    public double money { get; set; }
    public double population { get; set; }
    public long increments { get; set; }
    public int lumoraPointsSpent { get; set; }
    public LMFaction faction { get; set; }
    public LMGameDifficulty difficulty { get; set; }

    /// <summary>Noted later, for a game that had been won before victories were counted.</summary>
    public bool wasRecovered { get; set; }
}
