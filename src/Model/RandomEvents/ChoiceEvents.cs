using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Questions whose answers are both worth something.</summary>
internal static class ChoiceEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("chooseGreatArtistFocus", DeckPlace.Usual(), Artist),
        new("chooseMeteorImpact", DeckPlace.Usual(), Meteor),
        new("chooseMineTappedAquifer", DeckPlace.Usual(), Aquifer),
        new("chooseNewLocalFestival", DeckPlace.Usual(), Festival),
        new("chooseRoverDiscovered", DeckPlace.Usual(), Lander),
        new("chooseWorldWonder", DeckPlace.Usual(), Wonder),
    ];

    private const int MeteorAchievement = 14, WonderAchievement = 15;
    private const int WonderLevel = 10;
    private const double CentimetresPerMetre = 100;

    private static readonly ImmutableArray<(string Type, string Description)> Artists =
    [
        ("Great Actor", "A talented actor"), ("Great Artist", "A talented artist"), ("Great Athlete", "A talented athlete"),
        ("Great Chef", "A talented chef"), ("Great Comedian", "A talented comedian"), ("Great Filmmaker", "A talented filmmaker"),
        ("Great Game Designer", "A talented game designer"), ("Great Holographer", "A talented holographer"),
        ("Great Journalist", "A talented journalist"), ("Great Magician", "A talented magician"), ("Great Musician", "A talented musician"),
        ("Great Painter", "A talented painter"), ("Great Poet", "A talented poet"), ("Great Programmer", "A talented programmer"),
        ("Great Screenwriter", "A talented screenwriter"), ("Great Sculptor", "A talented sculptor"), ("Great Singer", "A talented singer"),
        ("Great Songwriter", "A talented songwriter"), ("Great Writer", "A talented writer"),
    ];

    private static readonly ImmutableArray<(string Type, string Description)> Festivals =
    [
        ("Local Music Festival", "A new music festival"), ("Local Film Festival", "A new film festival"),
        ("Local Gaming Festival", "A new gaming festival"), ("Local Secular Holiday", "A new secular holiday"),
        ("Local Religious Holiday", "A new religious holiday"), ("Local Scientific Conference", "A new scientific conference"),
        ("Local Technical Conference", "A new technical conference"), ("Local Astronomical Society", "A new astronomical society"),
        ("Local Seasonal Festival", "A new seasonal festival"), ("Local Food Festival", "A new food festival"),
        ("Local Historical Festival", "A new historical festival"), ("Local Sport", "A new sport"), ("Local Drink", "A new drink"),
        ("Local Cuisine", "A new style of cuisine"), ("Local Fashion Style", "A new fashion style"), ("Local Music Genre", "A new music style"),
        ("Local Art Style", "A new art style"), ("Local Religion", "A new religion"),
    ];

    private static Happening? Artist(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        const double Revenue = 1.5;
        var (type, description) = chance.Any(Artists);
        string mark = StringForKey(type), who = StringForKey(description);
        string planet = game.LocalizedPlanetName(), money = LMConstants.LMFormatCurrency(Revenue) + StringForKey("/min");
        return new(StringForKey("A Rising Star"), chance.TRRand(1) == 1
            ? StringForKey("%@ in %@ is rapidly gaining popularity all across %@. With the right support, he could become a true cultural "
                + "phenomenon. How should we promote his work?\n\n-Paid Broadcasts: +%@ in %@\n-Live Shows: +5/min population in %@",
                who, city.Name, planet, money, city.Name, city.Name)
            : StringForKey("%@ in %@ is rapidly gaining popularity all across %@. With the right support, she could become a true cultural "
                + "phenomenon. How should we promote her work?\n\n-Paid Broadcasts: +%@ in %@\n-Live Shows: +5/min population in %@",
                who, city.Name, planet, money, city.Name, city.Name))
        {
            Target = city,
            Answers =
            [
                new(StringForKey("Live Shows"), StringForKey("You chose Live Shows."))
                {
                    Effect = () => city.Effects.Leave(game, mark, "population", 5),
                },
                new(StringForKey("Paid Broadcasts"), StringForKey("You chose Paid Broadcasts."))
                {
                    Effect = () => city.Effects.Leave(game, mark, "money", Revenue),
                },
            ],
        };
    }

    private static Happening? Meteor(LMGame game, Chance chance)
    {
        if (game.AirPressure >= 350_000 || game.Orbit.HasBuiltShield) return null;

        return new(StringForKey("Falling Star"),
            StringForKey("Satellites have discovered a massive incoming meteoroid that will impact %@ within days! It's too late to divert it "
                + "entirely, but our scientists have proposed a unique solution: rather than letting it impact, which will result in a release of "
                + "gasses to thicken the atmosphere, we could nudge it to aerobrake through the atmosphere, releasing water and oxygen as it burns "
                + "up and leaving the pressure unchanged. Either way, we expect no damage from the collision.\n\nWhat should we "
                + "do?", game.LocalizedPlanetName()))
        {
            Effect = () => game.RewardAchievement(MeteorAchievement),
            Answers =
            [
                new(StringForKey("Aerobraking Maneuver")) { Aftermath = Aerobrake },
                new(StringForKey("Let It Crash")) { Aftermath = Crash },
            ],
        };

        Aftermath Aerobrake()
        {
            var oxygen = chance.TRRandBetween(1000, 2000);
            var water = 3000 - oxygen;
            game.ChangeOxygenRatio(oxygen);
            game.ChangeSeaLevel(water);
            return new(StringForKey("Meteor Diverted"),
                StringForKey("The meteor was successfully aerobraked through the atmosphere, and burned up completely. As a result, our atmospheric "
                    + "oxygen has increased by %@ ppm, and our sea level has risen by %@ cm. As expected, no damage was reported.",
                    NumberText.Of(oxygen), NumberText.Of(water)));
        }

        Aftermath Crash()
        {
            var pressure = chance.TRRandBetween(2000, 4000);
            game.ChangeAirPressure(pressure);
            return new(StringForKey("Meteor Impact"),
                StringForKey("The meteor has landed. Though no damage was reported, the impact did release a huge amount of gas into the atmosphere, "
                    + "both from the meteor and from sub-surface pockets on %@. In the end, atmospheric pressure rose by %@ Pa.",
                    game.LocalizedPlanetName(), NumberText.Of(pressure)));
        }
    }

    private static Happening? Aquifer(LMGame game, Chance chance)
    {
        if (game.RandomMine() is not { } mine || game.PlanetName == "Earth") return null;
        if (game.Heat() is <= 200_000 or >= 400_000 || game.AirPressure <= 600) return null;

        var water = chance.TRRandRadius(0.1 * game.IdealSeaLevel, 0.05 * game.IdealSeaLevel);
        return new(StringForKey("Overflow"),
            StringForKey("One of your mines, %@, has accidentally tapped a massive aquifer. Engineers have stabilized it temporarily, but they were "
                + "forced to shut down operations.\n\nThey say they could resume mining if we drain the aquifer and release the water onto the "
                + "surface, or we could simply shut down the mine and leave sea levels unchanged.\n\nWhat should they do?", mine.FullName(game)))
        {
            Target = mine,
            Answers =
            [
                new(StringForKey("Release the Water"), StringForKey("You chose to release the water."))
                {
                    Line = StringForKey("The sea rises by %@ m", NumberText.Of(water * game.SeaLevelHeatModifier() / CentimetresPerMetre)),
                    Effect = () => game.ChangeSeaLevel(water),
                },
                new(StringForKey("Abandon the Mine"), StringForKey("You chose to abandon the mine."))
                {
                    Effect = () => mine.Outpost(game)?.Modules.Remove(mine),
                },
            ],
        };
    }

    private static Happening? Festival(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { Population: > 1000 } city) return null;

        var (type, description) = chance.Any(Festivals);
        var (mark, revenue) = (StringForKey(type), chance.TRRandBetween(8, 25) / 10.0);
        return new(StringForKey("Local Color"),
            StringForKey("%@ is gaining popularity in %@. If we get the local government to endorse and promote it, it could bring in %@ worth of "
                + "revenue. If we let it develop organically, we'll get a free Culture Point.\n\nWhat should we do?",
                StringForKey(description), city.Name, LMConstants.LMFormatCurrency(revenue) + StringForKey("/min")))
        {
            Target = city,
            Answers =
            [
                new(StringForKey("Promote It"), StringForKey("You chose to promote it."))
                {
                    Effect = () => city.Effects.Leave(game, mark, "money", revenue),
                },
                new(StringForKey("Leave It Alone"), StringForKey("You chose to leave it alone."))
                {
                    Gain = new(CulturePoints: 1),
                    Effect = () => city.Effects.Leave(game, mark),
                },
            ],
        };
    }

    private static Happening? Lander(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city || game.Independence >= 0.15) return null;
        if (game.PlanetName == "Earth" || game.IsInBundle(LMWorldBundle.HistoricalEarths)) return null;

        var value = chance.TRRandBetween(500, 2500);
        return new(StringForKey("Our Robotic Past"),
            StringForKey("A hiker near %@ has made a stunning discovery: a pre-colonial lander, a relic of the old days of robotic space "
                + "exploration, half-buried but almost perfectly preserved on the surface of %@.\n\nA wealthy collector is offering you %@ for it, "
                + "but a local museum is offering you a free Culture Point if you donate it as a public monument. What would you like to do?",
                city.Name, game.LocalizedPlanetName(), LMConstants.LMFormatCurrency(value)))
        {
            Target = city,
            Answers =
            [
                new(StringForKey("Sell to Collector"), StringForKey("You chose to sell it to the collector.")) { Gain = new(Credits: value) },
                new(StringForKey("Donate to Museum"), StringForKey("You chose to donate it to the museum."))
                {
                    Gain = new(CulturePoints: 1),
                    Effect = () => city.Effects.Leave(game, StringForKey("Monument: Early Lander")),
                },
            ],
        };
    }

    private static Happening? Wonder(LMGame game, Chance chance)
    {
        if (game.RandomFacility(isDisabled: false) is not { LevelMax: < WonderLevel } facility) return null;

        string level = facility.Numeral(), name = facility.Name(game), city = facility.CityName(game), planet = game.LocalizedPlanetName();
        return new(StringForKey("Wonder of %@", planet), chance.TRRand(1) == 1
            ? StringForKey("A seemingly normal engineer working at our Level %@ %@ in %@ has turned out to be something of a prodigy! Under his "
                + "guidance the facility could be upgraded to a stunning Level X and run without any maintenance at all, becoming a true wonder of "
                + "%@!",
                level, name, city, planet)
            : StringForKey("A seemingly normal engineer working at our Level %@ %@ in %@ has turned out to be something of a prodigy! Under her "
                + "guidance the facility could be upgraded to a stunning Level X and run without any maintenance at all, becoming a true wonder of "
                + "%@!",
                level, name, city, planet))
        {
            Effect = () => game.RewardAchievement(WonderAchievement),
            Target = facility,
            Answers =
            [
                new(StringForKey("Accept"), StringForKey("You accepted the upgrade.")) { Effect = () => facility.BecomeWonder(game, WonderLevel) },
                new(StringForKey("Decline"), StringForKey("You declined the upgrade.")),
            ],
        };
    }
}
