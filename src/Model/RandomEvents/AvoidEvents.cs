using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Threats that money can avert.</summary>
internal static class AvoidEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("avoidAsteroidDestroyingFacility", DeckPlace.Usual(onExpert: 2), Meteor),
        new("avoidAntiIntellectualismSpread", DeckPlace.Usual(onExpert: 2), Idiocracy),
        new("avoidPlagueStrike", DeckPlace.Usual(onExpert: 2), Plague),
        new("avoidSchoolFundingCrisis", DeckPlace.Usual(onExpert: 2), Schools),
    ];

    private const double ThickAir = 350_000, LargeCity = 10_000;

    private static readonly ImmutableArray<string> Speakers =
    [
        "A popular celebrity", "A popular corporation", "A popular entertainer", "A popular politician", "A popular radio host", "A popular writer",
    ];

    private static Happening? Meteor(LMGame game, Chance chance)
    {
        if (game.RandomFacility(isDisabled: false) is not { } facility || facility.City(game) is not { } city) return null;
        if (game.Orbit.HasBuiltShield || game.Cities.Count < 2 || game.AirPressure >= ThickAir) return null;

        var (name, price) = (facility.Name(game), Price.Credits(chance.TRRandBetween(100, 500) * facility.LevelMax));
        return new(StringForKey("The Sky is Falling"),
            StringForKey("Our scientists have detected an incoming meteor!  If its course remains unchanged it will impact near %@ and destroy our "
                + "Level %@ %@.  We have the ability to stop it, but doing so would cost %@.\n\nShould we begin the mission?",
                city.Name, facility.Numeral(), name, $"{price}"))
        {
            Target = facility,
            Answers =
            [
                new(StringForKey("Accept"), StringForKey("You began the mission.")) { Price = price },
                new(StringForKey("Refuse")) { Aftermath = Impact },
            ],
        };

        Aftermath Impact()
        {
            var deaths = Math.Round(chance.People(0, city.Population) * facility.LevelMax * 0.0001 + facility.Habitations(game));
            var killed = Math.Round(Math.Min(city.Population, deaths));
            city.ChangePopulation(-killed);
            facility.RemoveFromCity(game);
            return new(StringForKey("Facility Destroyed"), killed < 1
                ? StringForKey("Our %@ in %@ was destroyed by a meteor impact. Luckily, no one was killed during the impact.", name, city.Name)
                : StringForKey("Our %@ in %@ was destroyed by a meteor impact. Evacuations were attempted, but %@ people were still killed during "
                    + "the impact.", name, city.Name, NumberText.Of(killed)));
        }
    }

    private static Happening? Idiocracy(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city || !chance.TRRandPercent(20) || game.Values <= -0.99) return null;

        var price = Price.Credits(Math.Round((1.1 - game.Values) * chance.TRRandBetween(1000, 20_000)));
        return new(StringForKey("Idiocracy"),
            StringForKey("%@ in %@ has begun promoting a powerfully anti-intellectual message, convincing people not to trust science and modern "
                + "medicine. We could launch a campaign to educate the public before this attitude becomes a feature of the local culture, but doing "
                + "so will cost %@.\n\nShould we launch the campaign?",
                StringForKey(Speakers.RandomObject(chance)), city.Name, $"{price}"))
        {
            Target = city,
            Answers =
            [
                new(StringForKey("Begin Campaign"), StringForKey("You launched the campaign.")) { Price = price },
                new(StringForKey("Decline"), StringForKey("You refused to launch the campaign."))
                {
                    Effect = () => TurnFromKnowledge(game, city, StringForKey("Anti-Intellectualism")),
                },
            ],
        };
    }

    private static Happening? Plague(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { Population: > LargeCity } city || !chance.TRRandPercent(4) || game.PlanetName == "Lethe")
            return null;

        var (sick, price) = (chance.People(0.1 * city.Population, 0.7 * city.Population), Price.Credits(chance.TRRandBetween(2, 12) * 1000));
        return new(StringForKey("Plague Outbreak"),
            StringForKey("A deadly new virus has broken out in %@, already costing %@ lives. We can lock down the city to prevent it from spreading, "
                + "but it will cost %@. Of course, failing to do so could cost many lives all across %@.",
                city.Name, NumberText.Of(sick * 0.4), $"{price}", game.LocalizedPlanetName()))
        {
            Target = city,
            Answers =
            [
                new(StringForKey("Quarantine the City")) { Price = price, Aftermath = Contained },
                new(StringForKey("Decline")) { Aftermath = Spread },
            ],
        };

        Aftermath Contained() => new(StringForKey("Aftermath"),
            StringForKey("The outbreak has been contained. A total of %@ people have died in %@, but your quick action kept the plague from "
                + "spreading to other cities. Now, all the survivors can do is try to carry on with their "
                + "lives.", NumberText.Of(Kill(city, sick)), city.Name));

        Aftermath Spread()
        {
            var (cities, dead) = (1, Kill(city, sick));
            foreach (var other in game.Cities)
            {
                if (other == city || chance.TRRand(1) != 0) continue;

                cities++;
                dead += Kill(other, chance.People(0, other.Population));
            }

            return new(StringForKey("Aftermath"),
                StringForKey("The outbreak is over. A total of %@ people have died in %d cities, making this one of the darkest times in the history "
                    + "of %@. Now, all the survivors can do is try to carry on with their lives.",
                    NumberText.Of(dead), NumberText.Of(cities), game.LocalizedPlanetName()));
        }
    }

    private static Happening? Schools(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { Population: > LargeCity } city || game.Values <= -0.99) return null;

        var price = Price.Credits((1.1 - game.Values) * chance.TRRandBetween(100, 1000));
        return new(StringForKey("School Funding Crisis"),
            StringForKey("The %@ School District is experiencing a funding crisis. As a result, fewer students are engaging with the sciences, and "
                + "more are focusing only on what can make them rich. An infusion of %@ could help curtail a significant shift toward a focus on "
                + "wealth in our global culture.", city.Name, $"{price}"))
        {
            Target = city,
            Answers =
            [
                new(StringForKey("Send the Money"), StringForKey("You accepted the offer.")) { Price = price },
                new(StringForKey("Decline"), StringForKey("You refused the offer."))
                {
                    Effect = () => TurnFromKnowledge(game, city, StringForKey("School Funding Crisis")),
                },
            ],
        };
    }

    private static void TurnFromKnowledge(LMGame game, LMCity city, string mark)
    {
        city.Effects.Leave(game, mark);
        game.ChangeCultureValuesSpendPoint(-0.1, yesno: false);
    }

    /// <summary>How many it were: no more than live there.</summary>
    private static double Kill(LMCity city, double people)
    {
        var dead = Math.Min(people, Math.Round(city.Population));
        city.ChangePopulation(-dead);
        return dead;
    }
}
