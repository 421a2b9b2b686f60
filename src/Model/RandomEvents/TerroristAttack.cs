/*
 * Draws a bombing against a random working facility, which either destroys it or fails. Draw first
 * picks the target, then one of three policies and the colony's leaning on it for the cell's
 * claimed motive, and last tests the colony's independence to choose between the two outcomes.
 * Only the successful attack has an Effect; the failed one just tells a story.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>The more independent a world, the better are its enemies.</summary>
internal static class TerroristAttack
{
    /// <summary>
    /// Each phrase has to fit between "but" and "and no harm was done" in the text of the failed
    /// attack.
    /// </summary>
    private static readonly ImmutableArray<string> Failures =
    [
        "a local citizen stopped them", "a member of the cell got cold feet", "the bomb misfired", "the bomb was discovered",
        "they were captured by local law enforcement",
    ];

    // In the order of the policies' names: below 0 the first position holds.
    private static readonly ImmutableArray<string> Policies = Fate.SmallWords("economics", "environmental policy", "values");
    /// <summary>
    /// Two entries for each policy, low before high, so the index is 2 * policy, plus 1 for high.
    /// Environmental policy is 1, so its low side is entry 2, "conservation", and its high side
    /// entry 3, "transformation".
    /// </summary>
    private static readonly ImmutableArray<string> Positions =
        Fate.SmallWords("ecological", "industrial", "conservation", "transformation", "materialistic", "scientific");

    public static Happening? Draw(LMGame game, Chance chance)
    {
        // Independence must lie strictly between 0.2 and 0.99; at either bound nothing happens.
        if (game.RandomFacility(isDisabled: false) is not { } facility || game.Independence is <= 0.2 or >= 0.99) return null;

        // Capped at 2 because a 3 would reach past the end of both Policies and Positions.
        var policy = Math.Min(chance.TRRand(3), 2);
        // At exactly 0 the economy and values count as low, but environmentalism counts as high.
        var isHigh = policy switch { 0 => game.Economy > 0, 1 => game.Environmentalism >= 0, _ => game.Values > 0 };
        string planet = game.LocalizedPlanetName(), name = facility.Name(game), city = facility.CityName(game);
        string position = StringForKey(Positions[2 * policy + (isHigh ? 1 : 0)]), category = StringForKey(Policies[policy]);
        var motive = StringForKey(game.PlanetName switch
        {
            "Earth" => "local nationalists trying to stop planetary unification",
            "Lethe" => "suffering the effects of the Lethe Plague",
            _ => "off-world agents trying to stop the independence movement",
        });

        // Independence is a share and the test wants a percentage: at 0.6 the bomb goes off in 60
        // of 100 cases.
        if (chance.TRRandPercent(game.Independence * 100))
        {
            return new(StringForKey("Terrorist Attack"),
                StringForKey("A terrorist cell, calling itself the Sword of %@, has detonated a bomb inside your %@ in %@, destroying it completely. "
                    + "They claim to be protesting your %@ %@, but experts suggest they may actually be "
                    + "%@.", planet, name, city, position, category, motive))
            {
                Effect = () => facility.RemoveFromCity(game),
            };
        }

        return new(StringForKey("Terrorist Attack"),
            StringForKey("A terrorist cell, calling itself the Sword of %@, has attempted a bombing inside your %@ in %@, but %@ and no harm was "
                + "done. Under interrogation they claimed to be protesting your %@ %@, but experts suggest they may actually be %@.",
                planet, name, city, StringForKey(Failures.RandomObject(chance)), position, category, motive));
    }
}
