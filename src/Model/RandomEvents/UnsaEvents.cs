/*
 * Defines the events dealt to colonies of the UNSA faction: a threatened shutdown, a population
 * boom, an election and a monument. Each draw method either gives null or returns a Happening with
 * its text filled in, and leaves the game unchanged until an answer or the Effect is carried out.
 * The election takes its subject from Topics, where each topic brings its own way to change a
 * policy. The monument borrows its words from SonsEvents.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

internal static class UnsaEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("factionUNSAAvoidGovernmentShutdown", DeckPlace.Of(LMFaction.UNSA), Shutdown),
        new("factionUNSABoonPopulationBoom", DeckPlace.Of(LMFaction.UNSA), PopulationBoom),
        new("factionUNSAChooseElection", DeckPlace.Of(LMFaction.UNSA), Election),
        new("factionUNSAFlavorNationalMonument", DeckPlace.Of(LMFaction.UNSA), Monument),
    ];

    /// <param name="Low">The platform that lowers the policy.</param>
    private sealed record Topic(string Name, string Low, string High, Action<LMGame, double> Change);

    /// <summary>
    /// Each Change takes a signed step, and a negative one must move toward Low, because Election
    /// gives Low the minus sign. The names are keys, translated only when the text is put together.
    /// </summary>
    private static readonly ImmutableArray<Topic> Topics =
    [
        new("Economics", "Pro-Ecological", "Pro-Industrial", (game, step) => game.ChangeCultureEconomySpendPoint(step, yesno: false)),
        new("Eco-Policy", "Pro-Conservation", "Pro-Transformation", (game, step) => game.ChangeCultureEnvironmentalismSpendPoint(step, yesno: false)),
        new("Government Structure", "Pro-Democratic", "Pro-Plutocratic", (game, step) => game.ChangeCulturePoliticsSpendPoint(step, yesno: false)),
        new("Social Values", "Pro-Wealth", "Pro-Knowledge", (game, step) => game.ChangeCultureValuesSpendPoint(step, yesno: false)),
    ];

    private static Happening? Shutdown(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(50)) return null;

        // Kept in a variable because the warning and the loss must name the same percentage.
        var percent = chance.TRRandBetween(5, 25);
        return new(StringForKey("Government Shutdown"),
            StringForKey("Unable to reach a compromise, various factions in the UNSA legislature are heading for a government shutdown. Offices "
                + "would close, payments would stop, and our economy would lose %@%% overnight, unless we spend a Culture Point to broker a "
                + "compromise.\n\nWhat should we do?",
                NumberText.Of(percent)))
        {
            // The first answer costs a Culture Point and spares the money. The second takes a
            // share of the wallet: 15 percent becomes -0.15. The 100.0 matters, since whole-number
            // division would make each of these shares 0.
            Answers =
            [
                new(StringForKey("Broker a Compromise"), StringForKey("You chose to broker a compromise.")) { CostsCulturePoint = true },
                new(StringForKey("Shut It Down"), StringForKey("You chose to shut it down.")) { Gain = new(WalletShare: -percent / 100.0) },
            ],
        };
    }

    private static Happening? PopulationBoom(LMGame game, Chance chance)
    {
        // Without a city there is nobody to settle, and the event doesn't apply.
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        // Drawn now rather than in the effect, though the text doesn't tell the number; it is left
        // with the city under "population".
        var settlers = chance.TRRandBetween(5, 30);
        return new(StringForKey("Population Boom"),
            StringForKey("A minor population boom has begun in %@! Since the UNSA eased its rules for transit between the worlds, every ship is "
                + "booked out for months, and more and more of the passengers are moving to %@ for good.", city.Name, game.LocalizedPlanetName()))
        {
            Effect = () => city.Effects.Leave(game, StringForKey("UNSA Transit Policy"), "population", settlers),
        };
    }

    private static Happening? Election(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(50)) return null;

        // Drawn once, so that the question, both answers and the policy that changes belong to the
        // same topic.
        var topic = chance.Any(Topics);
        return new(StringForKey("Civic Duty"),
            StringForKey("It's that time again! Elections are being held by the UNSA all across the solar system, and this year everybody is talking "
                + "about one topic: %@.\n\nOne party promises a %@ course, the other a %@ one. The polls are open, and the ballot lies before "
                + "you.\n\nWho gets your vote?",
                StringForKey(topic.Name), StringForKey(topic.Low), StringForKey(topic.High)))
        {
            // Low comes before High, as in the text. The steps are equal and opposite, so neither
            // vote weighs more than the other.
            Answers = [Vote(topic.Low, -0.1), Vote(topic.High, 0.1)],
        };

        // Takes the topic and the game from the method around it. The platform is translated by
        // itself, once for the button and once more to be set into the reply.
        Answer Vote(string platform, double step) => new(StringForKey(platform), StringForKey("You chose %@.", StringForKey(platform)))
        {
            // Nothing moves until this answer is chosen, and then only the one policy of this
            // topic.
            Effect = () => topic.Change(game, step),
        };
    }

    private static Happening? Monument(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        // A word added to the Sons' list turns up here too, so it has to fit both texts and both
        // titles.
        var memorial = FactionEvents.Landmark(chance, SonsEvents.Memorials);
        return new(StringForKey("International Recognition"),
            StringForKey("In recognition of its increasing economic, scientific, and cultural contributions to the ever-growing tapestry of human "
                + "society, the UNSA has erected a new %@ in the center of %@ dedicated to the past, present, and future citizens of %@.",
                memorial, city.Name, game.LocalizedPlanetName()))
        {
            // The memorial ends this title, so it keeps its small letter, unlike in the Sons'
            // title, which it opens. No stat or amount comes with it.
            Effect = () => city.Effects.Leave(game, StringForKey("UNSA national %@", memorial)),
        };
    }
}
