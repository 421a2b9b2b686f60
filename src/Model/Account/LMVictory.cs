namespace Oravine.Model;

/// <summary>A won game, as it stood at that moment.</summary>
public sealed class LMVictory
{
    public LMVictory() { }

    public LMVictory(LMGame game)
    {
        GameID = game.GameID;
        PlanetName = game.PlanetName;
        CreatedVersion = game.CreatedVersion;
        LatestVersion = game.LatestVersion;
        HabitabilityDesc = game.HabitabilityDesc();
        IsLimitedTimeEvent = game.IsLTE;
        CompletedAllLimitedTimeEventMilestones = game.IsLTE && game.LimitedTimeEvent is { IsComplete: true };
        IsUsingBiospheres = game.IsUsingBiospheres;
        SecondsSinceStart = (game.Surroundings.Clock.UtcNow - game.CreatedDate).Duration().TotalSeconds;
        Money = game.Money;
        Population = game.Population();
        Increments = game.Increments;
        LumoraPointsSpent = game.LumoraPointsSpent;
        Faction = game.FactionID;
        Difficulty = game.Difficulty;
    }

    public string GameID { get; set; } = "";
    public string PlanetName { get; set; } = "";
    public string CreatedVersion { get; set; } = "";
    public string LatestVersion { get; set; } = "";
    public string HabitabilityDesc { get; set; } = "";
    public bool IsLimitedTimeEvent { get; set; }
    public bool CompletedAllLimitedTimeEventMilestones { get; set; }
    public bool IsUsingBiospheres { get; set; }

    /// <summary>By the player's own calendar; <see cref="Increments"/> tells the time that passed in the game.</summary>
    public double SecondsSinceStart { get; set; }

    public double Money { get; set; }
    public double Population { get; set; }
    public long Increments { get; set; }
    public int LumoraPointsSpent { get; set; }
    public LMFaction Faction { get; set; }
    public LMGameDifficulty Difficulty { get; set; }

    /// <summary>Noted later, for a game that had been won before victories were counted.</summary>
    public bool WasRecovered { get; set; }

    /// <summary>Saved together with the points that were paid for it.</summary>
    public bool WasRewarded { get; set; }
}
