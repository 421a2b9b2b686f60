using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

// Which game is played, and how its days pass.
public sealed partial class AppDelegate
{
    private const string GameScreen = "GameViewController";

    public void SetCurrentGame(LMGame game, bool savePreviousGame)
    {
        Log.Write($"Setting current game to {game.gameID} savePreviousGame:{savePreviousGame}");
        if (savePreviousGame) currentGame?.saveGame();
        currentGame = Sky.Game = game;
        Archive.Save(0, LMConstants.LMPreferredResourceUDKey);
        game.checkForCompletedConstruction();
        game.saveGame();
        if (game.hasBeenVictorious && !Archive.LoadAll().victoryHistory.Contains(game.gameID)) game.RecordVictory(isRecovery: true);
    }

    /// <summary>Opens the game saved last, or the first one.</summary>
    /// <param name="softRefresh">Takes the open game from its file anew and leaves the screen as it is.</param>
    public void LoadNextScene(bool softRefresh, bool savePreviousGame)
    {
        if (NextGame(softRefresh) is not { } game) BeginFirstGame();
        else
        {
            SetCurrentGame(game, softRefresh || savePreviousGame);
            if (!softRefresh) OpenScreenOf(game);
        }

        music.PlayNextSong();
        Repeat(nameof(incrementGame), 1, 2, incrementGame);
    }

    private void OpenScreenOf(LMGame game)
    {
        if (game.hasCompletedTutorial) Stage.Scenes.Load(GameScreen);
        else this.TutorialStepLoad(game);
    }

    private LMGame? NextGame(bool softRefresh)
    {
        var newestFirst = Services.Games.SavedGamesList().Select(game => game.gameID);
        if (softRefresh && currentGame is { } open) newestFirst = newestFirst.OrderByDescending(id => id == open.gameID);
        foreach (var id in newestFirst)
        {
            if (Archive.LoadGame(id)?.game is not { } game) continue;
            game.Attach(Services.Surroundings);
            return game;
        }

        return null;
    }

    private void BeginFirstGame()
    {
        var setup = OVRemoteResources.Instance.GameSetup;
        var game = new LMGame(Services.Surroundings, "Mars");
        SetCurrentGame(game, savePreviousGame: true);
        game.SetupPlanetSpecifics();
        game.setFaction((LMFaction)setup.Get("faction_first_game", 0));
        game.activateTutorial();
        game.difficulty = (LMGameDifficulty)setup.Get("game_difficulty_first_game", 2);
        game.saveGame();
        Stage.Scenes.Load(GameScreen);
    }

    private void incrementGame()
    {
        troubles.Tell();
        if (currentGame is not { hasStarted: true, planetName: not "" } game) return;
        game.incrementResourcesFromLast();
        if (!game.paused) Services.DailyRewards.DeliverDailyRewards();
    }
}
