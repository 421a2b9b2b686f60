using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// Labels and bars that count down with the model. It may hasten what is awaited or put it off, so it is asked again and again.
/// </summary>
internal static class Countdowns
{
    /// <param name="text">In the current language, with "@time" for the time that is left.</param>
    public static T CountingDown<T>(this T label, string text, Func<double> secondsLeft) where T : Label
    {
        var left = BetweenTicks(label.Stage.Clock, secondsLeft);
        return label.Following(() => label.Stage.OpenGame()?.Paused == true
            ? LMLocalization.StringForKey("Game Paused")
            : text.Replace("@time", TRConstants.StringWithDurationAndStyle(
                (long)Math.Round(left()), TRDurationStringStyle.Abbreviated, hideZeroes: false)));
    }

    /// <param name="seconds">All of it.</param>
    public static void CountingDown(this TRProgressBar bar, double seconds, Func<double> secondsLeft)
    {
        var left = BetweenTicks(bar.Stage.Clock, secondsLeft);
        bar.Node.EachMoment(() => bar.SetProgress((float)(1 - left() / seconds)));
    }

    /// <summary>The model knows whole ticks. Seconds pass within them, too, but never into the next one.</summary>
    private static Func<double> BetweenTicks(Clock clock, Func<double> secondsLeft)
    {
        var (atTick, tick) = (secondsLeft(), clock.Running);
        return () =>
        {
            if (secondsLeft() is var now && now != atTick) (atTick, tick) = (now, clock.Running);
            return Math.Max(0, atTick - Math.Min(LMConstants.LMGameIncrementTimeInterval, (clock.Running - tick).TotalSeconds));
        };
    }
}
