using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Offers: something is given up for something else.</summary>
internal static class AcceptEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("acceptCoolNeighborhoodForFacilityLoss", DeckPlace.Usual(), District),
        new("acceptFacilityUpgradeForIndustrialBonus", DeckPlace.Usual(), Donor),
        new("acceptMoneyForReductionOfIndependence", DeckPlace.Usual(), Investor),
        new("acceptPopulationIncreaseForDemocracyBonus", DeckPlace.Usual(), Immigrants),
    ];

    private static readonly ImmutableArray<(string Name, string Description)> Districts =
    [
        ("Amusement Park", "an exciting amusement park"),
        ("Art Gallery", "a fashionable art gallery"),
        ("Athletic District", "a collection of athletic facilities"),
        ("Community College", "a local community college"),
        ("Culinary District", "a fashionable culinary district"),
        ("Farmer's Market", "a local farmer's market"),
        ("Fashion District", "a cutting-edge fashion district"),
        ("Financial District", "a bustling financial district"),
        ("Flower Market", "a beautiful flower market"),
        ("Garden District", "a romantic series of gardens"),
        ("Historic District", "a registered historic district"),
        ("Jewelry District", "a glamorous jewelry district"),
        ("Monument District", "a dramatic monument district"),
        ("Museum District", "a captivating museum district"),
        ("Nightclub District", "a hot nightclub district"),
        ("Theater District", "a collection of popular theaters"),
        ("Toy District", "a popular toy district"),
    ];

    private static Happening? District(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(10) || game.RandomFacility(isDisabled: true) is not { } facility) return null;
        if (facility.City(game) is not { } city) return null;

        var (name, description) = Districts.RandomObject(chance);
        var (district, revenue) = (StringForKey(name), chance.TRRandBetween(20, 60) / 10.0);
        return new(StringForKey("Everything Old is New Again"),
            StringForKey("A city planner has proposed an ambitious plan to turn our Level %@ %@ in %@, which is currently disabled and useless, into "
                + "%@.\n\nDoing so would mean losing the %@, but the resulting %@ is expected to bring in %@.",
                facility.Numeral(), facility.Name(game), city.Name, StringForKey(description), facility.Name(game), district,
                LMConstants.LMFormatCurrencyWithPlus(revenue) + StringForKey("/min")))
        {
            Target = facility,
            Answers =
            [
                new(StringForKey("Accept"), StringForKey("You accepted the deal."))
                {
                    Effect = () =>
                    {
                        city.Effects.Leave(game, district, "money", revenue);
                        facility.RemoveFromCity(game);
                    },
                },
                new(StringForKey("Decline")),
            ],
        };
    }

    private static Happening? Donor(LMGame game, Chance chance)
    {
        if (game.RandomFacility(isDisabled: false) is not { } facility || !facility.CanBeUpgraded()) return null;
        if (game.Economy >= 0.99 || game.FactionID == LMFaction.Gaians) return null;

        return new(StringForKey("The Gift of Industry"),
            StringForKey("A wealthy donor is interested in offering to upgrade our Level %@ %@ in %@ to Level %@ for free. In return, she is hoping "
                + "for a slight change in our Economic policies, toward a more industrial model.\n\nShould we accept this offer?",
                facility.Numeral(), facility.Name(game), facility.CityName(game), TRConstants.StringWithRomanNumeral(facility.LevelMax + 1)))
        {
            Target = facility,
            Answers =
            [
                new(StringForKey("+5% Industrial"), StringForKey("You accepted the offer."))
                {
                    Effect = () =>
                    {
                        if (facility.LevelMax >= LMConstants.LMFacilityMaximumLevel) return; // the player was faster

                        facility.FinishUpgrade(game);
                        game.ChangeCultureEconomySpendPoint(0.1, yesno: false);
                    },
                },
                new(StringForKey("Refuse"), StringForKey("You refused the offer.")),
            ],
        };
    }

    private static Happening? Investor(LMGame game, Chance chance)
    {
        if (game.Independence is >= 0.99 or <= 0.1) return null;

        var (revenue, planet) = (chance.TRRandBetween(1, 20) * 1000.0, game.LocalizedPlanetName());
        return new(StringForKey("Practical Idealism"),
            StringForKey("A major metanational corporation is offering to invest %@ in your efforts at settling %@. That being said, if you accept "
                + "their investment they will expect to be given expanded rights on %@, signifying a 10%% reduction in the independence "
                + "movement.\n\nWould you like to accept their offer?", LMConstants.LMFormatCurrency(revenue), planet, planet))
        {
            Answers =
            [
                new(StringForKey("Accept"), StringForKey("You accepted the offer."))
                {
                    Gain = new(Credits: revenue),
                    Effect = () => game.ChangeCultureIndependenceSpendPoint(-0.1, yesno: false),
                },
                new(StringForKey("Refuse"), StringForKey("You refused the offer.")),
            ],
        };
    }

    private static Happening? Immigrants(LMGame game, Chance chance)
    {
        if (game.Politics <= -0.99 || game.Population() <= 2) return null;

        return new(StringForKey("Give Me Your Tired, Your Poor"),
            StringForKey("The citizens of %@ love their new home, but worlds away people are still suffering. If we were to adopt a more democratic "
                + "style of government, we could encourage immigrants from throughout the solar system to come settle here, boosting population "
                + "growth in every one of our cities.\n\nShould we begin making preparations?", game.LocalizedPlanetName()))
        {
            Answers =
            [
                new(StringForKey("+5% Democracy"), StringForKey("You accepted the offer."))
                {
                    Effect = () => game.ChangeCulturePoliticsSpendPoint(-0.1, yesno: false),
                },
                new(StringForKey("Refuse"), StringForKey("You refused the offer.")),
            ],
        };
    }
}
