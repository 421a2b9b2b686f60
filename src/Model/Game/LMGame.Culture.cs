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
    public static IReadOnlyList<long> CultureLevels() => Levels;

    public int CultureRemainingFromPopulation()
    {
        var people = Math.Ceiling(Population());
        var reached = 0;
        while (reached < Levels.Length && Levels[reached] <= people) reached++;
        return Math.Max(0, reached - CultureSpent);
    }

    public int CulturePointsAvailable() => CultureRemainingFromPopulation() + CultureBonus;

    /// <summary>The population that earns the next point; 0 when there is none left to earn.</summary>
    public double CultureNextThreshold()
    {
        var people = Math.Ceiling(Population());
        for (var i = Math.Max(0, CultureSpent - CultureBonus); i < Levels.Length; i++)
        {
            if (people < Levels[i]) return Levels[i];
        }

        return 0;
    }

    public int CulturePointsUntilIndependence() => (int)MathF.Round((1 - (float)Independence) / (float)IndependencePerPoint);

    public void ChangeCultureEconomy(double amount) => ChangeCultureEconomySpendPoint(amount, !Orbit.HasBuiltAcademy);
    public void ChangeCultureEnvironmentalism(double amount) => ChangeCultureEnvironmentalismSpendPoint(amount, !Orbit.HasBuiltAcademy);
    public void ChangeCulturePolitics(double amount) => ChangeCulturePoliticsSpendPoint(amount, !Orbit.HasBuiltAcademy);
    public void ChangeCultureValues(double amount) => ChangeCultureValuesSpendPoint(amount, !Orbit.HasBuiltAcademy);
    public void ChangeCultureIndependence(double amount) => ChangeCultureIndependenceSpendPoint(amount, yesno: true);

    // The caller has made sure that there is a point to spend, and saves. What happens by itself costs none.

    public void ChangeCultureEconomySpendPoint(double amount, bool yesno)
    {
        Economy = TRMinMax(-1, Economy + amount, 1);
        SpendPoint(Policy.Economy, yesno);
    }

    public void ChangeCultureEnvironmentalismSpendPoint(double amount, bool yesno)
    {
        Environmentalism = TRMinMax(-1, Environmentalism + amount, 1);
        SpendPoint(Policy.Environmentalism, yesno);
    }

    public void ChangeCulturePoliticsSpendPoint(double amount, bool yesno)
    {
        Politics = TRMinMax(-1, Politics + amount, 1);
        SpendPoint(Policy.Politics, yesno);
    }

    public void ChangeCultureValuesSpendPoint(double amount, bool yesno)
    {
        Values = TRMinMax(-1, Values + amount, 1);
        SpendPoint(Policy.Values, yesno);
    }

    public void ChangeCultureIndependenceSpendPoint(double amount, bool yesno)
    {
        Independence = TRMinMax(0, Independence + amount, 1);
        LastIndependenceIncrement = Increments;
        SpendPoint(Policy.Independence, yesno);
    }

    private void SpendPoint(Policy policy, bool costs)
    {
        if (costs && CultureBonus > 0) CultureBonus--;
        else if (costs) CultureSpent++;

        Surroundings.Events.LogCustom("Culture Point Spent", new() { ["Planet Name"] = PlanetName, ["Type"] = $"{policy}" });
    }

    private static IEnumerable<long> Steps(int first, int last, long size) =>
        Enumerable.Range(first, last - first + 1).Select(i => i * size);
}
