using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class AppDelegateTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly ManualClock clock = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_first_start_begins_a_game_on_Mars()
    {
        using var run = new Run(folder, clock);

        var game = run.App.CurrentGame!;
        Assert.Equal("GameViewController", run.Scene);
        Assert.Equal(("Mars", LMFaction.Gaians, LMGameDifficulty.Normal), (game.PlanetName, game.FactionID, game.Difficulty));
        Assert.Equal((TutorialStep.WelcomeAndTapPopulation, 0d), (game.TutorialStep, game.Money));
        Assert.Equal(3, run.App.Archive.LoadInt(LMConstants.LMFastForwardTokens));
        Assert.Contains("Titan", run.App.Archive.LoadList(LMConstants.LMAvailablePlanetsUDKey)!);
    }

    [Fact]
    public void The_next_start_goes_on_with_the_same_game_and_settings()
    {
        string id;
        using (var run = new Run(folder, clock))
        {
            id = run.App.CurrentGame!.GameID;
            run.App.CurrentGame.Money = 4321;
            run.App.Archive.Save(false, LMConstants.LMMusicPreferenceUDKey);
        }

        using var next = new Run(folder, clock);

        Assert.Equal((id, 4321), (next.App.CurrentGame!.GameID, next.App.CurrentGame.Money));
        Assert.False(next.App.Archive.LoadBool(LMConstants.LMMusicPreferenceUDKey));
    }

    [Fact]
    public void Days_pass_every_two_seconds_and_while_the_program_is_closed()
    {
        long days;
        using (var run = new Run(folder, clock))
        {
            run.Wait(20);
            days = run.App.CurrentGame!.Increments;
            Assert.InRange(days, 8, 10);
        }

        clock.Advance(TimeSpan.FromHours(1));
        using (var next = new Run(folder, clock)) next.Wait(1.5);
        using var last = new Run(folder, clock);

        Assert.InRange(last.App.CurrentGame!.Increments, days + 1799, days + 1802);
    }

    [Fact]
    public void Whoever_turns_to_another_window_leaves_a_saved_game()
    {
        using var run = new Run(folder, clock);
        run.Wait(20);
        var game = run.App.CurrentGame!;
        Assert.NotEqual(game.Increments, run.App.Archive.LoadGame(game.GameID)!.Game.Increments);

        run.App.OnFocus(false);

        Assert.Equal(game.Increments, run.App.Archive.LoadGame(game.GameID)!.Game.Increments);
    }

    /// <summary>Reading may restore a file, though the folder is somebody else's by then.</summary>
    [Fact]
    public void Nobody_reads_saves_once_the_program_is_closed()
    {
        using (new Run(folder, clock)) { }
        using var ui = new Headless(clock: clock);
        var services = AppDelegate.Prepare(ui.Stage, folder, "English");
        var reading = services.ReadLastGame();
        services.Dispose();
        Assert.True(reading.IsCompletedSuccessfully);
    }

    [Fact]
    public void Whoever_returns_is_welcomed_and_paid_once()
    {
        using (var run = new Run(folder, clock))
        {
            run.App.CurrentGame!.TutorialStep = TutorialStep.Infinity;
            run.App.CurrentGame.UnclaimedWelcomeBackMoney = 500;
        }

        clock.Advance(TimeSpan.FromHours(1));
        using var next = new Run(folder, clock);
        next.Wait(3);
        Assert.Contains("Welcome Back", next.Text);
        Assert.Contains("4 LP for 4x", next.Text);
        var before = next.App.Services.Fleet.FleetData.TotalResources;

        next.Tap("Collect");
        next.Wait(5);

        Assert.DoesNotContain("Welcome Back", next.Text);
        Assert.Equal(before + 500, next.App.Services.Fleet.FleetData.TotalResources);
    }

    [Fact]
    public void Of_two_games_the_one_saved_last_opens()
    {
        using (var run = new Run(folder, clock))
        {
            run.Wait(1);
            run.App.SetCurrentGame(new LMGame(run.App.Services.Surroundings, "Venus") { HasStarted = true }, savePreviousGame: true);
            run.Wait(1);
        }

        using var next = new Run(folder, clock);

        Assert.Equal("Venus", next.App.CurrentGame!.PlanetName);
        Assert.Equal(2, next.App.Archive.CountGames());
    }

    [Fact]
    public void A_game_that_cannot_be_read_is_kept_and_a_new_one_begins()
    {
        string id;
        using (var run = new Run(folder, clock)) id = run.App.CurrentGame!.GameID;
        foreach (var file in Directory.GetFiles(folder, "data_*")) File.WriteAllText(file, "Not a game any more");

        using var next = new Run(folder, clock);

        Assert.NotEqual(id, next.App.CurrentGame!.GameID);
        var kept = Assert.Single(Directory.GetDirectories(folder, "Unreadable *"));
        Assert.Contains(Directory.GetFiles(kept), file => file.Contains(id[^32..]));
        next.Wait(1.5);
        Assert.Contains("1 of your worlds could not be read", next.Text);
    }
}
