using Oravine.Core;

namespace Oravine.Model.Tests;

public class RecordsTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_game_is_written_once_it_has_started_with_what_lists_show_of_it()
    {
        var game = world.Game();
        game.hasStarted = false;
        game.saveGame();
        Assert.Empty(world.Saved);

        game.hasStarted = true;
        game.difficulty = LMGameDifficulty.Expert;
        game.independence = 0.5;
        game.saveGame();

        Assert.Equal(
            "Temp: 218,028 mK\nPressure: 610 Pa\nOxygen: 1,740 ppm\nWater: 17,616 cm\nBiomass: 0 Mt\nPopulation: 0\n\n"
            + "Credits: 10,000,000Credits\nDifficulty: Expert\nIndependence: 50%\nVictory: Not Yet Achieved",
            world.Saved.Single().planetDesc);
    }

    [Fact]
    public void Notifications_stand_open_together_until_the_newest_sweeps_them_away()
    {
        var game = world.Game();
        Notify("Quiet", shows: false);
        Assert.Empty(world.Popups);

        Notify("First");
        Notify("Second");
        Assert.Equal(["flare"], world.Posted);
        Assert.Single(world.Popups[0].Buttons);
        Assert.Equal("Dismiss All", world.Popups[1].Buttons[1].Caption);

        world.Popups[1].Buttons[1].Tapped!();
        Assert.Empty(world.Popups);

        Notify("Third");
        Assert.Single(world.Popups[0].Buttons);
        Assert.Equal(["Quiet", "First", "Second", "Third"], game.notificationHistory.Select(entry => entry.ValueForKey("title")));
        Assert.Equal("2035", game.notificationHistory[0].ValueForKey("year"));

        void Notify(string title, bool shows = true) => game.AddNotificationPopup(title, "", "Icon_Science", true, true, shows);
    }

    [Fact]
    public void The_premium_balance_is_written_with_every_change_and_never_falls_below_zero()
    {
        var game = world.Game();
        game.hasStarted = false;
        world.Surroundings.Account.lumoraPoints = 30;

        game.changeLumoraPoints(-50);

        Assert.Equal((0, 50), (world.Surroundings.Account.lumoraPoints, game.lumoraPointsSpent));
        Assert.Equal(1, world.Settings.Writes);
    }

    [Fact]
    public void A_game_stands_still_for_its_player_the_support_desk_and_the_end_of_its_event()
    {
        var game = world.Game();
        game.paused = true;
        Assert.True(world.Reopened(game).paused);

        game.paused = false;
        Assert.False(game.paused);
        world.Surroundings.solvanePauseOverride = true;
        Assert.Equal((true, false), (game.paused, game.pausedBase));
        world.Surroundings.solvanePauseOverride = false;

        game.isLTE = true;
        game.limitedTimeEvent = new LMLimitedTimeEvent
        {
            startDate = BKDateTime.UtcNow(world.Clock), endDate = BKDateTime.UtcNow(world.Clock).AddSeconds(60),
        };
        Assert.False(game.paused);
        world.Wait(61);
        Assert.True(game.paused);
    }

    [Theory]
    [InlineData("Mars", 59, "March 1, 2035")]
    [InlineData("Mars", 364, "December 31, 2035")]
    [InlineData("Mars", 365, "January 1, 2036")]
    [InlineData("Earth", 0, "January 1, 2031")] // next year
    [InlineData("Cambria", 730, "January 1, -540999998")]
    [InlineData("Ulorn", 0, "January 1, 2247")]
    public void A_tick_is_a_day(string planet, long ticks, string date) =>
        Assert.Equal(date, LMGame.dateWithIncrements(ticks, planet, world.Clock));
}
