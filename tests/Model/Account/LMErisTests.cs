namespace Oravine.Model.Tests;

public class LMErisTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void The_wait_for_the_next_event_goes_on_after_a_load_and_is_short_after_a_welcome()
    {
        var game = world.Game();
        game.eris.countdown.incrementWithCount(74);

        var countdown = world.Reopened(game).eris.countdown;
        Assert.Equal(2, countdown.SecondsLeft());

        countdown.incrementWithCount(1);
        Assert.InRange(countdown.iterationThreshold, 52, 97);
        Assert.Equal(0, countdown.iterations);

        game.eris.BringNextEventNear();
        Assert.Equal(68, game.eris.countdown.iterations);
    }
}
