/*
 * Checks the pause switch: when it asks, when it refuses and what happens to the time in between.
 * Toggle returns a popup when there is something to ask or tell, and null once the game simply
 * runs again.
 */
namespace Oravine.Model.Tests;

public class PauseSwitchTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public PauseSwitchTests() => game = world.Game();

    [Fact]
    public void The_time_of_a_pause_is_never_made_up_even_if_the_program_was_closed()
    {
        // Toggle alone does not pause; the first button of the question does.
        var question = new PauseSwitch(game).Toggle()!;
        Assert.False(game.Paused);
        question.Buttons[0].Tapped!();
        Assert.Equal("Game Paused", new PauseSwitch(game).Refusal()!.Title);

        world.Wait(100_000);
        var reopened = world.Reopened(game);
        Assert.Null(new PauseSwitch(reopened).Toggle());
        Assert.False(world.Saved[^1].IsPaused);

        world.Wait(4);
        // Four seconds make two ticks. Had the pause counted, its 100,000 seconds would have added
        // 50,000 more.
        reopened.IncrementResourcesFromLast();
        Assert.Equal(2, reopened.Increments);
        Assert.Null(new PauseSwitch(reopened).Refusal());
    }

    [Fact]
    public void After_its_event_a_game_can_do_nothing_any_more()
    {
        game.IsLTE = true;
        game.LimitedTimeEvent = new LMLimitedTimeEvent { EndDate = new(world.Clock.UtcNow.AddDays(-1)) };
        Assert.Equal("Limited Time Event Over", new PauseSwitch(game).Toggle()!.Title);
    }

    [Fact]
    public void In_one_camp_of_the_fleet_a_game_stands_still_for_good()
    {
        using var disk = new Disk();
        var still = disk.Game();
        List<string> record = [.. new FleetRecord(still.GameID, disk.Clock.UtcNow).Texts()];
        record[3] = "Horizon";
        // The changed record must be on disk before LoadData reads it, and loaded before the game
        // is paused.
        disk.Archive.Save(new FleetData { PlanetNameAppID = record });
        still.Surroundings.Fleet.LoadData();
        new PauseSwitch(still).Pause();

        Assert.Equal("Reminder", new PauseSwitch(still).Toggle()!.Title);
        Assert.True(still.Paused);
    }
}
