/*
 * Offers the events of 25 December: stories told in text, one that brings money and one that
 * brings a present. Story pairs a text with the Spots that fill its gaps, while the last two
 * entries pair the day with a function that gets the game and a Chance. Such a function answers
 * with a Happening, or with null when the game has no place for it. DeckPlace checks the date
 * against the local time of the game's clock, so nothing here looks at it.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;
using static Oravine.Model.HolidayEvents;

namespace Oravine.Model;

internal static class Christmas
{
    /// <summary>
    /// Has to stand above All: static fields are set in the order they are written, and All hands
    /// this value to its events while it is being built. Placed below, it would still be null then.
    /// </summary>
    private static readonly DeckPlace Day = DeckPlace.On(12, 25);

    /// <summary>
    /// A text needs one Spot for each %@, in the same order: christmasWhiteChristmas names the
    /// world first and the inn's city second, so it passes Spot.Planet, Spot.City.
    /// </summary>
    public static readonly ImmutableArray<RandomEvent> All =
    [
        Story("christmasSantaDetected", Day, isNoted: true, "Anomaly Detected",
            "All across %@, radar stations and satellites are tracking an object the size of a car, pulled through the upper atmosphere by nine "
            + "smaller ones. It set out from the north pole, ignores every hail, and calls at one city after the other. At its present speed it will "
            + "have visited every single home on %@ by the end of the day. Nobody has given the order to shoot, and nobody "
            + "will.", Spot.Planet, Spot.Planet),
        Story("christmasRudolphRetelling", Day, isNoted: true, "You'll Go Down in History",
            "A researcher at a polar science station is the talk of the day. Lost in a dust storm, he was led home by the one rover that nobody "
            + "wanted to drive: its faulty indicator light glows so bright and red that it could be seen for miles."),
        Story("christmasWhiteChristmas", Day, isNoted: true, "Wherever He Wants To Go",
            "Two popular stage performers on %@ have made a surprising decision: on the busiest night of their year they moved the whole show to a "
            + "little inn at %@, which their old commanding officer was about to lose. A broadcast called in everybody who had ever served with "
            + "them. The house was full, the old man was in tears, and the inn has been booked out ever since.", Spot.Planet, Spot.City),
        Story("christmasGrinch", Day, isNoted: true, "You're a Mean One",
            "Local authorities have captured a small, green creature that tried to rob every home in %@ in a single night, while a little dog did "
            + "all the heavy work. The presents have been returned, and the dog has been adopted.\n\nDoctors who examined the burglar found a number "
            + "of odd mutations, among them an exceptionally foul temper and a heart that is two sizes too small.", Spot.City),
        Story("christmasHomeAlone", Day, isNoted: true, "This is My House",
            "A harrowing home invasion resulted in a surprisingly happy ending in %@ last night. A young boy, left behind by his family, held off "
            + "two burglars with clever ruses, a few paint cans and a great many marbles.", Spot.City),
        new("christmasScrooge", Day, Humbug),
        new("christmasLumoraPointsPresent", Day, (_, _) => Present("A Mysterious Package",
            "When you got to the office today, a mysterious package was waiting on your desk. Security has screened it three times, and finally let "
            + "you open it. Inside you found 25 Lumora Points and a note:\n\n\"Merry Christmas, from Brakmoor Entertainment!\"", isNoted: true)),
    ];

    private static Happening? Humbug(LMGame game, Chance chance)
    {
        // Without a city there is nobody for the text to name, so the event comes to nothing.
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        return new(StringForKey("Humbug"),
            StringForKey("After an unexpected visit from an old friend, and from three guests whom nobody else could see, the most tight-fisted "
                + "businessman of %@ is a changed man. He has raised all wages, sent out a great many geese, and given 1,000,000c to our treasury. "
                + "There may be no greater benefactor on %@ today.",
                city.Name, game.LocalizedPlanetName()))
        {
            // The sum is written twice, as 1,000,000c in the text and as Credits: 1000 here.
            // Neither is computed from the other, so a change to one has to be carried over by
            // hand.
            IsLarge = true, Gain = new(Credits: 1000),
        };
    }
}
