using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

// Which game is played, and how its days pass.
public sealed partial class AppDelegate
{
    private const string GameScreen = "GameViewController";

    public void SetCurrentGame(LMGame game, bool savePreviousGame)
    {
        Log.Write($"Setting current game to {game.GameID} savePreviousGame:{savePreviousGame}");
        if (savePreviousGame) CurrentGame?.SaveGame();
        CurrentGame = Sky.Game = game;
        Archive.Save(0, LMConstants.LMPreferredResourceUDKey);
        game.CheckForCompletedConstruction();
        game.SaveGame();
        if (game.HasBeenVictorious && !Archive.LoadAll().VictoryHistory.Contains(game.GameID)) game.RecordVictory(isRecovery: true);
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
        Repeat(nameof(IncrementGame), 1, 2, IncrementGame);
    }

    private void OpenScreenOf(LMGame game)
    {
        if (game.HasCompletedTutorial) Stage.Scenes.Load(GameScreen);
        else this.TutorialStepLoad(game);
    }

    private LMGame? NextGame(bool softRefresh)
    {
        var newestFirst = Services.Games.SavedGamesList().Select(game => game.GameID);
        if (softRefresh && CurrentGame is { } open) newestFirst = newestFirst.OrderByDescending(id => id == open.GameID);
        foreach (var id in newestFirst)
        {
            if (Archive.LoadGame(id)?.Game is not { } game) continue;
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
        game.SetFaction((LMFaction)setup.FactionFirstGame);
        game.ActivateTutorial();
        game.Difficulty = (LMGameDifficulty)setup.GameDifficultyFirstGame;
        game.SaveGame();
        Stage.Scenes.Load(GameScreen);
    }

    private void IncrementGame()
    {
        troubles.Tell();
        ContinuousLogin.Calculation(Services.Surroundings);
        if (CurrentGame is not { HasStarted: true, PlanetName: not "" } game) return;
        game.IncrementResourcesFromLast();
        if (!game.Paused) Services.DailyRewards.DeliverDailyRewards();
    }
}
