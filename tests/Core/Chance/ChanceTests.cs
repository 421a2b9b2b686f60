/*
 * Checks a seeded random source by exact outputs where the algorithm is known, and by frequency
 * elsewhere. ShareOf repeats a draw 60,000 times and turns the counts into shares of one, which
 * the tests compare within 0.01. xUnit builds a new instance for each test, so each starts from
 * seed 7 and its shares come out the same on every run.
 */
namespace Oravine.Core.Tests;

public class ChanceTests
{
    private const int Draws = 60_000;
    private readonly Chance chance = new(7);

    [Fact]
    public void A_seed_gives_the_published_sequence_of_its_algorithm()
    {
        var known = new Chance(1234567);

        Assert.Equal(6457827717110365317ul, known.Bits());
        Assert.Equal(3203168211198807973ul, known.Bits());
        Assert.Equal(9817491932198370423ul, known.Bits());
    }

    [Fact]
    public void A_run_goes_on_from_its_kept_state()
    {
        // Five characters are drawn first to move the state off the seed, so a copy that merely
        // started over would differ.
        chance.StringOfLength(5);
        var later = new Chance(chance.State);

        Assert.Equal(chance.StringOfLength(32), later.StringOfLength(32));
    }

    [Fact]
    public void Rounded_draws_reach_both_ends_at_half_weight()
    {
        var share = ShareOf(() => chance.TRRandBetween(2, 5));

        Assert.Equal([2, 3, 4, 5], share.Keys.Order());
        // Rounding an even spread over the width 3 gives 2 only the half unit from 2 to 2.5, so
        // 0.5 / 3 = 1/6, while 3 gets a full unit, 1/3.
        Assert.Equal(1 / 6.0, share[2], 0.01);
        Assert.Equal(2 / 6.0, share[3], 0.01);
        Assert.Equal(1 / 6.0, share[5], 0.01);
    }

    [Fact]
    public void Whole_draws_are_even_and_stop_short_of_their_end()
    {
        var share = ShareOf(() => chance.Integer(-1, 3));

        Assert.Equal([-1, 0, 1, 2], share.Keys.Order());
        Assert.All(share.Values, part => Assert.Equal(0.25, part, 0.01));
        Assert.Equal(4, chance.Integer(4, 4));
        // The span from the smallest to the largest int does not fit an int itself, so a width
        // computed in 32 bits would overflow.
        Assert.InRange(chance.Integer(int.MinValue, int.MaxValue), int.MinValue, int.MaxValue - 1);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(50, 50 / 99.0)]
    [InlineData(98.5, 1)]
    [InlineData(100, 1)]
    public void A_percentage_counts_ninety_nine_cases(double percent, double expected)
    {
        var hits = Enumerable.Range(0, Draws).Count(_ => chance.TRRandPercent(percent));

        // For 0 and 1 the tolerance is zero, as a single stray draw would break a certainty.
        Assert.Equal(expected, (double)hits / Draws, expected is 0 or 1 ? 0 : 0.01);
    }

    [Fact]
    public void Every_order_of_a_shuffled_list_is_equally_likely()
    {
        int[] list = [1, 2, 3];

        // Joined into text such as "213", equal orders count as one key; arrays would be compared
        // by reference.
        var share = ShareOf(() => string.Concat(list.ShuffledCopy(chance)));

        Assert.Equal(6, share.Count);
        Assert.All(share.Values, part => Assert.Equal(1 / 6.0, part, 0.01));
        Assert.Equal([1, 2, 3], list);
    }

    [Fact]
    public void Picks_cope_with_nothing_to_pick_from()
    {
        Assert.Equal(0, Array.Empty<int>().RandomObject(chance));
        Assert.Null(new[] { "only" }.RandomObjectExcluding("only", chance));
        Assert.Equal(7, ShareOf(chance.Randomize<DayOfWeek>).Count);
    }

    [Theory]
    [InlineData("Mars", 1201719)]
    [InlineData("v", 18)]
    [InlineData("W", 23)]
    [InlineData("42 - 7", 0)]
    [InlineData("Zzzzzz", 262626262)]
    public void A_name_always_gives_the_same_seed(string name, int seed) => Assert.Equal(seed, name.ConvertToSeed());

    private static Dictionary<T, double> ShareOf<T>(Func<T> draw) where T : notnull =>
        Enumerable.Range(0, Draws).Select(_ => draw()).CountBy(value => value)
            .ToDictionary(count => count.Key, count => (double)count.Value / Draws);
}
