/*
 * Checks countdowns that count iterations of two seconds each: an interval becomes a threshold of
 * half as many iterations, and the action fires once that is reached. The timers are driven by
 * hand through StartCountdown, IncrementWithCount and Fire, and report to the counter fired.
 */
namespace Oravine.Core.Tests;

public class CountdownTests
{
    private int fired;

    [Fact]
    public void A_long_absence_fires_once()
    {
        var once = new TRCountdown(21, () => fired++, inputRepeats: false);
        var again = new TRCountdown(21, () => fired++, inputRepeats: true);

        once.IncrementWithCount(1000);
        Assert.Equal((0, false), (fired, once.IsActive()));

        once.StartCountdown();
        again.StartCountdown();
        once.IncrementWithCount(1000);
        again.IncrementWithCount(1000);
        once.Fire();

        // 21 seconds make 10 whole iterations. The timer that doesn't repeat stays at 1000, which
        // is 990 past its threshold or 1980 seconds, and Fire adds nothing once it has stopped.
        // The repeating one is back at 0, with 10 iterations or 20 seconds left.
        Assert.Equal(2, fired);
        Assert.Equal((1000, 1980d, false), (once.Iterations, once.SecondsLeft(), once.IsActive()));
        Assert.Equal((0, 20d, true), (again.Iterations, again.SecondsLeft(), again.IsActive()));
    }

    [Fact]
    public void A_saved_countdown_goes_on_where_it_stood()
    {
        var clock = new ManualClock();
        var timer = new TRVariableCountdown(60, 10, () => fired++, true, new Chance(1)) { ShouldCatchUp = false };
        timer.StartCountdown();
        timer.IncrementWithCount(10);

        var text = Json.Write(timer);
        var read = Json.Read<TRVariableCountdown>(text)!;
        // Adding 10 instead of 1 shows that the timer read back has fired, not the one it was
        // saved from.
        read.TargetAction = () => fired += 10;
        read.IncrementWithCount(5);

        Assert.StartsWith("""{"repeatMax":7200,"timeInterval":60,"hasFired":false,"repeats":true,"shouldCatchUp":false,"shouldStop":false,"iterationThreshold":30,"iterations":10,"randRadius":10""", text);
        // 10 saved iterations and 5 more are half of 30; the 15 left take 30 seconds.
        Assert.Equal(0.5f, read.PercentComplete());
        Assert.Equal(clock.LocalNow.AddSeconds(30), read.NextFireDate(clock));

        read.IncrementWithCount(15);
        Assert.Equal(10, fired);
    }

    [Fact]
    public void Only_a_restart_after_firing_draws_a_new_interval()
    {
        var timer = new TRVariableCountdown(150, 45, () => fired++, true, new Chance(1));
        var thresholds = new HashSet<int>();

        timer.StartCountdown();
        timer.StartCountdown();
        Assert.Equal(75, timer.IterationThreshold);

        for (var i = 0; i < 200; i++)
        {
            timer.Fire();
            thresholds.Add(timer.IterationThreshold);
        }

        // 150 seconds give or take 45 are 105 to 195, so thresholds run from 52 to 97, and 200
        // draws must come close to both ends.
        Assert.InRange(thresholds.Min(), 52, 55);
        Assert.InRange(thresholds.Max(), 94, 97);
    }
}
