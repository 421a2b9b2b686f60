/*
 * Checks that WeightedRandom draws its options in proportion to their weights and leaves out those
 * that weigh zero or NaN.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

public class WeightedRandomTests
{
    [Fact]
    public void Options_come_as_often_as_they_weigh()
    {
        var tiers = new WeightedRandom<string>(new Chance(3));
        tiers.Add("common", 1);
        tiers.Add("never", 0);
        tiers.Add("nor this", float.NaN);
        Assert.Equal("common", tiers.Result());

        tiers.Add("rare", 3);
        var draws = Enumerable.Range(0, 10_000).Select(_ => tiers.Result()).CountBy(tier => tier).ToDictionary();

        Assert.Equal(2, tiers.OptionCount);
        Assert.Equal(2, draws.Count);
        // Three parts of four make 7500 of 10,000 draws. The fixed seed repeats the same draws in
        // each run, so the margin cannot fail by chance.
        Assert.InRange(draws["rare"], 7300, 7700);
    }
}
