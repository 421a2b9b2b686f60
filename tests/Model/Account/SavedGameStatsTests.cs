using Oravine.Core;

namespace Oravine.Model.Tests;

public sealed class SavedGameStatsTests : IDisposable
{
    private readonly Disk disk = new();
    private readonly SavedGameStatsController games;

    public SavedGameStatsTests() => games = new(disk.Archive);

    public void Dispose() => disk.Dispose();

    [Fact]
    public void The_game_played_last_comes_first()
    {
        var old = Played("Mars");
        var venus = Played("Venus");
        var mars = Played("Mars");

        Assert.Equal([mars.GameID, venus.GameID, old.GameID], games.SavedGamesList().Select(game => game.GameID));
        Assert.Equal(mars.GameID, games.MostRecentSavedGameFromPlanet("Mars")!.GameID);

        disk.Clock.Advance(TimeSpan.FromSeconds(2));
        old.SaveGame();
        Assert.Equal(old.GameID, games.SavedGamesList()[0].GameID);
    }

    [Fact]
    public void All_planets_names_each_world_once()
    {
        disk.Archive.Save(new LMGeneratedWorld { PlanetName = "Ulorn" }, "Ulorn");
        Played("Ulorn");
        Played("Mars");
        Played("Gone");

        Assert.Equal(["Random", "Ulorn", "Gone"], games.AllPlanets()[^3..]);
    }

    [Theory]
    [InlineData("Asintmah", "Damu", "Aranyani")]
    [InlineData("Asintmah", "Damu,Aranyani", "Aja")]
    [InlineData("Damu", "Damu", "Aja")]
    [InlineData("Sedna", "", "Huanca")]
    [InlineData("Sedna", "Huanca,Mars", "Io")]
    [InlineData("Mars", "Mars", "Io")]
    [InlineData("Mars", "Mars,Io", "Mars")]
    [InlineData("Ultima", "Vaalbara,Rodinia,Cambria,Cretacea,Dania,Chibania,Ultima,Mars", "Io")]
    public void After_a_victory_another_world_beckons(string planet, string won, string next)
    {
        disk.Archive.Save(["Random", "Mars", "Io"], LMConstants.LMAvailablePlanetsUDKey);
        Win(won.Split(',', StringSplitOptions.RemoveEmptyEntries));

        Assert.Equal(next, games.NextWorld(planet));
    }

    [Fact]
    public void A_victory_counts_once_for_each_game()
    {
        Win("Io", "Europa");
        var history = disk.Archive.LoadAll().VictoryHistory;
        history.Add(new LMVictory { GameID = "Io", PlanetName = "Venus" });
        history.Add(new LMVictory { GameID = "2", PlanetName = "Io", Increments = 3000, IsUsingBiospheres = true });

        Assert.Equal((3000, 0), (history.FastestVictoryOnWorld("Io"), history.FastestVictoryOnWorld("Venus")));
        Assert.Equal(50, games.PercentCompleteForBundle(LMWorldBundle.Jupiter));
        Assert.True(history.HasAchievedVictoryWithBiosphere());
        Assert.False(history.HasAchievedVictoryWithBiosphere("Europa"));
    }

    [Theory]
    [InlineData(-1, false, true)] // still running
    [InlineData(0, false, true)]
    [InlineData(1, false, true)] // a reward waits
    [InlineData(1, true, false)]
    public void An_event_game_goes_when_it_is_over_and_paid(int secondsAfterEnd, bool isCollected, bool stays)
    {
        Played("Mars");
        var game = disk.Game("Venus");
        game.IsLTE = true;
        game.LimitedTimeEvent = new LMLimitedTimeEvent
        {
            EndDate = new(disk.Clock.UtcNow.AddSeconds(-secondsAfterEnd)),
            Milestones = [new() { IsComplete = true, RewardCollected = isCollected }],
            TotalRewardCollected = isCollected,
        };
        game.SaveGame();

        games.PurgeExpiredLTEGames(new Epoch(disk.Clock), disk.Archive.DeleteGame);

        Assert.Equal(stays, games.LTEExistsOnPlanet("Venus"));
        Assert.Single(games.SavedGamesFromPlanet("Mars"));
    }

    [Fact]
    public void A_deleted_game_pays_no_more_even_if_the_program_ended_in_the_middle()
    {
        var fleet = new FleetDataSaveLoad(disk.Archive);
        string[] ids = [.. new[] { "Venus", "Mars" }.Select(planet => fleet.RecordOf(Played(planet)).GameID)];
        fleet.SaveByJson();

        disk.Archive.DeleteGame(ids[0]); // and no further
        disk.Reopen();
        fleet = new FleetDataSaveLoad(disk.Archive);
        Assert.Equal(2, fleet.Records.Count());

        new SavedGameStatsController(disk.Archive, fleet).FinishDeletions();
        Assert.Equal(ids[1], Assert.Single(fleet.Records).GameID);
    }

    private LMGame Played(string planet)
    {
        var game = disk.Game(planet);
        disk.Clock.Advance(TimeSpan.FromSeconds(2));
        game.SaveGame();
        return game;
    }

    private void Win(params ReadOnlySpan<string> planets)
    {
        foreach (var planet in planets)
            disk.Archive.LoadAll().VictoryHistory.Add(new LMVictory { GameID = planet, PlanetName = planet, Increments = 5000 });
    }
}
