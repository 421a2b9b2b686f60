using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What the player has chosen on the way to a new game. Nothing exists of it before <see cref="Begin"/>.</summary>
/// <param name="World">In English, as in <see cref="WorldRules"/>, or the name of the world that chance has made.</param>
/// <param name="MadeUp">That world, whether it was ever played or not.</param>
public sealed record NewGame(string World, LMGeneratedWorld? MadeUp = null)
{
    public LMFaction Faction { get; init; }
    public LMGameDifficulty Difficulty { get; init; } = LMGameDifficulty.Normal;

    /// <summary>Species in place of a single biomass.</summary>
    public bool HasBiospheres { get; init; }

    /// <summary>Changes the world before anybody sets foot on it.</summary>
    public Action<LMGame>? Prepare { get; init; }

    /// <summary>Makes the game. It isn't saved and no time passes in it before it has started.</summary>
    public LMGame Begin(Surroundings surroundings)
    {
        var game = new LMGame(surroundings, World);
        Prepare?.Invoke(game);
        if (MadeUp is null) game.SetupPlanetSpecifics();
        else MadeUp.Settle(game);

        game.SetFaction(Faction);
        game.Difficulty = Difficulty;
        game.Money = 0; // what a world owns can be fetched
        if (HasBiospheres) LMBiosphere.Begin(game);
        else if (World == "Earth" && Difficulty == LMGameDifficulty.Expert) Unbalance(game);
        return game;
    }

    /// <summary>For experts the Earth's plants no longer make up for what its people breathe.</summary>
    private static void Unbalance(LMGame game)
    {
        var effect = new LMDictionary();
        effect.Add("oxygen", "-24");
        game.Effects.AddEntryWithEffects(game, StringForKey("Stable Biosphere"), effect);
    }
}
