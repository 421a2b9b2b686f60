using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Good news.</summary>
internal static class BoonEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("boonAttractionBuilt", DeckPlace.Usual(), Attractions.Draw),
        new("boonDroppingCrimeRate", DeckPlace.Usual(), Crackdown),
        new("boonGlamorousPortrayal", DeckPlace.Usual(), Portrayal),
        new("boonSportsLeague", DeckPlace.Usual(), League),
        new("boonMasterpieceCreated", DeckPlace.Usual(), Masterpiece),
        new("boonMineHitsPaydirt", DeckPlace.Usual(), Paydirt),
        new("boonMineUpgraded", DeckPlace.Usual(), Miners),
        new("boonResearchBreakthrough", DeckPlace.Usual(), Breakthrough),
        new("boonResourceDiscovered", DeckPlace.Usual(), Deposit),
        new("boonTradeRouteEstablished", DeckPlace.Usual(), TradeRoute),
    ];

    private static readonly ImmutableArray<string> Hits =
    [
        "A hit film", "A hit hologram", "A hit musical", "A hit novel", "A hit painting", "A hit play", "A hit poem", "A hit song", "A hit symphony",
        "A hit television show", "A hit video game",
    ];

    private static readonly ImmutableArray<string> Leagues =
    [
        "American Football League", "Archery League", "Arm Wrestling League", "Badminton League", "Baseball League", "Basketball League",
        "Boxing League", "Caber Tossing League", "Cheese Rolling League", "Chess League", "Cricket League", "Cycling League",
        "Competitive Dancing League", "Diving League", "eSports League", "Field Hockey League", "Football League", "Footracing League", "Golf League",
        "Gymnastics League", "Handball League", "Ice Hockey League", "Kī-o-rahi League", "Lacrosse League", "Martial Arts League",
        "Mixed Martial Arts League", "Netball League", "Poker League", "Racing League", "Rowing League", "Rugby League", "Sepak Takraw League",
        "Skiing League", "Snooker League", "Stickball League", "Surfing League", "Swimming League", "Table Tennis League", "Tennis League",
        "Thumb Wrestling League", "Volleyball League", "Wrestling League", "Xikunahati League", "Zorbing League",
    ];

    private static readonly ImmutableArray<(string Work, string Title)> Masterpieces =
    [
        ("a film", "Film"), ("a hologram", "Hologram"), ("a musical", "Musical"), ("a novel", "Novel"), ("a painting", "Painting"),
        ("a play", "Play"), ("a poem", "Poem"), ("a song", "Song"), ("a symphony", "Symphony"), ("a television show", "Television Show"),
        ("a video game", "Video Game"),
    ];

    private static readonly ImmutableArray<string> Deposits =
    [
        "Rich gem deposits", "Rich gold deposits", "Rich indium deposits", "Rich iridium deposits", "Rich magnesium deposits", "Rich osmium deposits",
        "Rich platinum deposits", "Rich plutonium deposits", "Rich rhenium deposits", "Rich ruthenium deposits", "Rich uranium deposits",
    ];

    private static Happening? Crackdown(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;
        if (city.Effects.EntryWithNameInAnyLanguage("Organized Crime") is not { } crime) return null;

        return new(StringForKey("Dropping Crime Rates"),
            StringForKey("A new police commissioner in %@ has begun a crackdown on organized crime, and the program is already seeing fantastic "
                + "results! If it keeps up, we expect to see a significant drop in the crime rate of %@ from now on!", city.Name, city.Name))
        {
            Effect = () => city.Effects.Effects.Remove(crime),
        };
    }

    private static Happening? Portrayal(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        var (work, settlers) = (StringForKey(Hits.RandomObject(chance)), chance.TRRandBetween(2, 8));
        return new(StringForKey("Local Mystique"),
            StringForKey("%@ has been released which portrays %@ as a sexy, vibrant, exciting city full of thrilling adventures and exotic romance. "
                + "People have begun flocking to %@ in the hope of capturing this dream for themselves, resulting in a minor population boom for %@.",
                work, city.Name, game.LocalizedPlanetName(), city.Name))
        {
            Effect = () => city.Effects.Leave(game, StringForKey("Featured in %@", LMLocalization.Language.Lower(work)), "population", settlers),
        };
    }

    private static Happening? League(LMGame game, Chance chance)
    {
        if (game.Cities.Count < 5) return null;

        // One after the other: each looks into the texts of all languages.
        var sport = Leagues.ShuffledCopy(chance).Find(name => !game.Cities.Exists(city => city.Effects.EntryWithNameInAnyLanguage(name) is not null));
        if (sport is null) return null;

        var (league, planet) = (StringForKey(sport), game.LocalizedPlanetName());
        return new(StringForKey("The League"),
            StringForKey("A new %@ has been established, with teams participating from all across %@! The sport has become wildly popular among the "
                + "people of %@, and has become a significant source of revenue for every city with a local team.", league, planet, planet))
        {
            Effect = () =>
            {
                foreach (var city in game.Cities.Where(city => city.IsErisable()))
                    city.Effects.Leave(game, league, "money", chance.TRRandBetween(1, 5));
            },
        };
    }

    private static Happening? Masterpiece(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        var (work, title) = chance.Any(Masterpieces);
        return new(StringForKey("Masterpiece"),
            StringForKey("A local artist in %@ has created %@ that is being hailed as a true masterpiece, and a landmark achievement in the "
                + "developing culture of %@. It has spurred a new era of artistic development across the planet, giving you a new Culture Point to "
                + "spend.",
                city.Name, StringForKey(work), game.LocalizedPlanetName()))
        {
            Gain = new(CulturePoints: 1),
            Effect = () => city.Effects.Leave(game, StringForKey("Masterpiece: %@", StringForKey(title))),
        };
    }

    private static Happening? Paydirt(LMGame game, Chance chance)
    {
        if (game.RandomMine() is not { } mine || mine.Outpost(game) is not { } outpost) return null;

        var resource = LMMine.NameForResource(mine.ResourceID);
        var deposit = chance.TRRandBetween(2 * LMMine.MaxKgPerMine(game), 4 * LMMine.MaxKgPerMine(game));
        return new(StringForKey("Paydirt"),
            StringForKey("The miners at %@ have hit paydirt with the discovery of a massive deposit of %@ in the area! The team is working around "
                + "the clock, but it looks like mine will take a long time to deplete.", mine.FullName(game), resource))
        {
            Effect = () =>
            {
                mine.ResourceScarcity = 1;
                mine.ResourceQuantity = Math.Max(mine.ResourceQuantity, deposit);
                mine.ClearValueCaches();
                outpost.Effects.Leave(game, StringForKey("Paydirt: %@", resource));
            },
        };
    }

    private static Happening? Miners(LMGame game, Chance chance)
    {
        if (game.RandomMine() is not { } mine || !mine.CanBeUpgraded()) return null;

        var level = chance.TRRandBetween(mine.Level + 1, LMConstants.LMModuleMaximumLevel);
        return new(StringForKey("Miner Miracle"),
            StringForKey("A group of ambitious miners at %@ have been working day and night to improve their operation. Thanks to their efforts, the "
                + "Level %@ mine has been upgraded to Level %@.",
                mine.FullName(game), TRConstants.StringWithRomanNumeral(mine.Level), TRConstants.StringWithRomanNumeral(level)))
        {
            Effect = () => mine.RaiseTo(level),
        };
    }

    private static Happening? Breakthrough(LMGame game, Chance chance)
    {
        if (game.Research.RandomResearch(game) is not { } project || chance.TRRand(4) != 0) return null;
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        var name = LMFacility.NameOf(game, project.Type);
        return new(StringForKey("Eureka!"), chance.TRRand(3) switch
        {
            0 or 1 => StringForKey(
                "A research team in %@ has announced the unexpectedly sudden completion of their research into %@! By coordinating their efforts "
                + "with other research teams throughout the solar system, they were able to finish their project far ahead of "
                + "schedule.", city.Name, name),
            2 => StringForKey(
                "A research team in %@ has announced the unexpectedly sudden completion of their research into %@! Rumors from the campus suggest "
                + "that the researchers went out for a meal and returned to find the solution left on a datapad in their lab, but the researchers "
                + "insist this isn't the case.", city.Name, name),
            _ => StringForKey(
                "A research team in %@ has accidentally ruined a critical experiment after a mix-up in the lab. The potential disaster turned out to "
                + "have a happy conclusion, though, as the resulting readings provided them with the key to finish their %@ research immediately!",
                city.Name, name),
        })
        {
            Effect = () =>
            {
                project.FinishResearch(game);
                city.Effects.Leave(game, StringForKey("Breakthrough: %@", name));
            },
        };
    }

    private static Happening? Deposit(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        var (deposit, revenue) = (StringForKey(Deposits.RandomObject(chance)), chance.TRRandBetween(10, 25) / 10.0);
        return new(StringForKey("The Mother Lode"),
            StringForKey("%@ have been discovered throughout the %@ region. Prospectors are already flocking to the site, and we expect it to be a "
                + "major boost to the local economy!", deposit, city.Name))
        {
            Effect = () => city.Effects.Leave(game, LMLocalization.Language.Capitalized(deposit), "money", revenue),
        };
    }

    private static Happening? TradeRoute(LMGame game, Chance chance)
    {
        if (game.Cities.ShuffledCopy(chance) is not [var one, var other, ..]) return null;
        if (!one.IsErisable() || !other.IsErisable() || one.TradeRoutes.Contains(other.SiteID)) return null;

        return new(StringForKey("Trade Route Established"),
            StringForKey("The citizens of %@ and %@ have completed a high-speed shipping network between their two cities. This new system will "
                + "greatly stimulate trade between the two communities, with economic benefits for both.", one.Name, other.Name))
        {
            Effect = () =>
            {
                if (Trade(one, other)) Trade(other, one);
                one.TradeRoutes.Add(other.SiteID);
                other.TradeRoutes.Add(one.SiteID);
            },
        };

        bool Trade(LMCity from, LMCity with) => from.Effects.AddEntryWithEffectsIsExclusive(game,
            StringForKey("Trade Route with %@", with.Name), new("money", StoredText.Of(chance.TRRandBetween(3, 9))), exclusive: true);
    }
}
