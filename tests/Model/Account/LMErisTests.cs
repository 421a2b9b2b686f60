namespace Oravine.Model.Tests;

public class LMErisTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void The_wait_for_the_next_event_goes_on_after_a_load_and_is_short_after_a_welcome()
    {
        var game = world.Game();
        game.Eris.Countdown.IncrementWithCount(74);

        var countdown = world.Reopened(game).Eris.Countdown;
        Assert.Equal(2, countdown.SecondsLeft());

        countdown.IncrementWithCount(1);
        Assert.InRange(countdown.IterationThreshold, 52, 97);
        Assert.Equal(0, countdown.Iterations);

        game.Eris.BringNextEventNear();
        Assert.Equal(68, game.Eris.Countdown.Iterations);
    }
}
