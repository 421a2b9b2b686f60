/*
 * Holds the four events of the FFI faction, which DeckPlace.Of puts only into the decks of games
 * played as that faction. Each handler rolls its odds and returns null if they fail or the game
 * doesn't suit it. Patent and Database put a choice to the player, so their consequences hang on
 * the Answers, while Lab and Campus have a single Effect.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

internal static class FfiEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("factionFFIAvoidPatent", DeckPlace.Of(LMFaction.FFI), Patent),
        new("factionFFIBoonTemporaryLab", DeckPlace.Of(LMFaction.FFI), Lab),
        new("factionFFIChooseFreeTech", DeckPlace.Of(LMFaction.FFI), Database),
        new("factionFFIFlavorNewCampus", DeckPlace.Of(LMFaction.FFI), Campus),
    ];

    /// <summary>
    /// Both limits are inclusive: a game with 2 purchased slot thresholds can still get a lab, and
    /// 5 unknown types are enough for the database.
    /// </summary>
    private const int MostLabs = 2, FewestUnknown = 5;

    /// <summary>
    /// The order sets the odds, because Landmark favors later entries: of its numbers 1 to 9, 1
    /// gives the campus, 2 to 4 the lab and 5 to 9 the observatory.
    /// </summary>
    private static readonly ImmutableArray<string> Buildings = Fate.SmallWords("university campus", "research lab", "observatory");

    private static Happening? Patent(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(20)) return null;

        // The same price goes into the text and onto the answer, so the player pays the sum that
        // was quoted.
        var price = Price.Credits(chance.TRRandBetween(20, 50));
        return new(StringForKey("Open Source"),
            StringForKey("The Horizon Corporation is planning to patent a drug that saves thousands of lives every year. We could buy the rights "
                + "first, and give them to everybody, for %@. If we don't, other corporations may follow the example, and our culture will shift "
                + "toward Plutocracy.",
                $"{price}"))
        {
            Answers =
            [
                new(StringForKey("Buy the Patent"), StringForKey("You chose to buy the patent.")) { Price = price },
                new(StringForKey("Refuse"), StringForKey("You refused.")) { Effect = () => game.ChangeCultureValuesSpendPoint(-0.1, yesno: false) },
            ],
        };
    }

    private static Happening? Lab(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(10) || game.RandomCity(includeMoons: true) is not { } city) return null;
        // Keeps the event from adding slots to a game that already has more than MostLabs
        // thresholds.
        if (game.Research.PurchasedSlotThresholds.Count > MostLabs) return null;

        return new(StringForKey("Peer Review"),
            StringForKey("A local research lab in %@ has temporarily offered us their services. We now have an extra lab we can use to continue "
                + "our research!", city.Name))
        {
            Effect = () => game.Research.AddSlot(game, addToHistory: true),
        };
    }

    private static Happening? Database(LMGame game, Chance chance)
    {
        // Walks the types from 1 to Count - 1, leaving out 0 and Count itself: with a Count of 10,
        // Range(1, 9) yields 1 to 9. What has been researched is then dropped.
        var unknown = Enumerable.Range(1, (int)LMFacilityType.Count - 1).Select(type => (LMFacilityType)type)
            .Where(type => !LMResearch.HasResearchedType(game, type)).ToList();
        if (!chance.TRRandPercent(5) || unknown.Count < FewestUnknown) return null;

        // They may well be the same.
        LMFacilityType one = unknown.RandomObject(chance), other = unknown.RandomObject(chance);
        return new(StringForKey("Freedom of Information"),
            StringForKey("An FFI research team has finally been granted access to a top-secret %@ database, with permission to download technical "
                + "specs for either %@ or %@.\n\nWhich should they acquire?",
                StringForKey(LMGame.FactionAdjectives().RandomObject(chance)), LMFacility.NameOf(game, one), LMFacility.NameOf(game, other)))
        {
            // Passing has no effect attached, so it leaves research as it is.
            Answers = [Download(one), Download(other), new(StringForKey("Pass Altogether"))],
        };

        // Builds the answer for one type, so that the button, the reply and the research it
        // finishes can't get mixed up between the two.
        Answer Download(LMFacilityType type) => new(LMFacility.NameOf(game, type), StringForKey("You chose %@.", LMFacility.NameOf(game, type)))
        {
            Effect = () => game.Research.FinishResearchOfType(game, type),
        };
    }

    private static Happening? Campus(LMGame game, Chance chance)
    {
        // Null means either that the even chance failed or that there is no city; both end the
        // event.
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        // Already looked up by Landmark, so it can be set into the text and into the entry's name
        // as it is.
        var building = FactionEvents.Landmark(chance, Buildings);
        return new(StringForKey("A Place of Learning"),
            StringForKey("A brand-new, state-of-the-art %@ has been built in %@! Students and experts alike are already flocking to the site, and we "
                + "expect it to be a significant part of the local culture of %@.", building, city.Name, city.Name))
        {
            Effect = () => city.Effects.Leave(game, StringForKey("FFI %@", building)),
        };
    }
}
