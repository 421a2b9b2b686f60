namespace Oravine.Model;

// Planet, people and species answer to each other: an absence passes in steps so short that it ends like a game left open.
public sealed partial class LMGame
{
    internal const int TicksPerHour = 1800;

    /// <summary>Five minutes. In an hour species would die out that survive in an open game.</summary>
    private const int LongestStep = 150;

    /// <summary>After a year nothing is left to wait for. A clock set wrong must not hold up the game.</summary>
    private const int MostSteps = 365 * 24;

    /// <summary>The days of each step. Figures kept from the step before are forgotten.</summary>
    private IEnumerable<int> Steps(int days)
    {
        var longest = Math.Max(LongestStep, (days - 1) / MostSteps + 1);
        for (var left = days; left > 0; left -= longest)
        {
            if (left < days) ForgetFigures();
            yield return Math.Min(left, longest);
        }
    }

    /// <summary>Beginning and end of the step that is just being made up, as UTC file times.</summary>
    internal (long From, long To)? TimeMadeUp => timeMadeUp;

    private (long From, long To)? timeMadeUp;

    /// <param name="daysLeft">Of the whole absence, which ends now or with the game's event, before this step.</param>
    private void BeginStep(int daysLeft, int days, double secondsPerDay)
    {
        var end = Surroundings.Clock.UtcNow - stoodStill;
        timeMadeUp = (Before(daysLeft), Before(daysLeft - days));

        long Before(int count) => end.AddSeconds(-count * secondsPerDay).ToFileTimeUtc();
    }

    private void ForgetFigures()
    {
        ClearMineValueCaches();
        seaLevelCache = populationCache = habitationsCache = habitabilityCache = default;
        heatGrowth = pressureGrowth = oxygenGrowth = waterGrowth = biomassGrowth = populationGrowth = moneyGrowth = default;
    }
}
