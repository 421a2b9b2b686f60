using System.Collections.Immutable;
using static Oravine.Model.HolidayEvents;

namespace Oravine.Model;

internal static class LunarNewYear
{
    private static readonly DeckPlace Day = DeckPlace.On(1, 25);

    public static readonly ImmutableArray<RandomEvent> All =
    [
        Story("lunarNewYearWardingOffDragonNian", Day, isNoted: false, "A New Beginning",
            "A series of mysterious, cascading system failures in %@ forced the whole city to be evacuated last night. Only one old man refused to "
            + "leave. While the others watched from the hills, he walked from pump to pump and from fuse to fuse, and wherever he found a fault he "
            + "hung up a red flag, a red lamp and a very loud siren.\n\nIn the morning our engineers had only to follow the red. The city is saved. "
            + "Nobody has seen the old man since.", Spot.City),
        Story("lunarNewYearTeaForThePlague", Day, isNoted: false, "To Your Health",
            "After a plague began moving through nearby towns, a geneticist in %@ set a great kettle on the stove and invited the whole street to "
            + "tea. It tasted of bark, pepper and something that she refused to name.\n\nThe plague has passed. Not one of her neighbors has fallen "
            + "ill, and samples of the tea are on their way to our lab, together with a request for the recipe.", Spot.City),
        Story("lunarNewYearMoonRabbit", Day, isNoted: false, "Moon Rabbit",
            "%@ is buzzing with excitement about a new pet, bred at a lunar outpost: the Moon Rabbit, with soft green fur and very long ears. It "
            + "eats anything, sleeps in slippers, and likes to sit beside people who have a cold.\n\nOddly enough, its owners hardly ever see a "
            + "doctor any more. Insurance companies have begun to give the animals away.", Spot.Planet),
        Story("lunarNewYearCandyForTheStoveGod", Day, isNoted: false, "Sweet Tooth",
            "Just before going on-air to deliver a blistering attack on all your work on %@, a well-known commentator helped himself to a sweet from "
            + "a bowl in the studio. It was an exceptionally sticky one.\n\nFor nine minutes millions of viewers watched him chew, point and hum. He "
            + "has become a laughingstock, and the sweet is sold out.", Spot.Planet),
        Story("lunarNewYearLanternFestival", Day, isNoted: false, "A Light in the Darkness",
            "After his prized pet bird was killed during construction work in %@, a heartbroken electrician sent a power surge through the grid, and "
            + "the whole city went dark.\n\nThe citizens didn't curse the darkness. They made lanterns out of paper, wire and old packaging, and "
            + "carried them through the streets until morning, with the electrician among them. Many people in %@ would like to do it again next "
            + "year, with the power on.", Spot.City, Spot.City),
        Story("lunarNewYearMoonLady", Day, isNoted: false, "Written in the Stars",
            "Triumph ended in tragedy today when a husband-and-wife team of researchers in %@ had just perfected a serum that prolongs life. Their "
            + "own assistant attacked them to get hold of it. To keep it from him, the lead scientist injected herself with the only dose and burned "
            + "all her notes.\n\nNobody knows what the serum will do to others, so she has been quarantined on the Moon, where she faces a very long "
            + "life. On clear nights her husband sets a table for two under the open sky.",
            Spot.City),
        Story("lunarNewYearFireworkDisplay", Day, isNoted: false, "Fire & Ice",
            "A potentially catastrophic miscalculation turned into a display that nobody in %@ will forget. A meteor of ice, meant to be mined in "
            + "orbit, had been sent down towards the surface of %@ by mistake. With minutes left, the miners flew after it, packed it with every "
            + "explosive they had, and blew it apart right above the rooftops.\n\nRed, green and golden sparks rained down for half an hour. The "
            + "miners have been fined, and then invited to dinner.", Spot.City, Spot.Planet),
        new("lunarNewYearRedEnvelope", Day, (game, _) => game.PlanetName == "Moon"
            ? Present("A Red Envelope",
                "When you got to the office today, a red envelope was waiting on your desk. Inside you found 50 Lumora Points and a note:\n\n\"Happy "
                + "Lunar New Year, from Brakmoor Entertainment!\n\nP.S. Nobody could celebrate it closer to the Moon than you do, so there are 25 "
                + "extra.\"", points: 50)
            : Present("A Red Envelope",
                "When you got to the office today, a red envelope was waiting on your desk. Inside you found 25 Lumora Points and a note:\n\n\"Happy "
                + "Lunar New Year, from Brakmoor Entertainment!\"")),
    ];
}
