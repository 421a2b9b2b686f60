using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// New games. No world is ever lost on their way.
public sealed partial class AppDelegate
{
    /// <summary>
    /// Makes the game that the player has chosen and opens it. The world's former game goes once the new one is on the disk.
    /// </summary>
    public void Begin(NewGame chosen)
    {
        var former = FormerGameOn(chosen.World);
        var isFirst = Archive.CountGames() == 0;
        var game = chosen.Begin(Services.Surroundings);
        SetCurrentGame(game, savePreviousGame: true);
        game.HasStarted = true;
        game.SaveGame();
        if (former is not null) Replace(former.GameID, game.GameID);

        Report(chosen, isFirst);
        Enter(game);
        Stage.Scenes.Load(game.IsInBundle(LMWorldBundle.HistoricalEarths) ? nameof(HistoricalEarthsNarrativeViewController) : GameScreen);
    }

    /// <summary>The game that makes way for a new one on its world: the one saved longest ago. Games of events stay.</summary>
    public LMSavedGameSummary? FormerGameOn(string world) =>
        Services.Games.SavedGamesFromPlanet(world).LastOrDefault(game => !game.IsLimitedTimeEventGame);

    /// <summary>After the tutorial's last lesson: the screen darkens, and instead of one planet there are five. The view flies to the Earth.</summary>
    public void StartLoadScene() =>
        Curtain.Fall(Stage, () => Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial, "Earth")), seconds: 1.7f);

    /// <summary>New players have other things to see first. With their last lesson, though, all must be ready.</summary>
    private void PrepareOtherWorlds()
    {
        var isTime = GameWindow.IsHere && CurrentGame is { TutorialStep: >= TutorialStep.TapResearch } && Sky.Globe.World is not null;
        if (isTime && !Services.Planets.WarmUp()) Cancel(nameof(PrepareOtherWorlds));
    }

    private void Enter(LMGame game)
    {
        Services.Fleet.FleetData.SelectedSection = Services.Galaxies.Admit(game.PlanetName);
        Services.Fleet.SaveByJson();
        LastPanel = "";
    }

    private void Replace(string former, string replacement) => this.InBackground(
        () => Archive.IsOnDisk(replacement),
        isSafe =>
        {
            if (isSafe) DeleteGame(former);
        });

    private void Report(NewGame chosen, bool isFirst)
    {
        var events = Services.Surroundings.Events;
        events.LogCustom(isFirst ? "First Game" : "Non-First Game", new()
        {
            ["Planet Name"] = chosen.MadeUp is null ? chosen.World : WorldBundles.RandomPlanet,
            ["Faction"] = chosen.Faction.Rule()?.Adjective ?? "",
            ["Difficulty"] = chosen.Difficulty.ToString(),
            ["Biospheres"] = chosen.HasBiospheres ? "1" : "0",
            ["Previous Games"] = $"{Archive.CountGames() - 1}",
        });
        events.AdjustTrackCustomEvent("planet.progress", new() { ["action"] = "open_planet" });
    }
}
