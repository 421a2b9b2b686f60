using System.Collections.Immutable;
using static Oravine.Core.TRConstants;

namespace Oravine.Model;

// A growing people earns culture points, and spends them on its policies.
public sealed partial class LMGame
{
    private enum Policy { Economy, Environmentalism, Politics, Values, Independence }

    public const double IndependencePerPoint = 0.05;

    private static readonly ImmutableArray<long> Levels =
    [
        100, 250, 500, 1000, 2500, 5000, 10_000, 25_000, 50_000, 100_000, 250_000, 500_000,
        1_000_000, 2_500_000, 5_000_000, 10_000_000, 25_000_000, 50_000_000, 100_000_000,
        .. Steps(2, 10, 100_000_000), .. Steps(2, 20, 1_000_000_000), .. Steps(3, 10, 10_000_000_000),
        .. Steps(2, 10, 100_000_000_000), .. Steps(2, 10, 1_000_000_000_000),
        .. Steps(2, 10, 10_000_000_000_000), .. Steps(2, 10, 100_000_000_000_000),
    ];

    /// <summary>The populations that earn a point each.</summary>
    public static IReadOnlyList<long> cultureLevels() => Levels;

    public int cultureRemainingFromPopulation()
    {
        var people = Math.Ceiling(population());
        var reached = 0;
        while (reached < Levels.Length && Levels[reached] <= people) reached++;
        return Math.Max(0, reached - cultureSpent);
    }

    public int culturePointsAvailable() => cultureRemainingFromPopulation() + cultureBonus;

    /// <summary>The population that earns the next point; 0 when there is none left to earn.</summary>
    public double cultureNextThreshold()
    {
        var people = Math.Ceiling(population());
        for (var i = Math.Max(0, cultureSpent - cultureBonus); i < Levels.Length; i++)
        {
            if (people < Levels[i]) return Levels[i];
        }

        return 0;
    }

    public int culturePointsUntilIndependence() => (int)MathF.Round((1 - (float)independence) / (float)IndependencePerPoint);

    public void changeCultureEconomy(double amount) => changeCultureEconomySpendPoint(amount, !orbit.hasBuiltAcademy);
    public void changeCultureEnvironmentalism(double amount) => changeCultureEnvironmentalismSpendPoint(amount, !orbit.hasBuiltAcademy);
    public void changeCulturePolitics(double amount) => changeCulturePoliticsSpendPoint(amount, !orbit.hasBuiltAcademy);
    public void changeCultureValues(double amount) => changeCultureValuesSpendPoint(amount, !orbit.hasBuiltAcademy);
    public void changeCultureIndependence(double amount) => changeCultureIndependenceSpendPoint(amount, yesno: true);

    // The caller has made sure that there is a point to spend, and saves. What happens by itself costs none.

    public void changeCultureEconomySpendPoint(double amount, bool yesno)
    {
        economy = TRMinMax(-1, economy + amount, 1);
        SpendPoint(Policy.Economy, yesno);
    }

    public void changeCultureEnvironmentalismSpendPoint(double amount, bool yesno)
    {
        environmentalism = TRMinMax(-1, environmentalism + amount, 1);
        SpendPoint(Policy.Environmentalism, yesno);
    }

    public void changeCulturePoliticsSpendPoint(double amount, bool yesno)
    {
        politics = TRMinMax(-1, politics + amount, 1);
        SpendPoint(Policy.Politics, yesno);
    }

    public void changeCultureValuesSpendPoint(double amount, bool yesno)
    {
        values = TRMinMax(-1, values + amount, 1);
        SpendPoint(Policy.Values, yesno);
    }

    public void changeCultureIndependenceSpendPoint(double amount, bool yesno)
    {
        independence = TRMinMax(0, independence + amount, 1);
        lastIndependenceIncrement = increments;
        SpendPoint(Policy.Independence, yesno);
    }

    private void SpendPoint(Policy policy, bool costs)
    {
        if (costs && cultureBonus > 0) cultureBonus--;
        else if (costs) cultureSpent++;

        Surroundings.Events.LogCustom("Culture Point Spent", new() { ["Planet Name"] = planetName, ["Type"] = $"{policy}" });
    }

    private static IEnumerable<long> Steps(int first, int last, long size) =>
        Enumerable.Range(first, last - first + 1).Select(i => i * size);
}
