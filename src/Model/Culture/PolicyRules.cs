/*
 * Holds the four policies of a culture as fixed data, while PolicyRule does the work on them. Each
 * entry joins two poles and their texts to a pair of delegates: one reads the policy's number from
 * the game, the other passes a change on to it. The entries keep no state of a game, so one set
 * serves whichever LMGame is handed in. A positive number leans to the pole written first, so the
 * order of poles, of the shares in the effects text and the sign of the change must agree.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

public static class PolicyRules
{
    /// <summary>
    /// Gaians can step towards Industrial only to undo an ecological lean: at -0.1 a step of 0.1 is
    /// allowed, at 0 it is refused. The academy's slider passes this bar.
    /// </summary>
    public static readonly PolicyRule Economy = new(
        "economy", "ECONOMY",
        new("INDUSTRIAL", "Industrial", "+5% Industrial", LMFaction.Gaians),
        new("ECOLOGICAL", "Ecological", "+5% Ecological"),
        "%@%% construction speed, %@%% biomass growth",
        "Adjust Economy",
        "Even on an alien world, everything is economics. New cities require massive investments in credits, and terraforming an entire planet "
        + "will call for even more. That being said, it is important not to repeat the mistakes of our ancestors, and allow the economy to run "
        + "roughshod over the environment. Striking this balance is of the utmost importance on this world.\n\n"
        + "-Industrial: Faster construction/upgrade times\n-Ecological: Bonus to biomass growth",
        game => game.Economy, (game, amount) => game.ChangeCultureEconomy(amount));

    /// <summary>
    /// Despite the name, a positive number means Transformation, so biomass growth comes first in
    /// the effects and habitations get the opposite share.
    /// </summary>
    public static readonly PolicyRule Environmentalism = new(
        "ecopolicy", "ECO-POLICY",
        new("TRANSFORMATION", "Transformation", "+5% Transformation", LMFaction.Sons),
        new("CONSERVATION", "Conservation", "+5% Conservation"),
        "%@%% biomass growth, %@%% habitations",
        "Adjust Eco-Policy",
        "Terraforming is a grand endeavor, but not everyone will support it. Some prefer to settle new worlds as they currently exist, minimizing "
        + "humanity's impact by living forever in habitations and never altering the planet's surface. The extent to which you advocate the "
        + "transformation of this world, as opposed to the conservation of its current state, will have repercussions that last for millennia.\n\n"
        + "-Transformation: Bonus to biomass growth\n-Conservation: Bonus to habitation spaces",
        game => game.Environmentalism, (game, amount) => game.ChangeCultureEnvironmentalism(amount));

    /// <summary>
    /// The delegate takes a difference, not a target: with Politics at -0.4, setting the slider to
    /// its middle mark 10 passes +0.4.
    /// </summary>
    public static readonly PolicyRule Politics = new(
        "politics", "GOVERNMENT",
        new("PLUTOCRACY", "Plutocracy", "+5% Plutocracy", LMFaction.UNSA),
        new("DEMOCRACY", "Democracy", "+5% Democracy"),
        "%@%% financial growth, %@%% population growth",
        "Adjust Government",
        "The 20th century saw two powerful, oftentimes contradictory trends in Earth politics: the widespread adoption of democratic styles of "
        + "government, and the rise of incredibly powerful multi-national corporations. Striking a balance between the will of the people and the "
        + "power of the rich on your new world will play a large role in the development of your future culture.\n\n"
        + "-Plutocracy: Bonus to financial growth\n-Democracy: Bonus to population growth",
        game => game.Politics, (game, amount) => game.ChangeCulturePolitics(amount));

    /// <summary>
    /// Both poles are barred here, each to another faction, so Horizon and FFI are held back in
    /// opposite directions.
    /// </summary>
    public static readonly PolicyRule Values = new(
        "values", "VALUES",
        new("KNOWLEDGE", "Knowledge", "+5% Knowledge", LMFaction.Horizon),
        new("WEALTH", "Wealth", "+5% Wealth", LMFaction.FFI),
        "%@%% research speed, %@%% financial growth",
        "Adjust Values",
        "At the core of any society, beneath all the trappings of culture and current events, are the core values of its people. Many see the "
        + "hominization of a new world as an opportunity to remake humanity itself, to shape it into something new and, hopefully, better. Guiding "
        + "the things that are most deeply valued by the people will go a long way toward ensuring that your new society will continue to thrive.\n\n"
        + "-Knowledge: Faster research times\n-Wealth: Bonus to financial growth",
        game => game.Values, (game, amount) => game.ChangeCultureValues(amount));

    /// <summary>
    /// Must stay below the four rules: static fields are initialized in textual order, and placed
    /// above them it would be filled with nulls.
    /// </summary>
    public static readonly ImmutableArray<PolicyRule> All = [Economy, Environmentalism, Politics, Values];
}
