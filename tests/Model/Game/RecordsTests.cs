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
