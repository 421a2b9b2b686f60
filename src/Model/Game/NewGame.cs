namespace Oravine.Model;

/// <summary>What the player has chosen for a new game. Nothing exists before <see cref="Begin"/>.</summary>
public sealed record NewGame(string World, LMGeneratedWorld? MadeUp = null)
{
    public LMFaction Faction { get; set; }
    public LMGameDifficulty Difficulty { get; set; } = LMGameDifficulty.Normal;
    public bool HasBiospheres { get; set; }

    /// <summary>Changes the world before anybody sets foot on it.</summary>
    public Action<LMGame>? Prepare { get; init; }

    public LMGame Begin(Surroundings surroundings)
    {
        var game = new LMGame(surroundings, World) { Difficulty = Difficulty, Money = 0 };
        Prepare?.Invoke(game);
        if (MadeUp is null) game.SetupPlanetSpecifics();
        else MadeUp.Settle(game);
        game.SetFaction(Faction);
        return game;
    }
}
