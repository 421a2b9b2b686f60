using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// From one saved game to another, and away from them.
public sealed partial class AppDelegate
{
    /// <summary>Opens a saved game. The one in play only returns to its planet: its file may be older than itself.</summary>
    /// <returns>False if no copy of it can be read.</returns>
    public bool ContinueGame(string gameID)
    {
        if (CurrentGame?.GameID != gameID)
        {
            if (Archive.LoadGame(gameID)?.Game is not { } game) return false;
            game.Attach(Services.Surroundings);
            SetCurrentGame(game, savePreviousGame: true);
        }

        Enter(CurrentGame!);
        OpenScreenOf(CurrentGame!);
        return true;
    }

    /// <summary>The one way to part with a game: with it go its fleet, its notes and maps, and a made-up world that has no other game.</summary>
    public void DeleteGame(string gameID)
    {
        // Only the game itself knows them, and it takes a while to read.
        this.InBackground(() => Archive.LoadGame(gameID)?.Game.Notes() ?? [], notes => Archive.SaveTogether(() =>
        {
            foreach (var note in notes) Archive.Delete(note);
        }));

        // Else its next save would bring it back.
        if (CurrentGame?.GameID == gameID) CloseGame();

        Archive.DeleteGame(gameID);
        Services.Fleet.DeleteSaveGameDate(CurrentGame, gameID);
        var world = WorldOf(gameID);
        if (Archive.LoadWorld(world) is not null && !Archive.LoadAll().GameIDEntries.Exists(id => WorldOf(id) == world))
            Archive.DeleteGeneratedWorld(world);
        ClearMaps();
    }

    /// <summary>Before a list of games shows: the open one may not have a file yet, and events may be over.</summary>
    public void TidyGames()
    {
        CurrentGame?.SaveGame();
        Services.Games.PurgeExpiredLTEGames(Services.Surroundings.Epoch, gameID =>
        {
            // The screen behind the list may still show it.
            if (gameID != CurrentGame?.GameID && EndEvent(gameID) is { } earned) Services.Surroundings.Screens.Show(earned.Notice());
        });
    }

    /// <summary>With an event goes its world, but not what the player has earned there: nobody could fetch it later.</summary>
    /// <returns>What came home.</returns>
    public Collection? EndEvent(string gameID)
    {
        var earned = Services.Purses.CollectFrom(gameID);
        DeleteGame(gameID);
        return earned;
    }

    /// <summary>Saves the game in play and leaves it for the title.</summary>
    public void ReturnToMainMenu()
    {
        CurrentGame?.SaveGame();
        CloseGame();
        Stage.Open<MainMenu>();
    }

    /// <summary>Lets go of maps that no world needs any more.</summary>
    public void ClearMaps() => Services.Planets.Maps.Clear(
        new UnneededMaps(Services.Games.AllPlanets().ToHashSet(), Archive.LoadAll().DeletedGames.ToHashSet()), Stage.Clock.UtcNow);

    private void CloseGame()
    {
        CurrentGame = Sky.Game = null;
        LastPanel = "";
    }

    /// <summary>An id is the world's name, "-" and 32 letters.</summary>
    private static string WorldOf(string gameID) => gameID[..Math.Max(0, gameID.LastIndexOf('-'))];
}
