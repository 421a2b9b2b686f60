using Oravine.Core;
using Oravine.Engine;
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
        support.Ask();
        if (game.HasBeenVictorious && !Archive.LoadAll().VictoryHistory.Contains(game.GameID)) game.RecordVictory(isRecovery: true);
    }

    /// <summary>Opens the game saved last, or the first one.</summary>
    /// <param name="softRefresh">Takes the open game from its file anew and leaves the screen as it is.</param>
    public void LoadNextScene(bool softRefresh, bool savePreviousGame)
    {
        var saved = Services.ReadGame(GamesToOpen(softRefresh));
        Play(saved, softRefresh || savePreviousGame);
        if (saved is null || !softRefresh) OpenScreenOf(CurrentGame!);
        PassDays();
    }

    /// <summary>Opens the screen of the game in play. From now on its days pass.</summary>
    internal void BeginDays()
    {
        OpenScreenOf(CurrentGame!);
        PassDays();
    }

    /// <summary>
    /// Somebody has signed in while a game is open: where that tells who plays, his own limits hold from now on. Who isn't known by his login
    /// alone goes in by the front door, as at the start, and the game waits for him.
    /// </summary>
    /// <returns>Whether he plays on.</returns>
    internal bool Admit(ServiceReply login)
    {
        if (PlayerCheck.Of(Services) is not AccountCheck check) return true;
        if (check.Read(login) is Known known)
        {
            check.Admit(known.Player);
            return true;
        }

        CurrentGame?.SaveGame();
        Cancel(nameof(IncrementGame));
        Services.PlayTime.Forget();
        LoginSceneViewController.Open(this);
        CloudStart.Begin(this, loadGame: () => { });
        return false;
    }

    /// <summary>Puts the game saved last in play, behind the start picture.</summary>
    private void LoadLastGame()
    {
        this.Await(Services.ReadLastGame(), Begin, failed: error =>
        {
            Log.Error(nameof(LoadLastGame), error);
            Begin(null);
        });

        void Begin(LMGame? game)
        {
            Play(game, savePreviousGame: false);
            ClearMaps();
        }
    }

    /// <param name="game">None: the first one begins.</param>
    private void Play(LMGame? game, bool savePreviousGame)
    {
        if (game is null) BeginFirstGame();
        else
        {
            game.Attach(Services.Surroundings);
            SetCurrentGame(game, savePreviousGame);
        }

        music.PlayNextSong();
    }

    private void PassDays()
    {
        Repeat(nameof(IncrementGame), 1, 2, IncrementGame);
        Node.GetOrAdd<PlayTimeWatch>();
    }

    /// <summary>A game that hasn't started yet has no step of the tutorial to return to.</summary>
    private void OpenScreenOf(LMGame game)
    {
        // The first day is the one on which the player arrives, however long he has read before.
        if (!game.HasStarted && game.Increments == 0) game.LastIncrement = Stage.Clock.UtcNow;
        if (game.HasCompletedTutorial || !game.HasStarted) Stage.Scenes.Load(GameScreen);
        else this.TutorialStepLoad(game);
    }

    /// <summary>The newest first, but before all others the open one when it is only taken anew.</summary>
    private IEnumerable<LMSavedGameSummary> GamesToOpen(bool softRefresh)
    {
        var newestFirst = Services.Games.SavedGamesList();
        return softRefresh && CurrentGame is { } open ? newestFirst.OrderByDescending(game => game.GameID == open.GameID) : newestFirst;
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
    }

    private void IncrementGame()
    {
        troubles.Tell();
        Services.RenewEvent();
        ContinuousLogin.Calculation(Services.Surroundings);
        if (CurrentGame is not { HasStarted: true, PlanetName: not "" } game) return;
        game.IncrementResourcesFromLast();
        if (!game.Paused) Services.DailyRewards.DeliverDailyRewards();
    }
}
