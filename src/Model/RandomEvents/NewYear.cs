/*
 * Supplies the events placed on January 1. The stories go through the Story helper of
 * HolidayEvents, which takes the text and the spots for its gaps. The gift is written out as a
 * RandomEvent whose draw ignores both the game and the chance, so it looks for no target and tests
 * nothing before it hands over the present.
 */
using System.Collections.Immutable;
using static Oravine.Model.HolidayEvents;

namespace Oravine.Model;

internal static class NewYear
{
    /// <summary>
    /// Stands above All because static fields are set in the order they are written: further down,
    /// it would still be unset while All is built.
    /// </summary>
    private static readonly DeckPlace Day = DeckPlace.On(1, 1);

    /// <summary>
    /// A story passes one Spot for each %@ in its text: the fireball names the city twice, so it
    /// passes Spot.City twice.
    /// </summary>
    public static readonly ImmutableArray<RandomEvent> All =
    [
        Story("newYear108BellRings", Day, isNoted: false, "The Watched Night Bell",
            "Residents throughout %@ were woken in the middle of the night by a great bell, although the city has none. It rang 107 times before "
            + "midnight, and once after.\n\nNobody is angry about it. With every stroke, people say, some old worry fell from them, and most went "
            + "back to bed feeling strangely relieved.", Spot.City),
        Story("newYearScottishFireball", Day, isNoted: false, "Great Balls of Fire",
            "While performing maintenance on a heating unit in %@, a worker who had just arrived from Scotland set all his equipment on fire. He "
            + "tied it up with a chain, swung the fireball round his head to keep it away from the houses, and ran through the streets to the water "
            + "plant.\n\nNobody was hurt, and everybody cheered. The people of %@ now want to do it every year.", Spot.City, Spot.City),
        Story("newYearFirstVisitor", Day, isNoted: false, "Lucky Bird",
            "Numerous residents of %@ have reported being visited very early this morning by a tall, handsome stranger, who wished them well and "
            + "gave them a small potted plant.\n\nSince then lost rings have turned up, old quarrels have ended, and one family has won the lottery "
            + "twice.", Spot.City),
        new("newYearGift", Day, (_, _) => Present("Happy New Year",
            "When you got to the office today, a sparkling envelope was waiting on your desk. Inside you found 25 Lumora Points and a "
            + "note:\n\n\"Happy New Year, from Brakmoor Entertainment!\"")),
    ];
}
