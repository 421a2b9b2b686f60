using Oravine.Model;

namespace Oravine.Game;

/// <summary>As long as there are no factions to choose from, the game begins with the first one.</summary>
public sealed class NewGameFactionSelectionViewController(NewGame newGame) : ViewController
{
    protected override void OnStarted()
    {
        App.SetCurrentGame(newGame.Begin(App.Services.Surroundings), savePreviousGame: true);
        Leave();
    }
}
