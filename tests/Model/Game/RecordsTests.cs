/*
 * Checks what a game records and reports: its saved description, notifications, the premium
 * balance, its pause state and its calendar. A TestWorld stands in for screens, settings and
 * storage, and the tests read the lists and counters it fills. Most tests change one game in
 * steps, so the order of their checks matters.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

public class RecordsTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_game_is_written_once_it_has_started_with_what_lists_show_of_it()
    {
        var game = world.Game();
        // The helper returns a started game, so this is taken back to show that SaveGame writes
        // nothing before the start.
        game.HasStarted = false;
        game.SaveGame();
        Assert.Empty(world.Saved);

        game.HasStarted = true;
        game.Difficulty = LMGameDifficulty.Expert;
        game.Independence = 0.5;
        game.SaveGame();

        Assert.Equal(
            "Temp: 218,028 mK\nPressure: 610 Pa\nOxygen: 1,740 ppm\nWater: 17,616 cm\nBiomass: 0 Mt\nPopulation: 0\n\n"
            + "Credits: 10,000,000\nDifficulty: Expert\nIndependence: 50%\nVictory: Not Yet Achieved",
            world.Saved.Single().PlanetDesc);
    }

    [Fact]
    public void Notifications_stand_open_together_until_the_newest_sweeps_them_away()
    {
        var game = world.Game();
        // A notification that is not shown still enters the history, as the last checks of this
        // test confirm.
        Notify("Quiet", shows: false);
        Assert.Empty(world.Popups);

        Notify("First");
        Notify("Second");
        // Two notifications in a row cause one flare. Only the second gets the button that closes
        // both, since the first had nothing else to sweep away.
        Assert.Equal(["flare"], world.Posted);
        Assert.Single(world.Popups[0].Buttons);
        Assert.Equal("Dismiss All", world.Popups[1].Buttons[1].Caption);

        world.Popups[1].Buttons[1].Tapped!();
        Assert.Empty(world.Popups);

        // With the others gone, the next notification counts as the first again. The history keeps
        // all four.
        Notify("Third");
        Assert.Single(world.Popups[0].Buttons);
        Assert.Equal(["Quiet", "First", "Second", "Third"], game.NotificationHistory.Select(entry => entry.ValueForKey("title")));
        Assert.Equal("2035", game.NotificationHistory[0].ValueForKey("year"));

        void Notify(string title, bool shows = true) => game.AddNotificationPopup(title, "", "Icon_Science", true, true, shows);
    }

    [Fact]
    public void The_premium_balance_is_written_with_every_change_and_never_falls_below_zero()
    {
        var game = world.Game();
        game.HasStarted = false;
        world.Surroundings.Account.LumoraPoints = 30;

        game.ChangeLumoraPoints(-50);

        // The balance of 30 stops at zero, but the full 50 are counted as spent.
        Assert.Equal((0, 50), (world.Surroundings.Account.LumoraPoints, game.LumoraPointsSpent));
        // The settings are written although the game has not started, so this does not depend on
        // SaveGame.
        Assert.Equal(1, world.Settings.Writes);
    }

    [Fact]
    public void A_game_stands_still_for_its_player_the_support_desk_and_the_end_of_its_event()
    {
        var game = world.Game();
        game.Paused = true;
        Assert.True(world.Reopened(game).Paused);

        game.Paused = false;
        Assert.False(game.Paused);
        world.HoldsGamesStill = true;
        // Paused also takes in the outside hold, while PausedBase keeps only the player's own
        // choice. Lifting the hold therefore needs no change to the game.
        Assert.Equal((true, false), (game.Paused, game.PausedBase));
        world.HoldsGamesStill = false;

        game.IsLTE = true;
        game.LimitedTimeEvent = new LMLimitedTimeEvent
        {
            StartDate = BKDateTime.UtcNow(world.Clock), EndDate = BKDateTime.UtcNow(world.Clock).AddSeconds(60),
        };
        Assert.False(game.Paused);
        // One second past the end of the event, with nothing in the game itself changed.
        world.Wait(61);
        Assert.True(game.Paused);
    }

    /// <summary>
    /// January and February have 59 days, so tick 59 is March 1. For Cambria 730 ticks are two
    /// years from -541000000, far outside what DateTime can hold.
    /// </summary>
    [Theory]
    [InlineData("Mars", 59, "March 1, 2035")]
    [InlineData("Mars", 364, "December 31, 2035")]
    [InlineData("Mars", 365, "January 1, 2036")]
    [InlineData("Earth", 0, "January 1, 2031")] // next year
    [InlineData("Cambria", 730, "January 1, -540999998")]
    [InlineData("Ulorn", 0, "January 1, 2247")]
    public void A_tick_is_a_day(string planet, long ticks, string date) =>
        Assert.Equal(date, LMGame.DateWithIncrements(ticks, planet, world.Clock.LocalNow));

    [Fact]
    public void The_players_own_new_year_brings_none_to_Earth()
    {
        var game = world.Game("Earth");
        // The calendar of Earth starts in the January after the year in which the game was made.
        // It must not be worked out again from the moved clock, which would give 2032, and the
        // saved game must keep it too.
        world.Clock.SetDate(new DateTime(2031, 1, 1));

        Assert.Equal(("January 1, 2031", "January 1, 2031"), (game.CurrentDate(), world.Reopened(game).CurrentDate()));
    }
}
