/*
 * Supplies four events for the deck of the Gaian faction: two decisions, about a protestor and a
 * captured spy, and two pieces of news. Each draw function first checks whether the game offers
 * what its story needs, and returns null if not. After that it fixes its random choices in locals,
 * so that the text and the consequences use the same values. The consequences stay in Price, Gain
 * and Effect and don't happen during the draw.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

internal static class GaianEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("factionGaianAvoidSilenceAProtestor", DeckPlace.Of(LMFaction.Gaians), Protestor),
        new("factionGaianBoonGeniusGeneticist", DeckPlace.Of(LMFaction.Gaians), Geneticist),
        new("factionGaianChooseSpyReturn", DeckPlace.Of(LMFaction.Gaians), Spy),
        new("factionGaianFlavorViriditasCathedral", DeckPlace.Of(LMFaction.Gaians), Cathedral),
    ];

    /// <summary>
    /// The number that tells RewardAchievement what to award. Apart from the price, this is all
    /// that sending the assassin brings about here.
    /// </summary>
    private const int AssassinAchievement = 19;

    private static readonly ImmutableArray<string> Shrines = ["Cathedral", "Temple", "Altar"];

    private static Happening? Protestor(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        // Drawn once, so that the question names the very amount that the answer charges.
        var price = Price.Credits(chance.TRRandBetween(5, 15));
        return new(StringForKey("Survival of the Fittest"),
            StringForKey("A protestor from the Sons of Hephaestus has been preaching against terraforming on the squares of %@. Every evening more "
                + "young people stay to listen, and some of them have begun to ask whether we had any right to come here.\n\nWe know an assassin who "
                + "could silence this voice for good. Arranging it, and keeping it quiet, would cost %@.\n\nShould we give the "
                + "order?", city.Name, $"{price}"))
        {
            Answers =
            [
                new(StringForKey("Send the Assassin"), StringForKey("You chose to send the assassin."))
                {
                    Price = price,
                    Effect = () => game.RewardAchievement(AssassinAchievement),
                },
                new(StringForKey("Let Them Protest"), StringForKey("You chose to let them protest."))
                {
                    Effect = () => game.ChangeCultureEnvironmentalismSpendPoint(-0.1, yesno: false),
                },
            ],
        };
    }

    private static Happening? Geneticist(LMGame game, Chance chance)
    {
        // Half of the draws end at the first test, before a city is looked for. Cities on moons
        // are left out, and the planet must be able to support flora.
        if (!chance.TRRandPercent(50) || game.RandomCity(includeMoons: false) is not { } city || !game.CanSupportFlora()) return null;

        // Drawn in every game, but a null matters only where biospheres are in use; without them
        // the boon goes to the city and the species is ignored.
        var species = game.Biosphere.AllOrganisms().RandomObject(chance);
        // The species! in Effect relies on this: with biospheres in use, no happening is built
        // without a species.
        if (game.IsUsingBiospheres && species is null) return null;

        return new(StringForKey("New Growth"),
            StringForKey("A geneticist in %@ has discovered a radically new way to speed up the growth of local wildlife. Within weeks the hills "
                + "around %@ have turned a deeper green, and the area's biomass is rising fast.", city.Name, city.Name))
        {
            Effect = () =>
            {
                var mark = StringForKey("Genius Geneticist");
                // With biospheres in use the city is only the scene of the story, and the mark
                // goes to the species, as "health" with 0.2. Otherwise the city itself gets it, as
                // "biomass" with 4.
                if (game.IsUsingBiospheres) species!.Effects.Leave(game, mark, "health", 0.2);
                else city.Effects.Leave(game, mark, "biomass", 4);
            },
        };
    }

    private static Happening? Spy(LMGame game, Chance chance)
    {
        // Range takes a start and a count, so this yields 1 to Count - 1 and leaves out the value
        // 0: with a Count of 5, the types 1, 2, 3 and 4. Types already researched or under
        // research are dropped, so the offer is always something new. ToList runs the filter once
        // for both the test and the draw below.
        var unknown = Enumerable.Range(1, (int)LMFacilityType.Count - 1).Select(type => (LMFacilityType)type)
            .Where(type => !LMResearch.HasResearchedType(game, type) && !game.Research.IsResearching(type)).ToList();
        if (!chance.TRRandPercent(50) || unknown.Count == 0) return null;

        var tech = unknown.RandomObject(chance);
        return new(StringForKey("Culling the Herd"),
            StringForKey("We have captured a spy from the Sons of Hephaestus, caught with her arms full of seedlings and a can of weed killer. The "
                + "Sons have admitted that she is one of theirs, and would like to have her back before she tells us any more.\n\nTheir negotiator "
                + "is waiting, and wants to know which compensation we demand:\n\n- Technology: %@\n- A Culture "
                + "Point", LMFacility.NameOf(game, tech)))
        {
            // The first answer hands over the same type that the question names. The refusal has
            // neither a sentence nor an aftermath, so the event log keeps nothing of it.
            Answers =
            [
                new(StringForKey("Technology"), StringForKey("You chose technology.")) { Effect = () => LMResearch.AddResearch(game, tech) },
                new(StringForKey("Culture Point"), StringForKey("You chose a Culture Point.")) { Gain = new(CulturePoints: 1) },
                new(StringForKey("Refuse All Offers")),
            ],
        };
    }

    private static Happening? Cathedral(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        // One draw serves both the news and the mark, so the building in the story is also the one
        // listed among the city's effects.
        var shrine = FactionEvents.Landmark(chance, Shrines);
        return new(StringForKey("Viriditas"),
            StringForKey("A brand-new %@ of Gaia has been constructed in %@, honoring the brave citizens of the Daughters of Gaia who have labored, "
                + "fought, and given their lives to help spread life out into the universe.", shrine, city.Name))
        {
            Effect = () => city.Effects.Leave(game, StringForKey("%@ of Gaia", shrine)),
        };
    }
}
