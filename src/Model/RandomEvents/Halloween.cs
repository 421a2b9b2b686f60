/*
 * Holds the events that are dealt on October 31. Plain news is written straight into the table
 * through Story, which comes from HolidayEvents, while Haunted and TrickOrTreat build the two
 * happenings that offer a choice of buttons. These two return a Happening in every case, without
 * looking at the game or at chance. What they bring lies in the Gain and Aftermath of their
 * answers, so it comes only after the player has chosen.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;
using static Oravine.Model.HolidayEvents;

namespace Oravine.Model;

/// <summary>
/// A further story without a choice takes just one more entry in the table; a method of its own is
/// needed only where the player gets buttons to choose from.
/// </summary>
internal static class Halloween
{
    /// <summary>
    /// Has to stay above the table. Static fields are initialized in the order in which they stand,
    /// and the table passes this value on while it is being built, so further down it would still
    /// be unset at that moment.
    /// </summary>
    private static readonly DeckPlace Day = DeckPlace.On(10, 31);

    /// <summary>
    /// The last argument of Story has to fit the sentence: where %@ stands for the world, as in
    /// "All across %@", it is Spot.Planet, and where it stands for a town, as in "An eccentric
    /// scientist in %@", it is Spot.City.
    /// </summary>
    public static readonly ImmutableArray<RandomEvent> All =
    [
        Story("halloweenDeadRising", Day, isNoted: true, "Strange Reports",
            "All across %@, we're getting reports from cemeteries and morgues that the dead are coming back to life. The authorities speak of a "
            + "clerical error, and ask everybody to stay indoors until it has been corrected.", Spot.Planet),
        Story("halloweenMummyDiscovered", Day, isNoted: true, "Ancient Mummy",
            "In the deepest deserts of %@, your scientists have opened a tomb that is older than human civilization. It holds a sarcophagus with "
            + "seven locks, and a heavy black book full of strange markings.\n\nThe locks are open already. The markings are being translated by our "
            + "best linguists, who can't wait to read them aloud, at midnight, standing beside the sarcophagus.", Spot.Planet),
        Story("halloweenSlayerGirl", Day, isNoted: true, "Into Every Generation...",
            "%@ has always had more than its fair share of attacks by night, strange wounds on the neck and people who were never seen again. For "
            + "years the mayor's office helped to keep it out of the papers.\n\nSince a new girl joined the high school, and a new librarian was "
            + "hired in the same week, the number of attacks has been dropping fast. The two are said to be out late a lot. A new initiative of the "
            + "military has begun to look into the matter.", Spot.City),
        new("halloweenMoonsHaunted", Day, Haunted),
        Story("halloweenFrankenstein", Day, isNoted: true, "It's Aliiiive",
            "An eccentric scientist in %@ has begun research into bringing the dead back to life. The grant committee found his proposal bold and "
            + "his budget reasonable, and has approved both.\n\nThat includes the list of equipment: one castle, preferably on a hill; one lightning "
            + "rod, very long; leather straps; a selection of parts, fresh; and an assistant, who must be good with shovels.", Spot.City),
        Story("halloweenSupernatural", Day, isNoted: true, "Highway to Hell",
            "A string of mysterious murders in %@ targeting couples on lonely roads has ended as suddenly as it began, on the day on which two "
            + "brothers arrived in an old black muscle car. They asked a lot of questions, showed a different badge each time, and left before "
            + "dawn.\n\nThe city now suffers from a shortage of burgers, pie and rock music on tape.", Spot.City),
        Story("halloweenKillerGame", Day, isNoted: true, "Before You Die",
            "Copies of an old space simulator, made for the telephones of long ago and praised for its science, are spreading all over %@. So are "
            + "deaths that nobody can explain.\n\nLegend has it that whoever plays this game on Halloween will soon be dead. Luckily, nobody would "
            + "ever play such a thing. Right?", Spot.Planet),
        Story("halloweenWolfman", Day, isNoted: true, "What a Lunatic",
            "A researcher in %@ has been bitten by a genetically enhanced wolf, and has turned into one himself with every full moon since. He is "
            + "huge, he is shaggy, and he is gentle as a lamb: the worst he has done so far was to steal a ham.\n\nOffered a cure, he declined. He "
            + "says that he has never slept so well or smelled so much, and that he will move to the woods for good as soon as somebody can open the "
            + "car door for him.", Spot.City),
        new("halloweenTrickOrTreat", Day, TrickOrTreat),
    ];

    private static Happening Haunted(LMGame game, Chance chance)
    {
        // Kept in locals because the second answer shows them again. "Ok" ends the matter, while
        // "What?" has an aftermath with the same title and text. An aftermath has no answers of
        // its own, so the joke is repeated once and then stops.
        var (title, text) = (StringForKey("FYI"), StringForKey("Moon's haunted."));
        return new(title, text)
        {
            Picture = "",
            Answers = [new(StringForKey("Ok"), ""), new(StringForKey("What?"), "") { Aftermath = () => new(title, text) }],
        };
    }

    /// <summary>
    /// Both answers bring the same gain, and only the caption and the closing text differ, so the
    /// player can't choose badly.
    /// </summary>
    private static Happening TrickOrTreat(LMGame game, Chance chance)
    {
        return new(StringForKey("Happy Halloween!"), StringForKey("Trick or Treat?"))
        {
            Answers =
            [
                Sweets("Treat", "Here's 25 Lumora Points!\n\nHappy Halloween, from Brakmoor Entertainment!"),
                Sweets("Trick", "The trick is, you're getting a treat! Here's 25 Lumora Points!\n\nHappy Halloween, from Brakmoor Entertainment!"),
            ],
        };

        // The caption serves twice, on the button and as the sentence for the event log. The 25 in
        // Gain and the 25 written out in the texts aren't connected: whoever changes the amount
        // has to change both texts too, and with them the keys under which their translations are
        // found.
        static Answer Sweets(string caption, string text) => new(StringForKey(caption), StringForKey(caption))
        {
            Gain = new(LumoraPoints: 25),
            Aftermath = () => new(StringForKey("(Almost) Better Than Candy!"), StringForKey(text)),
        };
    }
}
